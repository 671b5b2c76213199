namespace Zarvel.Engine;

/// <summary>Random numbers that repeat for a seed.</summary>
public sealed class Dice(int seed)
{
    const int Steps = 1 << 24;

    readonly Random _random = new(seed);

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => _random.Next(Steps + 1) / (float)Steps;

    public Vector2 InsideUnitCircle => OnUnitCircle * MathF.Sqrt(Value);

    public Vector2 OnUnitCircle
    {
        get
        {
            var (sin, cos) = MathF.SinCos(Value * MathF.Tau);
            return new(cos, sin);
        }
    }

    public Vector3 InsideUnitSphere => OnUnitSphere * MathF.Cbrt(Value);

    public Vector3 OnUnitSphere
    {
        get
        {
            var z = Range(-1f, 1f);
            return new(OnUnitCircle * MathF.Sqrt(1 - z * z), z);
        }
    }

    /// <summary>Both ends included.</summary>
    public float Range(float from, float to) => Maths.LerpUnclamped(from, to, Value);

    /// <summary>Includes <paramref name="from"/> and excludes <paramref name="to"/>, also downwards; equal bounds give the bound.</summary>
    public int Range(int from, int to) => from <= to ? _random.Next(from, to) : _random.Next(to, from) + 1;

    public T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    public void Shuffle<T>(IList<T> items)
    {
        for (var i = 0; i < items.Count; i++)
        {
            var other = Range(i, items.Count);
            (items[i], items[other]) = (items[other], items[i]);
        }
    }
}
