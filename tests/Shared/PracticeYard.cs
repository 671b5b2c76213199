namespace Zarvel.Testing;

/// <summary>A real hosted match whose arena is swapped for a bare floor, with the local fighter at the origin looking along z.</summary>
public sealed class PracticeYard : TestMatch
{
    static readonly Vector2 FloorSize = new(60, 60);

    /// <param name="obstacles">Boxes by the middle of their underside and their size; all are covers unless marked as walls.</param>
    public PracticeYard(params Obstacle[] obstacles) : base(new MatchPlan { Bots = false, Settings = Quick })
    {
        Pilot = new Pilot(this);
        Pilot.WaitForTheFight();
        Mode.Enabled = false;

        List<Collider> colliders = [];
        Scenes.FindAll(colliders);
        colliders.FindAll(collider => collider.SceneObject.Root != Player.SceneObject).ForEach(collider => collider.Enabled = false);

        Add(new Obstacle(Vector3.Down, new(FloorSize.X, 1, FloorSize.Y), Wall: true)).Layer = GameLayers.Floor;
        Array.ForEach(obstacles, obstacle => Add(obstacle));
        WalkObstacle[] blocked = [.. obstacles.Select(obstacle => obstacle.InTheWay)];
        Scenes.Active.Add(new NavGround(new NavMeshBuilder().Build([WalkSurface.Rectangle(Vector3.Zero, FloorSize)], blocked)));
        Pilot.Place(Vector3.Zero);
    }

    public Pilot Pilot { get; }

    static SceneObject Add(Obstacle obstacle)
    {
        var box = new SceneObject { Position = obstacle.At, Layer = obstacle.Wall ? GameLayers.Wall : GameLayers.Cover };
        box.Add(new Collider { Centre = obstacle.Bounds.Centre, Half = obstacle.Bounds.Half });
        if (!obstacle.Wall)
            box.Add(new BoxCover { LocalBounds = obstacle.Bounds });
        return Scenes.Active.Add(box);
    }

    public readonly record struct Obstacle(Vector3 At, Vector3 Size, bool Wall = false)
    {
        public Box Bounds => new(Vector3.Up * Size.Y / 2, Size / 2);

        public WalkObstacle InTheWay => new(At + Bounds.Centre, Bounds.Half);

        /// <summary>One unit deep, with the middle of its near face at this place.</summary>
        public static Obstacle Facing(float x, float z, float width = 2, float height = 1.1f) =>
            new(new(x, 0, z + 0.5f), new(width, height, 1));
    }
}
