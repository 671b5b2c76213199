/*
 * Turns a sound's class and place into the side gains and low-pass share that a voice plays with,
 * reckoned in the ear's own axes.
 */
namespace Zarvel.Engine;

/// <summary>How a sound at a place reaches the ear: weaker and duller with distance, and from its side.</summary>
readonly record struct Hearing(Vector2 Gains, float Clarity, float Distance)
{
    const float OwnDistance = 2.5f;
    const float SideShare = 0.8f;
    const float BrightestHertz = 16000;
    const float DullingDistance = 60;
    const float DullnessBehind = 0.75f;

    public static Hearing Direct => new(Vector2.One, 1, 0);

    public static Hearing Of(SoundClass kind, Vector3 at, Pose ear)
    {
        if (kind.Near == 0)
            return Direct;

        var offset = ear.Rotation.Inverted * (at - ear.Position);
        var distance = offset.Length();
        // Full up to Near, then inverse to distance, times a factor that reaches zero at Far: Near
        // 4, Far 40 and distance 20 give 0.2 * 0.875 = 0.175.
        var gain = kind.Near / MathF.Max(kind.Near, distance) * Maths.Clamp01(1 - MathF.Pow(distance / kind.Far, 3));
        if (distance < OwnDistance)
            gain *= Decibels.Gain(kind.Own);

        var clear = MathF.Exp(-distance / DullingDistance) * (offset.Z < -OwnDistance ? DullnessBehind : 1);
        var clarity = 1 - MathF.Exp(-MathF.Tau * BrightestHertz * clear * clear / Mixer.Rate);
        return new(gain * Decibels.Panned(offset.Normalized.X * MathF.Min(1, distance / 2) * SideShare), clarity, distance);
    }
}
