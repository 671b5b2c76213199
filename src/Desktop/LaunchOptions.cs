namespace Zarvel.Desktop;

/// <summary>What the command line asks of the program.</summary>
sealed record LaunchOptions
{
    static readonly Option[] All =
    [
        new("--size", "WxH", "the window's size in pixels (1280x720)", (options, size) => options with { Window = Sized(options.Window, size) }),
        new("--fullscreen", null, "fill the screen; F11 switches at any time", (options, _) =>
            options with { Window = options.Window with { FullScreen = true } }),
        new("--quality", "LEVEL", "Low, Medium or High, in place of the game's own choice", (options, level) =>
            options with { Window = options.Window with { Quality = LevelNamed(level) } }),
        new("--data", "DIR", "where saves and preferences are kept", (options, folder) => options with { Folder = folder }),
        new("--picture", "FILE", "save what the window shows to this PNG every few seconds", (options, file) => options with { Picture = file }),
        new("--seconds", "N", "quit after so many seconds", (options, seconds) => options with { Seconds = Number(seconds) }),
        new("--log", null, "print the whole log, not only the errors", (options, _) => options with { FullLog = true }),
        new("--develop", null, "allow the developers' switches", (options, _) => options with { Develop = true }),
        new("--help", null, "list these options", (options, _) => options with { Help = true }),
    ];

    public WindowSetup Window { get; init; } = new();

    public string Folder { get; init; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "ZarvelYard");

    public string? Picture { get; init; }
    public int? Seconds { get; init; }
    public bool FullLog { get; init; }
    public bool Develop { get; init; }
    public bool Help { get; init; }

    public static string Usage =>
        "Usage: ZarvelYard [options]\n\n" + string.Join('\n', All.Select(option => $"  {$"{option.Name} {option.Value}",-22}{option.Summary}"));

    /// <exception cref="FormatException">Tells the player what is wrong with the command line.</exception>
    public static LaunchOptions Parse(IEnumerable<string> arguments)
    {
        var options = new LaunchOptions();
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out var name))
        {
            var option = Array.Find(All, known => known.Name == name) ?? throw new FormatException($"There is no option {name}.");
            var value = "";
            if (option.Value is not null && !words.TryDequeue(out value))
                throw new FormatException($"Write {name} {option.Value}.");
            options = option.Apply(options, value);
        }

        return options;
    }

    static WindowSetup Sized(WindowSetup window, string size) => size.Split('x') is [var width, var height]
        ? window with { Width = Number(width), Height = Number(height) }
        : throw new FormatException("Write the size as WIDTHxHEIGHT, such as 1920x1080.");

    static string LevelNamed(string level) => Quality.Names.FirstOrDefault(name => name.Equals(level, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"The quality is one of {string.Join(", ", Quality.Names)}.");

    static int Number(string text) =>
        ushort.TryParse(text, out var number) && number > 0 ? number : throw new FormatException($"\"{text}\" is no number from 1 to 65535.");

    /// <param name="Value">What its value is called in the list; none if it takes none.</param>
    sealed record Option(string Name, string? Value, string Summary, Func<LaunchOptions, string, LaunchOptions> Apply);
}
