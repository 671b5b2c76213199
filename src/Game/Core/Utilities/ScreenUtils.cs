namespace Zarvel.Game.Core;

/// <summary>Converts between pixels and the inches in which gesture thresholds are given.</summary>
public static class ScreenUtils
{
    const float UsualDensity = 150;

    /// <summary>Pixels an inch; a display that reports nonsense counts as a usual one.</summary>
    public static float GetDPI() => Screen.Density is >= 25 and <= 1000 ? Screen.Density : UsualDensity;

    public static float InchesToPixels(float inches) => GetDPI() * inches;

    public static float PixelsToInches(float pixels) => pixels / GetDPI();
}
