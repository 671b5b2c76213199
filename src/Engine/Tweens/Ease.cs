namespace Zarvel.Engine;

/// <summary>How a tween's way is spread over its time.</summary>
public enum Ease { Linear, InSine, OutSine, InOutSine, InQuad, OutQuad, InOutQuad, InCubic, OutCubic, InBack, OutBack, OutBounce }

/// <summary>How a tween goes on from one loop into the next.</summary>
public enum LoopType { Restart, BackAndForth, Incremental }

/// <summary>The curve behind each <see cref="Ease"/>.</summary>
public static class Eases
{
    public const float UsualOvershoot = 1.70158f;

    /// <summary>The share of the way after a share of the time.</summary>
    public static float At(this Ease ease, float t, float overshoot = UsualOvershoot) => ease switch
    {
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InQuad => t * t,
        Ease.OutQuad => t * (2 - t),
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - Ease.InCubic.At(1 - t),
        Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
        Ease.OutBack => 1 - Ease.InBack.At(1 - t, overshoot),
        Ease.OutBounce => Bounce(t * 2.75f),
        _ => t,
    };

    // Four parabolas, each a quarter as high as the one before.
    static float Bounce(float t) => t switch
    {
        < 1 => t * t,
        < 2 => (t - 1.5f) * (t - 1.5f) + 0.75f,
        < 2.5f => (t - 2.25f) * (t - 2.25f) + 0.9375f,
        _ => (t - 2.625f) * (t - 2.625f) + 0.984375f,
    };
}
