using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Opens the system's window, or ends the program with one sentence on why it cannot.</summary>
static class Display
{
    const int ExitStatus = 3;

    public static void Open(WindowSetup setup)
    {
        StartLibrary();

        // Without AlwaysRunWindow the loop would stop while minimised, and with it a hosted match.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (setup.Unthrottled ? 0 : ConfigFlags.VSyncHint));
        Raylib.InitWindow(setup.Width, setup.Height, "Zarvel Yard");
        Raylib.SetWindowMinSize(320, 180);
        Raylib.SetExitKey(KeyboardKey.Null);

        // A Mac scales windows by itself, and takes their icon from the program's bundle.
        if (!OperatingSystem.IsMacOS())
        {
            WindowIcon.Set();
            if (setup.ScalesWithDesktop)
                ScaleWithDesktop(new(setup.Width, setup.Height));
        }

        if (setup.FullScreen)
            FullScreen.Toggle();
    }

    /// <summary>Above 1 where the system measures windows and the pointer in larger units than pixels, as on a Retina display.</summary>
    public static float PixelsPerPoint => (float)Raylib.GetRenderWidth() / Math.Max(Raylib.GetScreenWidth(), 1);

    /// <summary>Pixels per inch of the monitor that the window is on; 0 if it does not tell.</summary>
    public static float Density
    {
        get
        {
            const float MillimetresPerInch = 25.4f;
            var monitor = Raylib.GetCurrentMonitor();
            var millimetres = Raylib.GetMonitorPhysicalWidth(monitor);
            return millimetres > 0 ? Raylib.GetMonitorWidth(monitor) * PixelsPerPoint * MillimetresPerInch / millimetres : 0;
        }
    }

    static unsafe void StartLibrary()
    {
        try
        {
            Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
            Raylib.SetTraceLogCallback(&OnLog);
        }
        catch (DllNotFoundException)
        {
            Console.Error.WriteLine(
                "Zarvel Yard cannot draw on this system: it needs Windows on x64, macOS 15, or Linux on x64 with glibc 2.35 or later.");
            End();
        }
    }

    static void End()
    {
        Terminal.WaitForReader();
        Environment.Exit(ExitStatus);
    }

    static void ScaleWithDesktop(Vector2 size)
    {
        const float MostOfTheMonitor = 0.9f;
        var monitor = Raylib.GetCurrentMonitor();
        var room = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        var scale = MathF.Min(Raylib.GetWindowScaleDPI().X, MostOfTheMonitor * MathF.Min(room.X / size.X, room.Y / size.Y));

        // On a small screen the title bar would lie above the edge. A virtual one of the window's size has no bar.
        var hasRoom = size.X <= room.X && size.Y <= MostOfTheMonitor * room.Y;
        if (scale <= 1 && (hasRoom || room == size))
            return;

        var corner = Raylib.GetMonitorPosition(monitor) + (room - size * scale) / 2;
        Raylib.SetWindowSize((int)(size.X * scale), (int)(size.Y * scale));
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    // Raylib crashes right after it has logged that the window failed, so its log is the last place to say why.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void OnLog(int level, sbyte* format, sbyte* arguments)
    {
        var text = Logging.GetLogMessage((nint)format, (nint)arguments);

        // The loudspeaker has a plainer sentence of its own.
        if (text.StartsWith("AUDIO:", StringComparison.Ordinal))
            return;

        var reason = Raylib.IsWindowReady() ? null : ReasonOf(text);
        Console.Error.WriteLine(reason ?? text);
        if (reason is not null)
            End();
    }

    static string? ReasonOf(string warning)
    {
        var failed = warning.Contains("65550") || warning.Contains("65544") || warning.Contains("Failed to initialize");

        // Windows always has a display.
        if (warning.Contains("65542") || warning.Contains("65543") || warning.Contains("65545") || (failed && OperatingSystem.IsWindows()))
            return "Zarvel Yard needs OpenGL 3.3, which this display does not offer: install or update the graphics driver.";

        return failed
            ? "Zarvel Yard found no display to open its window on: start it from a desktop, or with ./play, which brings a virtual one."
            : null;
    }
}
