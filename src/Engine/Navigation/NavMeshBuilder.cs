using Clipper2Lib;

namespace Zarvel.Engine;

/// <summary>Cuts obstacles out of the ground and leaves the triangles on which a walker's middle may stand.</summary>
public sealed record NavMeshBuilder
{
    const float Millimetres = 1000;

    /// <summary>Where a grown box's corners are cut, as a share of the radius, so that the clearance there is the radius too.</summary>
    const float CornerCut = 0.586f;

    /// <summary>The distance kept from obstacles and from the edge of the ground.</summary>
    public float Radius { get; init; } = 0.4f;

    /// <summary>What hangs higher above the ground is walked under.</summary>
    public float Headroom { get; init; } = 1.8f;

    /// <summary>What is lower is walked over.</summary>
    public float Step { get; init; } = 0.3f;

    /// <summary>Builds the mesh. Surfaces of one height that touch are one ground; nothing leads from one height to another.</summary>
    public NavMesh Build(IEnumerable<WalkSurface> surfaces, IReadOnlyCollection<WalkObstacle> obstacles) =>
        new([.. surfaces.GroupBy(surface => surface.Height).SelectMany(level => Triangles(FreeGround(level, obstacles), level.Key))]);

    Paths64 FreeGround(IGrouping<float, WalkSurface> level, IEnumerable<WalkObstacle> obstacles)
    {
        var ground = Clipper.Union(new Paths64(level.Select(surface => Outline(surface.Outline))), FillRule.NonZero);
        var inner = Clipper.InflatePaths(ground, -Radius * Millimetres, JoinType.Miter, EndType.Polygon);
        var blocked = obstacles
            .Where(box => box.Centre.Y + box.Half.Y > level.Key + Step && box.Centre.Y - box.Half.Y < level.Key + Headroom)
            .Select(Footprint);

        return Clipper.SimplifyPaths(Clipper.Difference(inner, new Paths64(blocked), FillRule.NonZero), 2);
    }

    Path64 Footprint(WalkObstacle box)
    {
        var x = box.Half.X + Radius;
        var z = box.Half.Z + Radius;
        var cut = CornerCut * Radius;
        var place = Matrix3x2.CreateRotation(-float.DegreesToRadians(box.Yaw)) * Matrix3x2.CreateTranslation(box.Centre.XZ);
        Vector2[] half = [new(x, cut - z), new(x, z - cut), new(x - cut, z), new(cut - x, z)];

        return Outline(half.Concat(half.Select(Vector2.Negate)).Select(corner => Vector2.Transform(corner, place)));
    }

    static Path64 Outline(IEnumerable<Vector2> corners)
    {
        var path = new Path64(corners.Select(corner => new Point64((double)corner.X * Millimetres, (double)corner.Y * Millimetres)));
        return Clipper.IsPositive(path) ? path : Clipper.ReversePath(path);
    }

    // The library reports success with overlapping triangles for about one outline in a hundred.
    // The area gives that away, and the same outline turned by a quarter comes out right.
    static IEnumerable<NavTriangle> Triangles(Paths64 ground, float height)
    {
        if (ground.Count == 0)
            return [];

        var area = Math.Abs(Clipper.Area(ground));
        for (var quarters = 0; quarters < 4; quarters++)
        {
            Clipper.Triangulate(Turned(ground, quarters), out var triangles);
            if (Math.Abs(triangles.Sum(triangle => Math.Abs(Clipper.Area(triangle))) - area) < 1)
                return Turned(triangles, (4 - quarters) % 4).Select(triangle => Triangle(triangle, height));
        }

        throw new InvalidOperationException(
            $"The ground at height {height} cannot be cut into triangles. Move one of its obstacles a little.");
    }

    static Paths64 Turned(Paths64 paths, int quarters) => quarters == 0
        ? paths
        : Turned(new Paths64(paths.Select(path => new Path64(path.Select(point => new Point64(-point.Y, point.X))))), quarters - 1);

    static NavTriangle Triangle(Path64 corners, float height)
    {
        var ordered = Clipper.IsPositive(corners) ? corners : Clipper.ReversePath(corners);
        return new NavTriangle(Corner(0), Corner(1), Corner(2), height);

        Vector2 Corner(int index) => new Vector2(ordered[index].X, ordered[index].Y) / Millimetres;
    }
}
