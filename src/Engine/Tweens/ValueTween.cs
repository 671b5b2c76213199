/*
 * Reads the start value in Begin, once the delay is over, and writes a mix of start and end at
 * each Show. Values other than rotations go through a Vector4, so that one Lerp serves them: Widen
 * packs and Narrow unpacks. An unsupported type fails at the first mix or sum, not when the tween
 * is made.
 */
namespace Zarvel.Engine;

/// <summary>Moves one value through its getter and setter.</summary>
sealed class ValueTween<T>(Func<T> get, Action<T> set, T end, float seconds, object? target) : Tween(seconds, target) where T : struct
{
    T _from;
    T _to;

    private protected override void Begin()
    {
        _from = get();
        _to = IsRelative ? Sum(_from, end) : end;
    }

    private protected override void Show(int loop, float share)
    {
        // Incremental loops go on past the end: from 0 to 10, an eased half of the third loop
        // gives 2.5 and so 25. At exactly 1 the end is set as it is, because an int above
        // 16,777,216 can lose digits on its way through float.
        var way = Eased(share) + (LoopType == LoopType.Incremental ? loop : 0);
        set(way == 1 ? _to : Mix(_from, _to, way));
    }

    static T Mix(T from, T to, float way) => typeof(T) == typeof(Quaternion)
        ? (T)(object)Quaternion.Slerp((Quaternion)(object)from, (Quaternion)(object)to, way)
        : Narrow(Vector4.Lerp(Widen(from), Widen(to), way));

    /// <summary>
    /// Rotations are joined by multiplying, as adding their components would not combine the turns.
    /// </summary>
    static T Sum(T a, T b) => typeof(T) == typeof(Quaternion)
        ? (T)(object)((Quaternion)(object)a * (Quaternion)(object)b)
        : Narrow(Widen(a) + Widen(b));

    // The compiler folds these type tests away, and the boxing with them.
    static Vector4 Widen(T value)
    {
        if (typeof(T) == typeof(float))
            return new((float)(object)value);
        if (typeof(T) == typeof(int))
            return new((int)(object)value);
        if (typeof(T) == typeof(Vector2))
            return new((Vector2)(object)value, 0, 0);
        if (typeof(T) == typeof(Vector3))
            return new((Vector3)(object)value, 0);
        if (typeof(T) == typeof(Vector4))
            return (Vector4)(object)value;
        if (typeof(T) == typeof(Colour))
            return ((Colour)(object)value).Rgba;
        throw new NotSupportedException($"A {typeof(T).Name} cannot be tweened: use Tween.Progress.");
    }

    static T Narrow(Vector4 value)
    {
        if (typeof(T) == typeof(float))
            return (T)(object)value.X;
        if (typeof(T) == typeof(int))
            return (T)(object)Maths.RoundToInt(value.X);
        if (typeof(T) == typeof(Vector2))
            return (T)(object)value.AsVector2();
        if (typeof(T) == typeof(Vector3))
            return (T)(object)value.AsVector3();
        // Only Vector4 is left for the last cast, as Widen has thrown for other types.
        return typeof(T) == typeof(Colour) ? (T)(object)Colour.From(value) : (T)(object)value;
    }
}
