/*
 * Evaluate mixes the values of the two keys that Around finds beside a time; Around needs at least
 * one key, and keys in rising order of time, since it searches from the front.
 */
namespace Zarvel.Engine;

/// <summary>A number over time: straight between its keys, flat outside them, 0 without any.</summary>
public sealed class Curve(params (float Time, float Value)[] keys)
{
    public static Curve Empty { get; } = new();

    public static Curve Linear { get; } = new((0, 0), (1, 1));

    public float LastTime => keys.Length == 0 ? 0 : keys[^1].Time;

    public static Curve Constant(float value) => new((0, value));

    public float Evaluate(float time)
    {
        if (keys.Length == 0)
            return 0;

        var (from, to, share) = Around(keys, time);
        return Maths.LerpUnclamped(from, to, share);
    }

    internal static (T From, T To, float Share) Around<T>((float Time, T Value)[] keys, float time)
    {
        var next = 0;
        while (next < keys.Length - 1 && keys[next].Time < time)
            next++;

        // With keys at 0 and 2, time 0.5 gives a share of 0.25. Before the first key both ends are
        // that key, and from the last on the share is 1.
        var before = Math.Max(next - 1, 0);
        var share = time >= keys[next].Time ? 1 : Maths.InverseLerp(keys[before].Time, keys[next].Time, time);
        return (keys[before].Value, keys[next].Value, share);
    }
}
