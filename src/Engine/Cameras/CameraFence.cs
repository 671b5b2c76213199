namespace Zarvel.Engine;

/// <summary>
/// Keeps a camera from showing what lies outside the edge of the scene. It may stand a little beyond while all that it sees soon
/// comes in, or he who leans against the edge would not be in the picture.
/// </summary>
sealed class CameraFence
{
    /// <summary>Units a second at which the edge draws the camera in, and lets it out again.</summary>
    const float InwardSpeed = 15, OutwardSpeed = 8;

    const float MostBeyond = 1;

    /// <summary>How far the sides of the picture may run outside before they come in.</summary>
    const float MostOutside = 3;

    /// <summary>Posts stand out from the edge, and would fill the picture of a camera that slides along it.</summary>
    const float Clearance = 0.4f;

    /// <summary>In a corner the camera rather stands beyond than so close behind him that he hides everything.</summary>
    const float Nearest = 1.1f;

    readonly Hit[] _crossed = new Hit[4], _next = new Hit[4];
    Vector3 _drawnIn;

    /// <summary>Moves the camera along the edge, without turning it.</summary>
    public (Vector3 Side, Vector3 Behind) Within(in CameraState free, Vector3 side, Vector3 behind, VirtualCamera driver, float seconds)
    {
        var sight = new Sight(driver, free, behind);
        var arm = side + behind;
        var crossed = sight.Edges(arm, _crossed);
        var wanted = crossed.IsEmpty ? Vector3.Zero : DrawnIn(arm, crossed, sight) - arm;
        var speed = wanted.LengthSquared() > _drawnIn.LengthSquared() ? InwardSpeed : OutwardSpeed;
        _drawnIn = Vector3.MoveTowards(_drawnIn, wanted, speed * seconds);
        return _drawnIn == Vector3.Zero ? (side, behind) : Parted(arm + _drawnIn, crossed, sight);
    }

    /// <summary>The arm, from the pivot to the camera, as the crossed edges allow it.</summary>
    Vector3 DrawnIn(Vector3 arm, ReadOnlySpan<Hit> crossed, in Sight sight)
    {
        foreach (var edge in crossed)
            arm += edge.Normal * sight.TooFarBeyond(edge, arm);
        arm = sight.NotTooNear(arm);
        arm += FromNextWall(sight.Left, arm, crossed, sight);
        arm += FromNextWall(sight.Right, arm, crossed, sight);

        // A cover may leave no room at his side. Then the camera comes closer.
        var (side, behind) = Parted(arm, crossed, sight);
        return sight.NotTooNear(Closer(side + behind, crossed, sight));
    }

    /// <summary>Near a corner, a side of the picture must come in before the next wall.</summary>
    Vector3 FromNextWall(Vector3 pictureSide, Vector3 arm, ReadOnlySpan<Hit> crossed, in Sight sight)
    {
        var outside = 0f;
        foreach (var edge in crossed)
            outside = MathF.Max(outside, sight.Beyond(edge, arm) / MathF.Max(0.1f, Vector3.Dot(edge.Normal, pictureSide)));
        if (outside == 0)
            return Vector3.Zero;

        var entry = arm + pictureSide * MathF.Min(outside, MostOutside);
        var inward = Vector3.Zero;
        foreach (var wall in sight.Edges(entry, _next))
        {
            if (Vector3.Dot(wall.Normal, pictureSide) < 0)
                inward += wall.Normal * MathF.Max(0, sight.Beyond(wall, entry + inward) + sight.Driver.WallRadius);
        }

        return inward;
    }

    static Vector3 Closer(Vector3 arm, ReadOnlySpan<Hit> crossed, in Sight sight)
    {
        foreach (var edge in crossed)
        {
            var comesIn = Vector3.Dot(edge.Normal, sight.Ahead);
            if (comesIn > 0)
                arm += sight.Ahead * (sight.TooFarBeyond(edge, arm) / comesIn);
        }

        return arm;
    }

    /// <summary>What the camera aims at starts at his side, so there must be room: before the edge and short of any cover.</summary>
    static (Vector3 Side, Vector3 Behind) Parted(Vector3 arm, ReadOnlySpan<Hit> crossed, in Sight sight)
    {
        var behind = sight.Ahead * Vector3.Dot(arm, sight.Ahead);
        foreach (var edge in crossed)
        {
            var beyond = sight.Beyond(edge, arm - behind) + 1.1f * sight.Driver.WallRadius;
            var comesIn = Vector3.Dot(edge.Normal, sight.Ahead);
            if (beyond > 0 && comesIn > 0.1f)
                behind -= sight.Ahead * (beyond / comesIn);
        }

        var side = arm - behind;
        return (Vector3.MoveTowards(side, Vector3.Zero, sight.Driver.Blocked(sight.Pivot, side)), behind);
    }

    /// <summary>What the camera sees: the way that it looks, and the sides of its picture on the floor.</summary>
    readonly struct Sight
    {
        public Sight(VirtualCamera driver, in CameraState free, Vector3 behind)
        {
            (Driver, Pivot, Ahead) = (driver, free.Pivot, -behind.Normalized);
            Closest = MathF.Min(Nearest, behind.Length());
            var aside = new Vector3(Ahead.Z, 0, -Ahead.X).Normalized * Camera.HalfView(free.Fov, Screen.Size).X;
            (Left, Right) = ((Ahead.Flat.Normalized - aside).Normalized, (Ahead.Flat.Normalized + aside).Normalized);
        }

        public VirtualCamera Driver { get; }
        public Vector3 Pivot { get; }
        public Vector3 Ahead { get; }
        public Vector3 Left { get; }
        public Vector3 Right { get; }
        public float Closest { get; }

        /// <summary>The edges that a way from the pivot crosses, each with its normal along the floor.</summary>
        public ReadOnlySpan<Hit> Edges(Vector3 way, Hit[] into)
        {
            var edges = into.AsSpan(0, Physics.CastAll(Pivot, way, way.Length(), Driver.EdgeMask, into, Driver.WallRadius, triggers: false));
            foreach (ref var edge in edges)
                edge = edge with { Normal = edge.Normal.Flat.Normalized };
            return edges;
        }

        /// <summary>How far beyond an edge a way from the pivot ends.</summary>
        public float Beyond(in Hit edge, Vector3 way) => Vector3.Dot(edge.Normal, edge.Point - Pivot - way);

        /// <summary>How much further beyond an edge the arm ends than a camera may stand.</summary>
        public float TooFarBeyond(in Hit edge, Vector3 arm)
        {
            var soonIn = MostOutside * MathF.Min(Vector3.Dot(edge.Normal, Left), Vector3.Dot(edge.Normal, Right));
            return MathF.Max(0, Beyond(edge, arm) - Math.Clamp(soonIn, -Clearance, MostBeyond));
        }

        public Vector3 NotTooNear(Vector3 arm) => arm - Ahead * MathF.Max(0, Closest + Vector3.Dot(arm, Ahead));
    }
}
