using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Fills the screen with the window, and gives it back its old place and size, or the whole room if it was maximised.</summary>
static class FullScreen
{
    /// <summary>X11 lets a maximised window shrink a moment later, and stays silent if that changes nothing.</summary>
    const double MostSecondsToShrink = 0.5;

    static (int Width, int Height) _oldSize;
    static bool _wasMaximized;
    static double? _shrinkingUntil;

    static (int Width, int Height) Size => (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());

    public static void Toggle()
    {
        if (OperatingSystem.IsMacOS())
            ToggleOnAMac();
        else if (_shrinkingUntil is not null || Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
            Leave();
        else
            Enter();
    }

    /// <summary>Each frame: a window that was maximised fills the screen as soon as it has shrunk.</summary>
    public static void Follow()
    {
        if (_shrinkingUntil is { } end && (Size != _oldSize || Raylib.GetTime() > end))
        {
            _shrinkingUntil = null;
            Raylib.ToggleBorderlessWindowed();
        }

        StayOnTopOnlyInFocus();
    }

    // A maximised window would keep to the room that the desktop's panels leave, and forget its size from before.
    static void Enter()
    {
        _wasMaximized = Raylib.IsWindowMaximized();
        if (!_wasMaximized)
        {
            Raylib.ToggleBorderlessWindowed();
            return;
        }

        _oldSize = Size;
        _shrinkingUntil = Raylib.GetTime() + MostSecondsToShrink;
        Raylib.RestoreWindow();
    }

    static void Leave()
    {
        if (_shrinkingUntil is null)
            Raylib.ToggleBorderlessWindowed();

        _shrinkingUntil = null;
        if (_wasMaximized)
            Raylib.MaximizeWindow();
    }

    // There a bare window lies below the menu bar and the Dock, whereas the library's own full screen covers them.
    // It takes the window's size for the monitor's.
    static void ToggleOnAMac()
    {
        if (Raylib.IsWindowFullscreen())
        {
            Raylib.ToggleFullscreen();
            Raylib.SetWindowSize(_oldSize.Width, _oldSize.Height);
            return;
        }

        _oldSize = Size;
        var monitor = Raylib.GetCurrentMonitor();
        Raylib.SetWindowSize(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Raylib.ToggleFullscreen();
    }

    // The bare window lies on top of all others, and would hide the one that the player turns to.
    static void StayOnTopOnlyInFocus()
    {
        var wanted = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode) && Raylib.IsWindowFocused();
        if (wanted == Raylib.IsWindowState(ConfigFlags.TopmostWindow))
            return;

        if (wanted)
            Raylib.SetWindowState(ConfigFlags.TopmostWindow);
        else
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
    }
}
