namespace Zarvel.Content;

/// <summary>
/// A profile of (length, radius) points turned about z, or about y when it stands. It may have flat sides instead of being round.
/// </summary>
public sealed record TurnedForm(Corner[] Profile, bool Standing, int FlatSides) : Form
{
    /// <summary>The share of a flat side that each of its edges takes for a soft transition.</summary>
    const float SoftEdge = 0.06f;

    public override Vector3 Size =>
        Standing ? new(2 * Radius, Extent(Profile).X, 2 * Radius) : new(2 * Radius, 2 * Radius, Extent(Profile).X);

    float Radius => Profile.Max(corner => corner.Point.Y);

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        var ring = Contour.IsRing(Profile);
        var cut = IsBevelled(MathF.Min(2 * Radius, Extent(Profile).X), detail) ? MathF.Min(0.2f * Radius, 3) : 0;
        var profile = Contour.Round(ring ? Profile[..^1] : ClosedToAxis(), ring, cut, detail);
        var around = Around(detail);
        var first = mesh.Vertices.Length;
        foreach (var point in profile)
        {
            foreach (var (place, facing) in around)
                mesh.Add(InSpace(point.Point, place), InSpace(point.Normal, facing));
        }

        mesh.Stitch(first, profile.Count, around.Length, ring);
    }

    Corner[] ClosedToAxis()
    {
        return [.. OnAxis(Profile[0]), .. Profile, .. OnAxis(Profile[^1])];

        static Corner[] OnAxis(Corner end) => end.Point.Y == 0 ? [] : [new Corner(end.Point with { Y = 0 }, null)];
    }

    (Vector2 Place, Vector2 Facing)[] Around(Detail detail)
    {
        if (FlatSides == 0)
            return Array.ConvertAll(Loft.Circle(SidesOfCircle(Radius, detail)), point => (point, point));

        var half = MathF.Sin(MathF.PI / FlatSides) * (1 - (2 * SoftEdge));
        return [.. Loft.Circle(FlatSides).SelectMany(facing => new[] { (Edge(facing, -half), facing), (Edge(facing, half), facing) })];

        Vector2 Edge(Vector2 facing, float aside) =>
            (facing * MathF.Cos(MathF.PI / FlatSides)) + (new Vector2(-facing.Y, facing.X) * aside);
    }

    Vector3 InSpace(Vector2 profile, Vector2 around) =>
        Standing ? new(around.X * profile.Y, profile.X, around.Y * profile.Y) : new(around * profile.Y, profile.X);
}
