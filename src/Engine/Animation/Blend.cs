namespace Zarvel.Engine;

/// <summary>A weight between 0 and 1 that follows a switch at a fixed pace and starts and ends softly.</summary>
public struct Blend
{
    float _share;

    public readonly float Weight => Maths.SmoothStep(_share);

    /// <summary>
    /// Advances by <paramref name="seconds"/> of a change that takes <paramref name="duration"/>; returns the new weight.
    /// </summary>
    public float Follow(bool on, float seconds, float duration)
    {
        var step = duration > 0 ? seconds / duration : 1;
        _share = on ? MathF.Min(1, _share + step) : MathF.Max(0, _share - step);
        return Weight;
    }
}
