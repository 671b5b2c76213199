namespace Zarvel.Content;

/// <summary>Tells how much of the sky the floor and the solid things of a place take from a point.</summary>
sealed class Nooks
{
    const float Reach = 1.7f;
    const float Darkest = 0.35f;

    readonly Solid[] _solids;

    public Nooks(IEnumerable<Fitting> fittings)
    {
        // An arena's crates can be shot away, so they must leave no shade behind.
        _solids =
        [
            .. fittings
                .Where(fitting => fitting.Kind.Class is KindClass.Cover or KindClass.Wall
                    || fitting is { Kind.Class: KindClass.Crate, Zone: null })
                .Select(fitting => new Solid(fitting)),
        ];
    }

    Nooks(Solid[] solids) => _solids = solids;

    /// <summary>Only the solids that matter within a ball, for many questions about it.</summary>
    public Nooks Around(Vector3 centre, float radius, Fitting? except = null) =>
        new(Array.FindAll(_solids, solid => !ReferenceEquals(solid.Fitting, except) && solid.WayFrom(centre).Length() < radius + Reach));

    public void Darken(Span<Vertex> vertices, Fitting owner)
    {
        var near = Around(owner.Box.At, owner.Size.Length(), owner);
        foreach (ref var vertex in vertices)
            vertex.Openness = (byte)(near.Openness(vertex.Position, vertex.Normal.Unpacked) * byte.MaxValue);
    }

    /// <summary>1 in the open.</summary>
    public float Openness(Vector3 point, Vector3 normal)
    {
        var open = point.Y < 0 ? 1 : 1 - Falloff(point.Y) * 0.45f * (1 - normal.Y);
        foreach (var solid in _solids)
        {
            var way = solid.WayFrom(point);
            var distance = way.Length();
            var facing = distance > 0.001f ? Vector3.Dot(normal, way) / distance : 0;
            open *= 1 - Falloff(distance) * Math.Clamp(0.45f + 0.45f * facing, 0, 0.7f);
        }

        return MathF.Max(open, Darkest);
    }

    static float Falloff(float distance) => distance >= Reach ? 0 : (1 - distance / Reach) * (1 - distance / Reach);

    sealed class Solid(Fitting fitting)
    {
        readonly Vector3 _centre = fitting.Box.At + Vector3.UnitY * fitting.Size.Y / 2;
        readonly Vector3 _half = fitting.Size / 2;
        readonly Matrix4x4 _turn = Piece.Turn(new(0, fitting.Box.Turn, 0));
        readonly Matrix4x4 _unturn = Piece.Turn(new(0, -fitting.Box.Turn, 0));

        public Fitting Fitting => fitting;

        /// <summary>The shortest way from a point to this box.</summary>
        public Vector3 WayFrom(Vector3 point)
        {
            var local = Vector3.TransformNormal(point - _centre, _unturn);
            return Vector3.TransformNormal(Vector3.Clamp(local, -_half, _half) - local, _turn);
        }
    }
}
