namespace Zarvel.Engine;

/// <summary>The running app's time in seconds: scaled, as the game lives it, and real, as the player does.</summary>
public static class Time
{
    public const float FixedStep = Clock.FixedStep;

    /// <summary>The scaled length of this frame; in a physics step, of that step.</summary>
    public static float Delta => App.Current.Clock.Delta;

    public static float Now => (float)App.Current.Clock.Now;

    public static float RealDelta => App.Current.Clock.RealDelta;

    public static double RealNow => App.Current.Clock.RealNow;

    public static int Frame => App.Current.Clock.Frame;

    /// <summary>0 stops scaled time, 1 is normal speed. A change counts from the next frame on.</summary>
    public static float Scale
    {
        get => App.Current.Clock.Scale;
        set => App.Current.Clock.Scale = value > 0 ? value : 0;
    }
}
