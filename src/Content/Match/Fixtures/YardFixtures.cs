/*
 * Assembles the objects that show the state of play in an arena. Create makes one holder for each
 * kind of element, with its controller and a copy of the element in each zone that is not a base,
 * and adds the team gates, paths, lights manager and scoreboards. AddLights is called apart from
 * it, for one zone's object at a time. What depends on the viewer's team goes through TeamSwitch:
 * elements in zones are turned half round, while lamps and signs exchange their colours.
 */
namespace Zarvel.Content;

/// <summary>
/// What shows the state of the line in the arena itself: signs, pointers, offside lines, gates, guide strips, lamps and scores.
/// </summary>
public static class YardFixtures
{
    static readonly LampLight ZoneLamp = new() { Strength = 0.9f, Reach = 5.5f };

    static readonly Mesh SignPlate = new(mesh =>
    {
        mesh.Coat = Coat.From(PaintSlot.Value, glow: 0.55f);
        mesh.Box(new(1.5f, 0.9f, 0.08f), bevel: 0.03f);
        // Place applies to what is built after it, so the plate stays at the origin and only the
        // small pointed foot is lowered. The plate ends at -0.45 and the foot begins at -0.53,
        // which leaves a narrow gap.
        mesh.Place = Matrix4x4.CreateTranslation(0, -0.68f, 0);
        mesh.Box(new(0.5f, 0.3f, 0.08f), bottom: new(0.02f, 1));
    });

    static Colour Blue => Looks.ColourOf("BlueGlow");

    static Colour Red => Looks.ColourOf("RedGlow");

    /// <summary>The lines come before the gates, which ask them.</summary>
    public static SceneObject Create(Arena arena)
    {
        var fixtures = arena.Fixtures;
        var (baseEdge, size) = fixtures.TeamGate;
        // Made before the tree because the two team gates are needed twice: by the controller and
        // as children of the fixtures. They stand outside the zone holders, so they keep their
        // places when a player of team 2 turns the zones' elements.
        var gates = new YardGateController
        {
            TeamBlueGate = Gates.OfTeam(baseEdge, size.X),
            TeamRedGate = Gates.OfTeam(Arena.Turned(baseEdge), size.X),
        };
        return new SceneObject("Fixtures")
        {
            InEachZone(arena, new YardModeGuidesController(), () => Sign(fixtures.YardModeGuide)),
            InEachZone(arena, new YardPointerController(), () => Pointer(fixtures.YardPointer)),
            InEachZone(arena, new YardZoneOffsideLinesController(), () => OffsideLines.Create(fixtures)),
            InEachZone(arena, gates, () => Gates.Create(fixtures.YardGate)),
            gates.TeamBlueGate.SceneObject,
            gates.TeamRedGate.SceneObject,
            Paths(arena),
            new YardZoneLightsManager(),
            Scoreboard.Of(arena),
        };
    }

    /// <summary>Gives a zone's object its lamps.</summary>
    public static void AddLights(SceneObject zone, Arena arena)
    {
        var lights = zone.Add(new YardZoneLights
        {
            NextZoneLights = Looks.ColourOf("Next"),
            NeutralTeamLights = Looks.ColourOf("Warm"),
            BlueTeamLights = Blue,
            RedTeamLights = Red,
        });
        // For a player of team 2 the two colours are exchanged, so BlueTeamLights then holds red.
        // The values set above are those of team 1's view.
        zone.Add(new TeamSwitch(asTeam2 => (lights.BlueTeamLights, lights.RedTeamLights) = asTeam2 ? (Red, Blue) : (Blue, Red)));
        // Lamp positions are given in the same space as YardZone.At, so that is taken off to place
        // them within the zone: a lamp at Z 12 in a zone at Z 10 gets Z 2.
        foreach (var at in arena.Fixtures.YardZoneLights)
            zone.Add(new SceneObject("Lamp") { LocalPosition = at - arena.Fixtures.YardZone.At }).Add(new Lamp(ZoneLamp));
    }

    /// <summary>
    /// Lines and gates belong at a zone's far edge as the local team sees it, so each element turns about its zone's middle.
    /// </summary>
    static SceneObject InEachZone(Arena arena, Component controller, Func<SceneObject> create)
    {
        var holder = new SceneObject(controller.GetType().Name) { controller };
        // The turning object sits at the zone's middle and the element is its child, so an element
        // 5 ahead of the middle comes to lie 5 behind it for team 2. Calling create anew for each
        // zone gives each its own components.
        foreach (var zone in arena.Zones.Where(zone => !zone.IsBase))
            holder.Add(TeamSwitch.Turning($"Zone {zone.Zone}", zone.Middle)).Add(create());
        return holder;
    }

    static SceneObject Sign(Vector3 at)
    {
        var plate = new Renderer { Mesh = SignPlate, CastsShadow = false };
        var yards = Numeral.Create(new(0, 0, -0.06f), height: 0.6f, Looks.ColourOf("Dark"));
        // The face is an object of its own because ShrinksWhenNear overwrites its object's scale;
        // the sign that holds the guide keeps its scale and position.
        var face = new SceneObject("Face") { plate, yards, new ShrinksWhenNear() };
        var guide = new YardModeGuide
        {
            Background = plate, YardText = yards, LookAtCameraContainer = face, NeutralColor = Looks.ColourOf("Next"),
        };

        // The lamps' red comes out orange on a lit plate, too near the neutral yellow.
        var red = Colour.Hex(0xE0201C);
        // Sets the colours of team 1's view. The switch below must use this same red, not the Red
        // property, or the shade would change with the team.
        guide.SetTeamColors(Blue, red);

        var sign = new SceneObject("Sign") { guide, face };
        sign.Add(new TeamSwitch(asTeam2 => guide.SetTeamColors(asTeam2 ? red : Blue, asTeam2 ? Blue : red)));
        sign.LocalPosition = at;
        return sign;
    }

    static SceneObject Pointer(Vector3 at) => new SceneObject("Pointer") { LocalPosition = at }.Add(new YardPointer()).SceneObject;

    static SceneObject Paths(Arena arena)
    {
        var (at, size) = arena.Fixtures.PathController;
        var blueBase = new SceneObject("Blue Base") { LocalPosition = arena.Fixtures.TeamDirectionBase };
        var redBase = new SceneObject("Red Base") { LocalPosition = Arena.Turned(arena.Fixtures.TeamDirectionBase) };
        // One strip mesh and one material serve the paths of all zones, so a change to either
        // shows in each of them. The sheet takes half extents: a size of 4 by 10 reaches 2 to the
        // sides and 5 forward and back.
        var strip = new Mesh(mesh => mesh.Sheet(Vector3.Zero, Vector3.Right * size.X / 2, Vector3.Forward * size.Z / 2, Vector3.Up));
        var chevrons = new Material("Path") { Surface = Surface.Chevrons, Colour = Blue.WithAlpha(0.9f) };
        var manager = new PathManager
        {
            Radius = Values.Named<float>("_radius", nameof(PathManager)),
            BlueTeamDirectionBase = blueBase,
            RedTeamDirectionBase = redBase,
        };

        var paths = InEachZone(arena, manager, () =>
        {
            var path = new SceneObject("Path") { new Renderer { Mesh = strip, Material = chevrons }, new PathController() };
            path.LocalPosition = at;
            return path;
        });
        // The two bases stay beside the zone holder, not inside it, so that the half turn for team
        // 2 does not move them.
        return new SceneObject("Paths") { paths, blueBase, redBase };
    }
}
