using System.Diagnostics;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Shows an app and hands it the player's input. The app steps at its own rate; pictures show the moments in between.</summary>
/// <remarks>A process has one at a time, on its main thread.</remarks>
public sealed class GameWindow : IDisposable
{
    /// <summary>After a longer stall the game goes on from where it was, instead of racing to catch up.</summary>
    const float MostSecondsMadeUp = 0.1f;

    /// <summary>For so long no stall is lost time: the splash begins with little to see, and the program starts behind it.</summary>
    const double SecondsOfStartMadeUp = 2.5;

    /// <summary>Each look asks the display server, which can take as long as a picture.</summary>
    const float SecondsBetweenLooksAtTheMonitor = 2;

    readonly App _app;
    readonly WindowSetup _setup;
    readonly Dictionary<string, QualityLevel> _levels = Values.Get<Dictionary<string, QualityLevel>>("QualityLevels");
    readonly Stopwatch _clock = new();
    readonly Motion _motion = new();
    readonly Devices _devices;
    readonly Gpu _gpu;
    readonly ScenePainter _scene;
    readonly PictureAtlas _pictures;
    readonly InterfacePainter _interface;
    readonly Func<Vector3, Vector2> _markShift;
    float _secondsOwed;
    double _nextLookAtTheMonitor;
    int _monitor = -1;
    int _pictureLimit;

    public GameWindow(App app, WindowSetup setup)
    {
        Display.Open(setup);
        (_app, _setup) = (app, setup);
        using var usage = app.Use();
        try
        {
            _devices = new();
            _devices.RefuseUnknownKeys(KeyMap.KeysInUse());
            _gpu = new();
            _scene = new(_gpu, _motion);
            _pictures = new(_gpu);
            _interface = new(_gpu, _pictures);
            _pictures.Rehearse();
            _interface.Rehearse();
            _markShift = _scene.ShiftOf;
            Screen.Density = Display.Density;
            FollowWindow();
        }
        catch
        {
            // It would stay before the console in which a player on Windows reads what is wrong.
            Raylib.CloseWindow();
            throw;
        }
    }

    /// <summary>Raised before each frame that the window steps.</summary>
    public event Action? Stepping;

    /// <summary>Runs since the program began, if the app is to make up for the time that starting took.</summary>
    public Stopwatch? SinceStart { get; set; }

    /// <summary>Game seconds a real second; above 1 the app runs faster than real time.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The name of the level that pictures are drawn in.</summary>
    public string QualityName => _setup.Quality ?? (Gl.IsSoftware ? Quality.Names[0] : Quality.Name);

    /// <summary>Takes the input, steps as many frames as real time asks for, and shows one picture.</summary>
    /// <param name="file">A PNG file to save the picture to.</param>
    public void Advance(string? file = null)
    {
        using var usage = _app.Use();
        FollowWindow();
        _devices.Read();

        _secondsOwed += MathF.Min((float)_clock.Elapsed.TotalSeconds, MostSecondsMadeUp) * Speed;
        _clock.Restart();
        if (SinceStart is { Elapsed.TotalSeconds: < SecondsOfStartMadeUp and var sinceStart })
            _secondsOwed = (float)(sinceStart - Time.RealNow);

        while (_secondsOwed >= 1 / _app.Rate && _app.Running)
            Step(1 / _app.Rate);

        Draw(Maths.Clamp01(_secondsOwed * _app.Rate), file);
    }

    /// <summary>Shows the app as it is now, for whoever steps it himself.</summary>
    /// <param name="file">A PNG file to save the picture to.</param>
    public void Show(string? file = null)
    {
        using var usage = _app.Use();
        Draw(share: 1, file);
    }

    public void Dispose()
    {
        _interface.Dispose();
        _pictures.Dispose();
        _scene.Dispose();
        _gpu.Dispose();
        Raylib.CloseWindow();
    }

    void Step(float seconds)
    {
        _secondsOwed -= seconds;
        Stepping?.Invoke();
        _motion.BeforeFrame();
        _app.Step(seconds);
        _motion.Record();
    }

    void Draw(float share, string? file)
    {
        _motion.Record();
        _motion.Share = share;
        Raylib.BeginDrawing();
        if (!Raylib.IsWindowMinimized())
            Paint(file);
        Devices.DisarmF12();
        Raylib.EndDrawing();
    }

    void Paint(string? file)
    {
        var unhurried = file is not null;
        _pictures.BeginPicture(unhurried);
        _interface.Prepare(unhurried);
        _scene.Paint(Screen.Size, _levels[QualityName], unhurried);
        _interface.Draw(_markShift);
        if (file is not null)
            Save(file);
    }

    void FollowWindow()
    {
        if (Raylib.WindowShouldClose())
            _app.Quit();

        _app.Paused = Raylib.IsWindowMinimized() || !Raylib.IsWindowFocused();
        if (!Raylib.IsWindowMinimized())
            Screen.Size = new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

        FullScreen.Follow();
        if (_setup.Unthrottled || Time.RealNow < _nextLookAtTheMonitor)
            return;

        _nextLookAtTheMonitor = Time.RealNow + SecondsBetweenLooksAtTheMonitor;
        FollowMonitor();
    }

    /// <summary>Pictures wait for the display. A limit just above its rate is for minimised windows and drivers that do not.</summary>
    void FollowMonitor()
    {
        const int UsualRate = 60;
        var monitor = Raylib.GetCurrentMonitor();
        if ((_monitor, _pictureLimit) == (monitor, Screen.PictureLimit))
            return;

        (_monitor, _pictureLimit) = (monitor, Screen.PictureLimit);
        Screen.RefreshRate = Raylib.GetMonitorRefreshRate(_monitor);
        Raylib.SetTargetFPS(_pictureLimit > 0 ? _pictureLimit : Math.Max(Screen.RefreshRate, UsualRate) + 4);
        if (_pictureLimit > 0)
            Raylib.ClearWindowState(ConfigFlags.VSyncHint);
    }

    static unsafe void Save(string file)
    {
        // The library's own screenshot multiplies the size by the desktop's scale.
        var (width, height) = ((int)Screen.Size.X, (int)Screen.Size.Y);
        var image = new Image
        {
            Data = Rlgl.ReadScreenPixels(width, height),
            Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
        };

        // By a name with letters beyond English ones the library saves nothing on Windows.
        int size;
        byte* png;
        fixed (byte* type = ".png\0"u8)
            png = Raylib.ExportImageToMemory(image, (sbyte*)type, &size);
        Raylib.UnloadImage(image);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
            File.WriteAllBytes(file, new ReadOnlySpan<byte>(png, size));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // On Windows whoever looks at the last picture may keep the next from replacing it.
            Log.Error($"The picture could not be saved: {error.Message}");
        }
        Raylib.MemFree(png);
    }
}
