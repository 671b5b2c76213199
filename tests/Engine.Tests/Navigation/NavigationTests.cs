namespace Zarvel.Engine.Tests;

public sealed class NavigationTests
{
    static readonly WalkSurface Yard = WalkSurface.Rectangle(Vector3.Zero, new Vector2(20, 40));

    static WalkObstacle Wall(float x, float z, float width, float depth) => new(new Vector3(x, 1, z), new Vector3(width / 2, 1, depth / 2));

    static NavMesh Mesh(params WalkObstacle[] obstacles) => new NavMeshBuilder().Build([Yard], obstacles);

    [Theory]
    [InlineData(5, 3, 5, true, 5, 5)]
    [InlineData(5, 6, 5, false, 0, 0)]
    [InlineData(0, 0, 0.2f, true, 0, 0.9f)]
    [InlineData(13, 0, 5, true, 9.6f, 5)]
    public void Nearest_point_lies_on_free_ground_within_the_radius(float x, float y, float z, bool exists, float foundX, float foundZ)
    {
        Assert.Equal(exists, Mesh(Wall(0, 0, 4, 1)).Nearest(new Vector3(x, y, z), 5, out var found));
        if (exists)
            Assert.True(Vector3.Distance(new Vector3(foundX, 0, foundZ), found) < 0.01f, $"found {found}");
    }

    [Fact]
    public void A_path_to_another_island_ends_at_the_wall_between()
    {
        List<Vector3> corners = [];
        var finder = new PathFinder(Mesh(Wall(0, 0, 20, 1)));

        Assert.Equal(PathResult.Partial, finder.Find(new Vector3(3, 0, -10), new Vector3(0, 0, 10), corners));
        Assert.Equal(-0.9f, corners[^1].Z, 0.01f);
        Assert.Equal(PathResult.None, finder.Find(new Vector3(3, 0, -10), new Vector3(0, 0, 40), corners));
    }

    [Fact]
    public void A_path_bends_tightly_round_a_wall_and_not_at_all_under_a_bridge_or_over_a_kerb()
    {
        List<Vector3> corners = [];
        var bridge = new WalkObstacle(new Vector3(0, 3, 10), new Vector3(5, 0.5f, 1));
        var kerb = new WalkObstacle(new Vector3(0, 0.1f, 13), new Vector3(5, 0.1f, 1));
        var finder = new PathFinder(Mesh(Wall(0, 0, 4, 1), bridge, kerb));

        finder.Find(new Vector3(1, 0, -5), new Vector3(1, 0, 5), corners);
        Assert.Equal(10.42f, corners.Zip(corners.Skip(1), Vector3.Distance).Sum(), 0.05f);

        finder.Find(new Vector3(1, 0, 5), new Vector3(1, 0, 17), corners);
        Assert.Equal(2, corners.Count);
    }

    [Fact]
    public void No_path_through_a_cluttered_yard_comes_near_an_obstacle()
    {
        var dice = new Dice(7);
        List<Vector3> corners = [];
        for (var yard = 0; yard < 40; yard++)
        {
            WalkObstacle[] boxes = [.. Enumerable.Range(0, 40).Select(_ => AnyBox())];
            var finder = new PathFinder(Mesh(boxes));
            for (var path = 0; path < 60; path++)
            {
                // Every second path starts on a corner of the one before, as a walker's new plan does.
                finder.Find(path % 2 == 1 && corners.Count > 2 ? corners[1] : Spot(), Spot(), corners);
                foreach (var (from, to) in corners.Zip(corners.Skip(1)))
                {
                    for (float share = 0; share <= 1; share += 0.1f)
                        Assert.True(boxes.Min(box => Clearance(box, Vector3.Lerp(from, to, share))) > 0.39f,
                            $"yard {yard}: {from} to {to}");
                }
            }
        }

        WalkObstacle AnyBox() => new(Spot(), new(dice.Range(0.3f, 2f), 1, 0.4f), dice.Range(0f, 360f));

        Vector3 Spot() => new(dice.Range(-10f, 10f), 0, dice.Range(-20f, 20f));

        static float Clearance(WalkObstacle box, Vector3 point)
        {
            var local = Quaternion.Euler(0, -box.Yaw, 0) * (point - box.Centre);
            return Vector3.Distance(local, Vector3.Clamp(local, -box.Half, box.Half));
        }
    }

    [Theory]
    [InlineData(1.3f)]
    [InlineData(10)]
    public void Two_groups_of_agents_cross_in_a_doorway_and_all_arrive(float door)
    {
        using var game = new TestApp();
        Scenes.Active.Add(new NavGround(Mesh(Wall(-5 - door / 2, 0, 10, 0.5f), Wall(5 + door / 2, 0, 10, 0.5f))));
        var agents = Enumerable.Range(0, 8).Select(Walker).ToList();
        var nearest = float.PositiveInfinity;

        game.RunUntil(() =>
        {
            nearest = Math.Min(nearest,
                agents.Min(a => agents.Where(b => b != a).Min(b => Vector3.Distance(a.SceneObject.Position, b.SceneObject.Position))));
            return !agents.Exists(agent => agent.HasPath);
        }, seconds: 10);

        Assert.All(agents, agent => Assert.True(Vector3.Distance(agent.Destination, agent.SceneObject.Position) < 0.2f));
        Assert.True(door < 2 || nearest > 0.5f, $"with room to pass, two came within {nearest}");
        Assert.Empty(game.Errors);

        static Agent Walker(int number)
        {
            var start = new Vector3(number / 2 * 1.5f - 2.25f, 0, number % 2 == 0 ? -6 : 6);
            var agent = new Agent { Speed = 5, Priority = number };
            Scenes.Active.Add(new SceneObject { new CharacterController(), agent }).Position = start;
            agent.Destination = start with { Z = -start.Z };
            return agent;
        }
    }
}
