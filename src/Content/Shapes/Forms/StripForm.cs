/*
 * Sweeps a cross-section along a path in the z-y plane. AddTo rounds the line's corners, places
 * the points of Section at every step through InSpace, and stitches the resulting rings. An open
 * line then gets a flat cover at both ends, while a closed one is joined to its own start.
 */
namespace Zarvel.Content;

/// <summary>
/// A flat band or a round wire along a line of (z, y) points. <paramref name="Across"/> is its width in x and its thickness.
/// </summary>
public sealed record StripForm(Corner[] Line, Vector2 Across, bool Round) : Form
{
    public override Vector3 Size => new(Across.X, Extent(Line).Y + Across.Y, Extent(Line).X + Across.Y);

    public override void AddTo(MeshBuilder mesh, Detail detail)
    {
        // A closed line repeats its first point at the end, so that point is dropped before
        // rounding and the stitching closes the gap instead.
        var ring = Contour.IsRing(Line);
        var path = Contour.Round(ring ? Line[..^1] : Line, ring, 0.75f * Across.Y, detail);
        var section = Section(detail);
        var first = mesh.Vertices.Length;
        foreach (var step in path)
        {
            // The normal goes through the same mapping with the point set to zero, so it is turned
            // but not moved.
            foreach (var point in section)
                mesh.Add(InSpace(step, point.Point), InSpace(step with { Point = default }, point.Normal));
        }

        mesh.Stitch(first, path.Count, section.Count, ring);
        if (ring)
            return;

        Cover(mesh, section, path[0], path[0].Point - path[1].Point);
        Cover(mesh, section, path[^1], path[^1].Point - path[^2].Point);
    }

    List<ContourPoint> Section(Detail detail)
    {
        var half = Across / 2;
        if (Round)
            return [.. Loft.Circle(SidesOfCircle(half.X, detail)).Select(point => new ContourPoint(point * half, point))];

        var thickness = MathF.Min(Across.X, Across.Y);
        Corner[] corners = [new(half, null), new(half with { X = -half.X }, null), new(-half, null), new(half with { Y = -half.Y }, null)];
        return Contour.Round(corners, closed: true, IsBevelled(thickness, detail) ? 0.24f * thickness : 0, detail);
    }

    static void Cover(MeshBuilder mesh, List<ContourPoint> section, ContourPoint end, Vector2 away)
    {
        // The path's direction is the end's normal turned by a quarter, flipped if it points back
        // into the strip.
        var along = new Vector2(-end.Normal.Y, end.Normal.X);
        along *= Vector2.Dot(along, away) < 0 ? -1 : 1;
        // The cover has vertices of its own because its normals face along the path, not outwards
        // as those of the last ring do.
        var first = mesh.Vertices.Length;
        foreach (var point in section)
            mesh.Add(InSpace(end, point.Point), new Vector3(0, along.Y, along.X));
        // A fan from the first vertex fills the section, which works because the section is
        // convex.
        for (var at = 2; at < section.Count; at++)
            mesh.Triangle(first, first + at - 1, first + at);
    }

    /// <summary>
    /// Maps x straight across and y along the step's normal, then swaps (z, y) into place: step (3,
    /// 5) with normal (0, 1) and across (2, 1) gives (2, 6, 3).
    /// </summary>
    static Vector3 InSpace(ContourPoint step, Vector2 across)
    {
        var side = step.Point + (step.Normal * across.Y);
        return new Vector3(across.X, side.Y, side.X);
    }
}
