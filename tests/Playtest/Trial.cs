using System.Text.Json;

namespace Zarvel.Playtest;

/// <summary>One run of a scenario: what the command line asked for, and what came of it.</summary>
sealed class Trial(IReadOnlyList<string> options)
{
    const int ErrorsShown = 12;

    readonly OrderedDictionary<string, object?> _figures = [];
    readonly HashSet<string> _shownErrors = [];
    int _errors;

    public int Seed => Number("--seed", 1);

    /// <summary>The game mode, by the name that the arenas give it.</summary>
    public string Mode => Option("--mode") is not { } mode ? ModeParts.Usual
        : ModeParts.Names.Contains(mode) ? mode
        : throw new WrongUsageException($"--mode is one of {string.Join(", ", ModeParts.Names)}.");

    public string? Quality => Option("--quality");

    public (int Width, int Height) Size => (Option("--size") ?? "1280x720").Split('x') is [var width, var height]
        ? (Whole(width, "--size"), Whole(height, "--size"))
        : throw new WrongUsageException("Write --size as WIDTHxHEIGHT, such as 1280x720.");

    public bool Failed { get; private set; }

    public bool Flag(string name) => options.Contains(name);

    public string? Option(string name) => options.SkipWhile(option => option != name).Skip(1).FirstOrDefault();

    public int Number(string name, int otherwise) => Option(name) is { } text ? Whole(text, name) : otherwise;

    /// <summary>An option's values, which commas part.</summary>
    public string[] List(string name, string otherwise) => (Option(name) ?? otherwise).Split(',');

    public IEnumerable<int> Numbers(string name, string otherwise) => List(name, otherwise).Select(text => Whole(text, name));

    /// <summary>Where a picture of that name goes.</summary>
    public string PicturePath(string name) =>
        Path.Combine(Directory.CreateDirectory(Option("--out") ?? Path.Combine("artifacts", "playtest")).FullName, name + ".png");

    /// <summary>Makes an app's errors count for this run: hand it to a <see cref="TestApp"/> as its change.</summary>
    public AppSetup Watch(AppSetup setup) => setup with { LogOutput = Hear, FullLog = Flag("--log") };

    public static void Progress(string text) => Console.Error.WriteLine(text);

    public void Figure(string name, object? value) =>
        _figures[name] = value is float or double ? Math.Round(Convert.ToDouble(value), 3) : value;

    /// <summary>Fails the run unless it holds, and plays on.</summary>
    public void Expect(bool holds, string what)
    {
        if (!holds)
            Fail($"Expected: {what}");
    }

    public void Fail(string why)
    {
        Failed = true;
        Progress(why);
    }

    public string FiguresAsJson()
    {
        Figure("errors", _errors);
        return JsonSerializer.Serialize(_figures);
    }

    static int Whole(string text, string option) =>
        int.TryParse(text, out var number) ? number : throw new WrongUsageException($"{option} needs whole numbers, not \"{text}\".");

    void Hear(LogEntry entry)
    {
        if (entry.IsError)
            _errors++;
        Failed |= entry.IsError;
        if (Flag("--log") || (entry.IsError && _shownErrors.Count < ErrorsShown && _shownErrors.Add(entry.Text)))
            Progress(entry.ToString());
    }
}
