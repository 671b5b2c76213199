namespace Zarvel.Engine;

/// <summary>While it is enabled, the picture smears towards its middle.</summary>
public sealed class MotionBlur : Component
{
    public float Intensity { get; set; }

    /// <summary>The share of the way to the middle over which an intensity of 1 smears.</summary>
    public required float StrengthAtOne { get; init; }
}
