namespace Zarvel.Engine;

/// <summary>Levels and intervals as factors.</summary>
static class Decibels
{
    /// <summary>How many times a level must fall by e to be 60 dB down.</summary>
    public const float ToSilence = 6.9f;

    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);

    public static float Semitones(float semitones) => MathF.Pow(2, semitones / 12);

    /// <summary>The gains of the two sides for a place from -1, left, to 1, at equal power.</summary>
    public static Vector2 Panned(float place) => Vector2.SquareRoot(Vector2.One + new Vector2(-1, 1) * Math.Clamp(place, -1, 1));
}
