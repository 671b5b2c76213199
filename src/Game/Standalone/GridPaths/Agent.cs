namespace Zarvel.Game.Standalone.GridPaths;

/// <summary>Walks its object along a list of points, keeping its own height.</summary>
public sealed class Agent : Component
{
    /// <summary>Units a frame, however long the frame lasts.</summary>
    public required float MoveSpeed { get; init; }

    /// <summary>Ends the walk that is under way.</summary>
    public void FollowPath(IReadOnlyList<Vector3> path)
    {
        StopRoutines();
        Run(FollowPathCo(path));
    }

    IEnumerator<Wait> FollowPathCo(IReadOnlyList<Vector3> path)
    {
        foreach (var point in path)
        {
            var target = point with { Y = SceneObject.Position.Y };
            while (!SceneObject.Position.Same(target))
            {
                SceneObject.Position = Vector3.MoveTowards(SceneObject.Position, target, MoveSpeed);
                yield return Wait.Frame;
            }
        }
    }
}
