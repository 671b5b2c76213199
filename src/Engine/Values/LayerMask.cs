/*
 * Packs a set of layers into one 32-bit number, where bit n stands for layer n, so that sets
 * combine with plain bit operators.
 */
namespace Zarvel.Engine;

/// <summary>A choice among the 32 layers that scene objects can be on.</summary>
public readonly record struct LayerMask(uint Bits)
{
    public static LayerMask None => default;

    public static LayerMask All => new(uint.MaxValue);

    /// <summary>
    /// Layers 1 and 3 give 2 | 8 = 10; a repeated layer changes nothing.
    /// </summary>
    public static LayerMask Of(params ReadOnlySpan<int> layers)
    {
        uint bits = 0;
        foreach (var layer in layers)
            bits |= 1u << layer;
        return new(bits);
    }

    public bool Has(int layer) => (Bits >> layer & 1) != 0;

    public static LayerMask operator |(LayerMask a, LayerMask b) => new(a.Bits | b.Bits);

    public static LayerMask operator &(LayerMask a, LayerMask b) => new(a.Bits & b.Bits);

    public static LayerMask operator ~(LayerMask mask) => new(~mask.Bits);
}
