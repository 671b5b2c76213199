namespace Zarvel.Engine;

/// <summary>
/// Keeps the output below full scale. It gives each chunk out one chunk late, so that the gain is down before a peak comes.
/// </summary>
sealed class Limiter
{
    const float Ceiling = 0.97f;
    const float RecoveryAChunk = 1.04f;

    readonly Vector2[] _held = new Vector2[Mixer.Chunk];
    float _heldPeak;
    float _gain = 1;

    public void Pass(Span<Vector2> chunk)
    {
        float peak = 0;
        foreach (var frame in chunk)
            peak = MathF.Max(peak, MathF.Max(MathF.Abs(frame.X), MathF.Abs(frame.Y)));

        var target = MathF.Min(MathF.Min(_gain * RecoveryAChunk, 1), Ceiling / MathF.Max(peak, _heldPeak));
        for (var i = 0; i < chunk.Length; i++)
        {
            (chunk[i], _held[i]) = (_held[i] * Maths.Lerp(_gain, target, (i + 1f) / chunk.Length), chunk[i]);
        }
        (_gain, _heldPeak) = (target, peak);
    }
}
