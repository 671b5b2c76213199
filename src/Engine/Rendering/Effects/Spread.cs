namespace Zarvel.Engine;

/// <summary>A number that chance picks between two.</summary>
public readonly record struct Spread(float Least, float Most)
{
    public static implicit operator Spread(float exactly) => new(exactly, exactly);

    public float At(float share) => Least + (Most - Least) * share;
}
