using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Zarvel.Playtest;

/// <summary>A person at the desk: watches the window in real time and works its keys and mouse through the window system.</summary>
sealed class Desk : IDisposable
{
    const int Left = 1;

    readonly Trial _trial;
    readonly TestGame _game;
    readonly string _windowId;
    int _pictures;

    public Desk(Trial trial, TestGame game)
    {
        (_trial, _game, Window) = (trial, game, trial.OpenWindow(game.App));
        Window.Show();
        _windowId = Xdotool("search --sync --onlyvisible --name Zarvel").Split('\n')[0];
        Send($"windowfocus {_windowId}");
    }

    public GameWindow Window { get; }

    public void Dispose() => Window.Dispose();

    public string Picture(string name)
    {
        var file = _trial.PicturePath($"player-{++_pictures:00}-{name}");
        Window.Show(file);
        return file;
    }

    public void Wait(float seconds)
    {
        for (var end = Time.RealNow + seconds; Time.RealNow < end;)
            Window.Advance();
    }

    public void Until(Func<bool> holds, float seconds = 10, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        for (var end = Time.RealNow + seconds; !holds(); Window.Advance())
        {
            if (Time.RealNow > end)
                throw new TimeoutException($"Not within {seconds} s: {what}. See {Picture("stuck")}");
        }
    }

    /// <summary>Sends an xdotool command. The window system's queue is read with each picture, so one is drawn to fetch it.</summary>
    public void Send(string command)
    {
        Xdotool(command);
        var speed = Window.Speed;
        Window.Speed = 0;
        Window.Advance();
        Window.Advance();
        Window.Speed = speed;
    }

    /// <summary>Sends a command and waits for the event that it must cause. Tells after how many frames that came.</summary>
    public int Expect<TEvent>(string command, Func<TEvent, bool>? fits = null)
    {
        int? heard = null;
        var listener = new EventLog<TEvent>(message => heard ??= fits?.Invoke(message) == false ? null : Time.Frame);
        var sent = Time.Frame;
        Send(command);
        Until(() => heard != null, seconds: 3, $"{typeof(TEvent).Name} after \"{command}\"");
        UnRegister(listener);
        return heard!.Value - sent;
    }

    /// <summary>Takes the focus from the window, sends a command that it therefore misses, and comes back.</summary>
    public void WorkElsewhere(string command)
    {
        var desktop = Xdotool("search --maxdepth 0 --name .*").Split('\n')[0];
        Send($"windowfocus {desktop}");
        Wait(0.2f);
        Send(command);
        Send($"windowfocus {_windowId}");
        Wait(0.2f);
    }

    public void Click(Widget widget)
    {
        var pixel = widget.ScreenRect.Centre;
        var move = $"mousemove --window {_windowId} {pixel.X:0} {Screen.Height - pixel.Y:0}";
        foreach (var command in (string[])[move, $"mousedown {Left}", $"mouseup {Left}"])
        {
            Send(command);
            Wait(0.1f);
        }
    }

    /// <summary>Moves the mouse, and corrects by eye, until the crosshair is on the point.</summary>
    public void AimAt(Vector3 point)
    {
        const int MostPixelsAMove = 250;
        for (var move = 0; move < 20 && Aiming.DegreesTo(point).Length() > 0.15f; move++)
        {
            var degreesAPixel = Aiming.DegreesForAxes(_game) * Values.Named<NamedAxis>("MouseX", "NamedAxes").PerPixel;
            var pixels = Vector2.Clamp(Aiming.DegreesTo(point) / degreesAPixel, new(-MostPixelsAMove), new(MostPixelsAMove));
            Send($"mousemove_relative -- {(int)pixels.X} {(int)pixels.Y}");
            Wait(0.05f);
        }
    }

    static string Xdotool(string arguments)
    {
        using var process = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })!;
        var answer = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0 ? answer : throw new IOException($"\"xdotool {arguments}\" failed. It needs an X display.");
    }
}
