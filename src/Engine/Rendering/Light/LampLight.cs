namespace Zarvel.Engine;

/// <summary>The light of a lamp, which throws no shadow.</summary>
public record LampLight
{
    /// <summary>The share of the cone within which the light is full.</summary>
    public const float Core = 0.55f;

    public Vector3 At { get; init; }

    /// <summary>The point at which it shines. None: all round.</summary>
    public Vector3? Aim { get; init; }

    /// <summary>Degrees from the middle of its cone to the edge.</summary>
    public float Cone { get; init; } = 45;

    public float Strength { get; init; } = 1;
    public float Reach { get; init; } = 5;

    /// <summary>How strongly its cone shows in the air.</summary>
    public float Beam { get; init; }

    /// <summary>The strength with which it falls on a surface.</summary>
    public float On(Vector3 point, Vector3 normal)
    {
        const float Wrap = 0.12f;
        var towardsLamp = At - point;
        var left = 1 - towardsLamp.LengthSquared() / (Reach * Reach);
        if (left is <= 0 or >= 1)
            return 0;

        var direction = Vector3.Normalize(towardsLamp);
        var facing = MathF.Max(0, (Vector3.Dot(normal, direction) + Wrap) / (1 + Wrap));
        if (Aim is not { } aim)
            return Strength * left * left * facing;

        var (edge, core) = (float.CosPi(Cone / 180), float.CosPi(Core * Cone / 180));
        var inside = Maths.SmoothStep((Vector3.Dot(direction, Vector3.Normalize(At - aim)) - edge) / (core - edge));
        return Strength * left * left * facing * inside;
    }
}
