namespace Zarvel.Engine;

/// <summary>The corners that a walker still has before him.</summary>
sealed class Route
{
    /// <summary>A corner counts as passed this far before it, which rounds the turn.</summary>
    const float CornerReach = 0.2f;

    readonly List<Vector3> _corners = new(32);
    int _next;

    public bool Exists => _corners.Count > 0;

    public Vector3 Next => _corners[_next];

    public bool OnLastLeg => _next == _corners.Count - 1;

    public void Plan(Vector3 from, Vector3 to)
    {
        Navigation.Path(from, to, _corners);
        _next = 1;
    }

    public void Clear() => _corners.Clear();

    public void PassCorners(Vector3 position)
    {
        while (!OnLastLeg && Vector3.Dot(Next - position, (Next - _corners[_next - 1]).Normalized) <= CornerReach)
            _next++;
    }

    public float Remaining(Vector3 position)
    {
        var length = Vector2.Distance(position.XZ, Next.XZ);
        for (var i = _next + 1; i < _corners.Count; i++)
            length += Vector3.Distance(_corners[i - 1], _corners[i]);
        return length;
    }

    /// <summary>How far the position lies beside the present leg.</summary>
    public float Deviation(Vector3 position) =>
        Vector2.Distance(position.XZ, GroundPlane.NearestOnSegment(position.XZ, _corners[_next - 1].XZ, Next.XZ));
}
