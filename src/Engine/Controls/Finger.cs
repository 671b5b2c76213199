namespace Zarvel.Engine;

/// <summary>One touch from down to up; a free mouse with its left button held is one too. Code may make its own.</summary>
public sealed class Finger
{
    const float ReferenceDensity = 200;

    /// <summary>Which finger of the hand; 0 is the mouse.</summary>
    public int Index { get; init; }

    public Vector2 Position { get; set; }

    public Vector2 Start { get; set; }

    /// <summary>Pixels moved in this frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>The same motion, equally large on displays of any density.</summary>
    public Vector2 ScaledDelta => Delta * (ReferenceDensity / Screen.Density);

    /// <summary>Real seconds since it went down.</summary>
    public float Age { get; set; }

    /// <summary>How many taps in quick succession this finger has made.</summary>
    public int TapCount { get; set; }

    public bool IsDown { get; set; }
}
