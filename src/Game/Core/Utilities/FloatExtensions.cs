/*
 * Maps values linearly between intervals; the clamped forms first pull the value into the source
 * interval with Within.
 */
namespace Zarvel.Game.Core;

/// <summary>Carries a value from one interval into another.</summary>
public static class FloatExtensions
{
    /// <summary>
    /// The ends must differ, as their distance is the divisor. From 10 to 20, 25 gives 1.5.
    /// </summary>
    public static float Remap01(this float value, float from, float to) => (value - from) / (to - from);

    public static float Remap(this float value, float from1, float to1, float from2, float to2) =>
        value.Remap01(from1, to1) * (to2 - from2) + from2;

    public static float Remap01Clamped(this float value, float from, float to) => Within(value, from, to).Remap01(from, to);

    public static float RemapClamped(this float value, float from1, float to1, float from2, float to2) =>
        Within(value, from1, to1).Remap(from1, to1, from2, to2);

    public static float Distance(this float value, float other) => MathF.Abs(value - other);

    /// <summary>
    /// Sorts the ends, so a falling interval such as 10 to 0 works too.
    /// </summary>
    static float Within(float value, float a, float b) => Maths.Clamp(value, MathF.Min(a, b), MathF.Max(a, b));
}
