namespace Zarvel.Testing;

/// <summary>A real hosted match whose arena is swapped for a bare floor, with the local fighter at the origin looking along z.</summary>
public sealed class PracticeYard : TestMatch
{
    static readonly Vector2 FloorSize = new(60, 60);

    public PracticeYard(params Obstacle[] obstacles) : base(new MatchPlan { Bots = false, Settings = Quick })
    {
        Pilot = new Pilot(this);
        Pilot.WaitForTheFight();
        Mode.Enabled = false;

        List<Collider> colliders = [];
        Scenes.FindAll(colliders);
        colliders.FindAll(collider => collider.SceneObject.Root != Player.SceneObject).ForEach(collider => collider.Enabled = false);

        new Obstacle(Vector3.Down, new(FloorSize.X, 1, FloorSize.Y)).Place(GameLayers.Floor);
        Array.ForEach(obstacles, obstacle => obstacle.Place());
        WalkObstacle[] blocked = [.. obstacles.Select(obstacle => obstacle.InTheWay)];
        Scenes.Active.Add(new NavGround(new NavMeshBuilder().Build([WalkSurface.Rectangle(Vector3.Zero, FloorSize)], blocked)));
        Pilot.Place(Vector3.Zero);
    }

    public Pilot Pilot { get; }
}
