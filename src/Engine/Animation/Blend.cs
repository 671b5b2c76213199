namespace Zarvel.Engine;

/// <summary>A weight between 0 and 1 that follows a switch at a fixed pace and starts and ends softly.</summary>
public struct Blend
{
    float _share;

    public readonly float Weight => Ease(_share);

    /// <summary>
    /// Advances by <paramref name="seconds"/> of a change that takes <paramref name="duration"/>; returns the new weight.
    /// </summary>
    public float Follow(bool on, float seconds, float duration)
    {
        var step = duration > 0 ? seconds / duration : 1;
        _share = on ? MathF.Min(1, _share + step) : MathF.Max(0, _share - step);
        return Weight;
    }

    /// <summary>The smooth step: 0 up to 0, 1 from 1 on.</summary>
    public static float Ease(float share) => share <= 0 ? 0 : share >= 1 ? 1 : share * share * (3 - (2 * share));

    /// <summary>The smooth step of <paramref name="value"/> between two bounds.</summary>
    public static float Between(float from, float to, float value) => Ease((value - from) / (to - from));
}
