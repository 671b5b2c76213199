using System.Runtime.CompilerServices;

namespace Zarvel.Testing;

/// <summary>
/// A bare app with a data folder of its own, stepped by hand. The folder goes with it unless it was handed in.
/// An error that it logs fails the test at the app's end, unless the test expects it.
/// </summary>
public class TestApp : IDisposable
{
    readonly bool _ownsFolder;
    readonly List<LogEntry> _errors = [];
    readonly List<string> _expected = [];
    (Widget? Widget, Vector2 Pixel) _clicked;

    public TestApp(int seed = 1, string? folder = null, Func<AppSetup, AppSetup>? change = null)
    {
        var ownFolder = NewFolder();
        var setup = new AppSetup
        {
            Folder = folder ?? ownFolder, Seed = seed, DevelopmentBuild = true, FreePorts = true, ResendsEveryFrame = true,
        };
        setup = change?.Invoke(setup) ?? setup;
        _ownsFolder = setup.Folder == ownFolder;
        App = new App(setup with { LogOutput = KeepError + setup.LogOutput });
    }

    public App App { get; }

    public IEnumerable<string> Logged => App.Log.Entries.Select(entry => entry.Text);

    /// <summary>The errors and exceptions logged so far, in full, also those that the log itself has let go.</summary>
    public IEnumerable<string> Errors => _errors.Select(entry => entry.ToString());

    public static string NewFolder() => Path.Combine(Path.GetTempPath(), "zarvel-tests", Guid.NewGuid().ToString("N"));

    public static void CopyFolder(string folder, string to)
    {
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>Allows the errors that hold one of these texts; the empty text allows all.</summary>
    public void Expect(params string[] parts) => _expected.AddRange(parts);

    /// <summary>Runs something with this app as the current one, for tests that have several.</summary>
    public T Do<T>(Func<T> work)
    {
        using var usage = App.Use();
        return work();
    }

    public void Do(Action work)
    {
        using var usage = App.Use();
        work();
    }

    public virtual void Step(int frames = 1)
    {
        for (var i = 0; i < frames; i++)
            App.Step(1 / App.Rate);
    }

    /// <summary>Steps for so many real seconds of the app's own time.</summary>
    public void Run(float seconds) => Step((int)MathF.Ceiling(seconds * App.Rate - 1e-3f));

    /// <summary>Whoever has seen a widget come under his pointer clicks later than a double click would.</summary>
    public void Click(Widget widget)
    {
        if (widget != _clicked.Widget && widget.ScreenRect.Contains(_clicked.Pixel))
            Run(Button.DoubleClickSeconds + 0.1f);

        _clicked = (widget, widget.ScreenRect.Centre);
        Click(_clicked.Pixel);
    }

    /// <summary>Points, presses and lets go.</summary>
    /// <param name="step">What passes the time after each; a frame if nothing does.</param>
    public void Click(Vector2 pixel, Action? step = null)
    {
        foreach (var down in (ReadOnlySpan<bool>)[false, true, false])
        {
            Controls.Point(0, pixel, down);
            (step ?? (() => Step()))();
        }
    }

    /// <summary>Presses a key for one frame and lets it go in the next.</summary>
    public void Tap(string key)
    {
        Controls.Set(key, true);
        Step();
        Controls.Set(key, false);
        Step();
    }

    /// <summary>Steps until something holds, and throws with the first logged errors if it does not in time.</summary>
    public void RunUntil(Func<bool> holds, float seconds = 30, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        using var usage = App.Use();
        for (var end = Time.RealNow + seconds; !holds(); Step())
        {
            if (Time.RealNow > end)
                throw new TimeoutException($"Not within {seconds} s: {what}\n{string.Join('\n', Errors.Distinct().Take(3))}");
        }
    }

    public void Dispose()
    {
        App.Dispose();
        if (_ownsFolder && Directory.Exists(App.Setup.Folder))
            Directory.Delete(App.Setup.Folder, recursive: true);
        GC.SuppressFinalize(this);

        string[] unexpected = [.. Errors.Where(error => !_expected.Exists(error.Contains)).Distinct().Take(3)];
        _errors.Clear();
        if (unexpected.Length > 0)
            throw new InvalidOperationException($"Logged, and not named in {nameof(Expect)}:\n{string.Join('\n', unexpected)}");
    }

    void KeepError(LogEntry entry)
    {
        if (entry.IsError)
            _errors.Add(entry);
    }
}
