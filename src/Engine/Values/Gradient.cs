namespace Zarvel.Engine;

/// <summary>A colour over time: blended between its keys, flat outside them, white without any.</summary>
public sealed class Gradient(params (float Time, Colour Value)[] keys)
{
    public Colour Evaluate(float time)
    {
        if (keys.Length == 0)
            return Colour.White;

        var (from, to, share) = Curve.Around(keys, time);
        return Colour.Lerp(from, to, share);
    }
}
