/*
 * Builds the colliders of a place under one root object, with cover data for whatever fighters can
 * hide behind. Create lays the floor and its tagged plates, then passes each fitting that is not
 * scenery through Solid, which starts from Body and makes crates visible and breakable.
 * Unbreakable stops at Body, and leaves out no fitting it is given.
 */
namespace Zarvel.Content;

/// <summary>Makes all of an arena that fighters walk on, run into, hide behind and shoot at.</summary>
public static class ArenaSolids
{
    public const string Name = "Solids";

    const float NarrowestFace = 1;

    /// <summary>So far a piece of floor with a sound of its own stands out, which lets a ray find it first.</summary>
    const float PlateHeight = 0.002f;

    /// <summary>An object with a child for the floor and for each wall, cover and crate.</summary>
    public static SceneObject Create(Arena arena)
    {
        // The floor reaches one unit past the arena on each side: 22 by 92 for an arena of 20 by
        // 90.
        var solids = new SceneObject(Name) { Floor(Tags.FloorConcrete, Vector3.Zero, new(Arena.Width + 2, Arena.Length + 2), 0) };
        // Only marks with a tag become plates. Their Size must hold at least two numbers, read as
        // width and depth.
        foreach (var mark in arena.Marks.Where(mark => mark.Tag is not null))
            solids.Add(Floor(mark.Tag!, mark.At.OnFloor with { Y = PlateHeight }, new(mark.Size[0], mark.Size[1]), mark.Turn));
        foreach (var fitting in arena.Fittings.Where(fitting => fitting.Kind.Class != KindClass.Scenery))
            solids.Add(Solid(arena, fitting));

        return solids;
    }

    /// <summary>The same for a place whose things are all part of its picture, so that even its crates last.</summary>
    public static SceneObject Unbreakable(Vector2 floorSize, IEnumerable<Fitting> fittings)
    {
        var solids = new SceneObject(Name) { Floor(Tags.FloorConcrete, Vector3.Zero, floorSize + new Vector2(2), 0) };
        foreach (var fitting in fittings)
            solids.Add(Body(fitting));
        return solids;
    }

    /// <summary>
    /// The collider is one unit thick and hangs below top, so its upper face lies at top.Y: a plate
    /// at 0.002 reaches down to -0.998.
    /// </summary>
    static SceneObject Floor(string tag, Vector3 top, Vector2 size, float turn)
    {
        var floor = new SceneObject("Floor") { Layer = GameLayers.Floor, Tag = tag, LocalPosition = top, LocalAngles = new(0, turn, 0) };
        floor.Add(new Collider { Centre = new(0, -0.5f, 0), Half = new(size.X / 2, 0.5f, size.Y / 2) });
        return floor;
    }

    static SceneObject Body(Fitting fitting)
    {
        var kind = fitting.Kind.Class;
        var bounds = new Volume(Vector3.Zero, fitting.Size);
        var solid = new SceneObject(fitting.Kind.Name)
        {
            Layer = kind switch { KindClass.Cover => GameLayers.Cover, KindClass.Crate => GameLayers.Crate, _ => GameLayers.Wall },
            LocalPosition = fitting.Box.At,
            LocalAngles = new(0, fitting.Box.Turn, 0),
        };
        solid.Add(new Collider { Centre = bounds.Centre, Half = bounds.Half });
        if (kind is KindClass.Cover or KindClass.Crate)
            solid.Add(Cover(fitting, bounds));
        return solid;
    }

    /// <summary>
    /// Only crates get a renderer here, since ArenaPicture leaves them out of the merged scenery
    /// and draws the rest.
    /// </summary>
    static SceneObject Solid(Arena arena, Fitting fitting)
    {
        var solid = Body(fitting);
        var bounds = new Volume(Vector3.Zero, fitting.Size);
        if (fitting.Kind.Class is KindClass.Crate)
        {
            solid.Add(new Renderer
            {
                Mesh = arena.MeshOf(fitting, fine: true),
                Far = arena.MeshOf(fitting, fine: false),
                Plain = Block(bounds),
            });
            MakeDestructible(solid);
        }

        return solid;
    }

    static void MakeDestructible(SceneObject crate)
    {
        var settings = Values.Get<DestructibleSO>();
        // The inner Add runs first, so the Destructible is on the crate before CrateEffects
        // receives it.
        crate.Add(new CrateEffects(crate.Add(new Destructible { Settings = settings })));
        crate.Add(new DestructiblePositioner { _settings = settings, _raycastLayer = Values.Mask("DestructiblePositioner._raycastLayer") });
        crate.Add(new NetworkTransform());
    }

    static Mesh Block(Volume bounds) => new(mesh =>
    {
        mesh.Place = Matrix4x4.CreateTranslation(bounds.Centre);
        // The block keeps its full height but loses 0.08 in width and depth, so a crate 1.2 wide
        // gives one of 1.12.
        mesh.Box(bounds.Size - new Vector3(0.08f, 0, 0.08f));
    });

    static BoxCover Cover(Fitting fitting, Volume bounds)
    {
        // Faces run front, right, back, left, so X decides the first and third, Z the others. A
        // box 3 wide and 0.5 deep gets true, false, true, false, unless its own ActiveFaces
        // overrides this.
        var (wide, deep) = (bounds.Size.X >= NarrowestFace, bounds.Size.Z >= NarrowestFace);
        var corners = fitting.Box.ActiveFaceCorners ?? ["LR", "LR", "LR", "LR"];
        return new BoxCover
        {
            LocalBounds = new(bounds.Centre, bounds.Half),
            Static = fitting.Kind.Class == KindClass.Cover,
            ActiveFaces = fitting.Box.ActiveFaces ?? [wide, deep, wide, deep],
            ActiveFaceCorners = [.. corners.Select(letters => new ActiveCorners(letters.Contains('L'), letters.Contains('R')))],
        };
    }
}
