namespace Zarvel.Desktop;

/// <summary>How a window opens.</summary>
public sealed record WindowSetup
{
    public int Width { get; init; } = 1280;
    public int Height { get; init; } = 720;

    /// <summary>The size counts in the desktop's own units, so that a display scaled to 200 % gets twice the pixels.</summary>
    public bool ScalesWithDesktop { get; init; }

    public bool FullScreen { get; init; }

    /// <summary>The name of a level that holds whatever the game asks for. None: the game's, or "Low" without a graphics card.</summary>
    public string? Quality { get; init; }

    /// <summary>Pictures follow each other as fast as they can be drawn, whatever the display's rate.</summary>
    public bool Unthrottled { get; init; }
}
