namespace Zarvel.Game.Player;

/// <summary>Answers the match's questions about walkable ground: where it is, and how to get from here to there.</summary>
public sealed class NavMeshPathfinding : Component
{
    const float SampleRadius = 5;

    /// <summary>The nearest walkable point, or the position itself when there is none near.</summary>
    public static Vector3 SamplePosition(Vector3 position) => Navigation.Nearest(position, SampleRadius, out var found) ? found : position;

    /// <summary>The corners from start to end in a new list, or none when no way leads there.</summary>
    public List<Vector3>? FindPath(Vector3 start, Vector3 end)
    {
        List<Vector3> corners = [];
        return FindPath(start, end, corners) ? corners : null;
    }

    /// <summary>The same into the caller's list, which makes no garbage.</summary>
    public bool FindPath(Vector3 start, Vector3 end, List<Vector3> corners) => Navigation.Path(start, end, corners) == PathResult.Complete;
}
