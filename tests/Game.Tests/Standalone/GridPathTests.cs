/*
 * Checks the grid path finder against an independent flood fill on random maps, against known
 * paths on 5 by 5 grids, and in the demo scene by mouse clicks. Flood tells which cells can be
 * reached and IsSweptOver whether a leg cuts a blocked cell, so a path on a random map is judged
 * without demanding one particular route.
 */
using Zarvel.Content.Standalone;
using Zarvel.Game.Standalone.GridPaths;
using Agent = Zarvel.Game.Standalone.GridPaths.Agent;

namespace Zarvel.Game.Tests;

public class GridPathTests
{
    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.3f)]
    [InlineData(0.45f)]
    public void On_random_maps_a_path_exists_exactly_where_a_flood_gets_and_crosses_no_blocked_cell(float blockedShare)
    {
        var dice = new Dice(7);
        var (found, refused) = (0, 0);
        for (var map = 0; map < 100; map++)
        {
            var (width, depth) = (dice.Range(3, 18), dice.Range(3, 18));
            var cells = (from x in Enumerable.Range(0, width) from z in Enumerable.Range(0, depth) select new Vector3(x, 0, z)).ToList();
            var start = dice.Pick(cells);
            // ToList matters: left lazy, the query would roll the dice anew at each reading, and
            // the flood and the finder would see different maps. The start stays open.
            var blocked = cells.Where(cell => cell != start && dice.Value < blockedShare).ToList();
            var flooded = Flood(start, [.. cells.Except(blocked)]);
            var finder = new PathfindingManager();
            finder.CreateMap((width, depth), Utilities.ConvertToVectorInt(blocked));

            foreach (var end in cells.Where(cell => cell != start))
            {
                var path = finder.FindPath(finder.PositionToNode(start), finder.PositionToNode(end));
                // The cast makes the default of an empty path null; a plain default would be (0,
                // 0, 0), which is a real cell.
                Assert.Equal(flooded.Contains(end) ? end : null, path.Cast<Vector3?>().LastOrDefault());
                // A path leaves out its start, so the start is put in front to form the first leg.
                foreach (var (from, to) in path.Prepend(start).Zip(path))
                    Assert.DoesNotContain(blocked, cell => IsSweptOver(cell, from, to));
                _ = path is [] ? refused++ : found++;
            }
        }
        // Without enough of both outcomes the checks above could pass while hardly testing one of
        // them.
        Assert.True(found > 500 && refused > 500, $"{found} paths and {refused} refusals are too few to tell.");
    }

    [Fact]
    public void Paths_are_a_few_straight_legs_on_each_finder_s_own_map()
    {
        PathfindingManager open = new(), walled = new();
        open.CreateMap((5, 5), []);
        walled.CreateMap((5, 5), [(2, 0, 0), (2, 0, 1), (2, 0, 2), (2, 0, 3)]);

        Assert.Equal([new(4, 0, 2)], open.FindPath(At(open, 0, 0), At(open, 4.7f, 2.2f)));
        // (8, -2) lies off the map and counts as the edge cell (4, 0). The wall at x 2 leaves only
        // z 4 open, so the path goes round there.
        Assert.Equal([new(1, 0, 4), new(3, 0, 4), new(4, 0, 0)], walled.FindPath(At(walled, 0, 0), At(walled, 8, -2)));
        Assert.False(open.CheckPathExist(At(open, 1, 1), At(open, 1, 1)));

        // SmoothingPath shortens the list in place: (1, 3) and (2, 4) lie on straight runs and go,
        // while the corner (1, 4) stays, since a direct leg from (1, 2) to (3, 4) would cross the
        // blocked (2, 3).
        List<Node> steps = [At(walled, 1, 2), At(walled, 1, 3), At(walled, 1, 4), At(walled, 2, 4), At(walled, 3, 4)];
        PathfindingManager.SmoothingPath(steps);
        Assert.Equal([(1, 2), (1, 4), (3, 4)], steps.Select(node => (node.X, node.Y)));

        static Node At(PathfindingManager finder, float x, float z) => finder.PositionToNode(new(x, 5, z));
    }

    [Fact]
    public void On_the_board_a_right_click_sends_the_agent_unless_a_left_click_has_blocked_the_tile()
    {
        using var test = new TestApp();
        Scenes.Active.Add(new SceneObject { new SceneObject("Eye") { new Camera() }, GridDemo.Create(), GridDemo.View.Create() });
        var agent = Scenes.Find<Agent>()!.SceneObject;
        var (home, goal) = (agent.Position, new Vector3(11, 0, 0));
        test.Step(2);

        // This left click blocks the goal and the later one opens it again, so only the second
        // right click moves the agent.
        Click("MouseLeft");
        Click("MouseRight");
        test.Run(1);
        Assert.Equal(home, agent.Position);

        Click("MouseLeft");
        Click("MouseRight");
        test.RunUntil(() => agent.Position.Same(goal with { Y = home.Y }), seconds: 6);

        void Click(string button)
        {
            Controls.Point(0, Camera.Main!.ToScreen(goal).XY, down: false);
            test.Tap(button);
        }
    }

    static HashSet<Vector3> Flood(Vector3 start, HashSet<Vector3> open)
    {
        HashSet<Vector3> wet = [];
        for (Stack<Vector3> next = new([start]); next.TryPop(out var cell);)
        {
            if (!open.Contains(cell) || !wet.Add(cell))
                continue;
            foreach (var step in new Vector3[] { new(1, 0, 0), new(-1, 0, 0), new(0, 0, 1), new(0, 0, -1) })
                next.Push(cell + step);
        }
        return wet;
    }

    /// <summary>Whether a walker as wide as a cell overlaps this one on his way: no side of either shape parts the two.</summary>
    static bool IsSweptOver(Vector3 cell, Vector3 from, Vector3 to)
    {
        // For a leg of (2, 2), a cell aside by (1, 0) gives 2 < 4 and is cut; one aside by (2, 0)
        // gives 4 < 4, which is false, so merely touching a cell is allowed.
        var (leg, aside) = (to - from, cell - from);
        return Box.Between(from, to).Contains(cell) && Math.Abs(leg.X * aside.Z - leg.Z * aside.X) < Math.Abs(leg.X) + Math.Abs(leg.Z);
    }
}
