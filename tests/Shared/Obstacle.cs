namespace Zarvel.Testing;

/// <summary>A solid box, given by the middle of its underside and its size; a cover unless it is marked as a wall.</summary>
public readonly record struct Obstacle(Vector3 At, Vector3 Size, bool Wall = false)
{
    public Box Bounds => new(Vector3.Up * Size.Y / 2, Size / 2);

    public WalkObstacle InTheWay => new(At + Bounds.Centre, Bounds.Half);

    /// <summary>One unit deep, with the middle of its near face at this place.</summary>
    public static Obstacle Facing(float x, float z, float width = 2, float height = 1.1f) =>
        new(new(x, 0, z + 0.5f), new(width, height, 1));

    /// <summary>Puts it into the active scene, on another layer if one is given.</summary>
    public SceneObject Place(int? layer = null)
    {
        var box = new SceneObject("Obstacle") { Position = At, Layer = layer ?? (Wall ? GameLayers.Wall : GameLayers.Cover) };
        box.Add(new Collider { Centre = Bounds.Centre, Half = Bounds.Half });
        if (box.Layer == GameLayers.Cover)
            box.Add(new BoxCover { LocalBounds = Bounds });
        return Scenes.Active.Add(box);
    }
}
