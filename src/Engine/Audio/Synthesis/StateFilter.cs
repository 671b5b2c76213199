/*
 * Splits a signal into low, band and high parts that add up to the input. Tune sets only the
 * coefficients and leaves the two states alone, so it may be called between samples, but must come
 * before the first Pass.
 */
using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>A two-pole filter whose frequency may change while it runs.</summary>
struct StateFilter
{
    public const float FlatQ = 0.7f;

    float _damping;
    float _a1;
    float _a2;
    float _a3;
    float _state1;
    float _state2;

    public void Tune(float hertz, float q, int rate)
    {
        // The upper clamp keeps the tangent short of its pole at 0.5.
        var g = MathF.Tan(MathF.PI * Math.Clamp(hertz / rate, 1e-4f, 0.47f));
        _damping = 1 / q;
        _a1 = 1 / (1 + g * (g + _damping));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public (float Low, float Band, float High) Pass(float input)
    {
        var rest = input - _state2;
        var band = _a1 * _state1 + _a2 * rest;
        var low = _state2 + _a2 * _state1 + _a3 * rest;
        _state1 = 2 * band - _state1;
        _state2 = 2 * low - _state2;
        return (low, _damping * band, input - _damping * band - low);
    }
}
