namespace Zarvel.Engine;

/// <summary>The surface that the game is shown on; without a window it is an ordinary full-HD display.</summary>
public static class Screen
{
    const float UsualDensity = 150;
    const int UsualRefreshRate = 60;

    /// <summary>In pixels. A minimised window reports nothing, so the size never falls below one pixel.</summary>
    public static Vector2 Size
    {
        get => Current.Size;
        set => Current.Size = Vector2.Max(value, Vector2.One);
    }

    public static float Width => Size.X;

    public static float Height => Size.Y;

    /// <summary>Pixels per inch, never 0: every gesture threshold hangs on it.</summary>
    public static float Density
    {
        get => Current.Density;
        set => Current.Density = value > 0 && float.IsFinite(value) ? value : UsualDensity;
    }

    /// <summary>Of the monitor, in hertz.</summary>
    public static int RefreshRate
    {
        get => Current.RefreshRate;
        set => Current.RefreshRate = value > 0 ? value : UsualRefreshRate;
    }

    /// <summary>The most pictures a second, whatever the monitor's rate; with 0 they wait for the monitor.</summary>
    public static int PictureLimit
    {
        get => Current.PictureLimit;
        set => Current.PictureLimit = value;
    }

    static Display Current => App.Current.One<Display>();

    sealed class Display
    {
        public Vector2 Size = new(1920, 1080);
        public float Density = UsualDensity;
        public int RefreshRate = UsualRefreshRate;
        public int PictureLimit;
    }
}
