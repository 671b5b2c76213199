namespace Zarvel.Engine;

/// <summary>The mouse pointer.</summary>
public static class Cursor
{
    /// <summary>While locked the pointer is hidden, its motion arrives only as axes, and the interface gets no events or fingers.</summary>
    public static bool Locked
    {
        get => App.Current.One<Touches>().CursorLocked;
        set => App.Current.One<Touches>().CursorLocked = value;
    }

    /// <summary>In pixels from the lower left corner.</summary>
    public static Vector2 Position => App.Current.One<Touches>().MousePosition;
}
