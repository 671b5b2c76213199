namespace Zarvel.Engine;

/// <summary>How a camera looks over the shoulder when walls leave it hardly any distance.</summary>
public sealed record CloseView
{
    /// <summary>How far to either side of the followed object it stands at most.</summary>
    public float Side { get; init; }

    /// <summary>How far above the followed object.</summary>
    public float Up { get; init; }

    /// <summary>Vertical, in degrees.</summary>
    public float Fov { get; init; }
}
