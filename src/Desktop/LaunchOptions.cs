namespace Zarvel.Desktop;

/// <summary>What the command line asks of the program.</summary>
sealed record LaunchOptions
{
    static readonly Option[] All =
    [
        new("--match", "[ARENA]", "go straight into a match against bots", (options, arena) =>
            options with { Role = new Role.Match(ArenaNamed(arena)) }),
        new("--join", "ADDRESS[:PORT]", "join a server", (options, address) => options with { Role = new Role.Join(Endpoint(address)) }),
        new("--server", "[ARENA]", "serve matches for others, without a window", (options, arena) =>
            options with { Role = new Role.Server(options.Listen, ArenaNamed(arena)) }),
        new("--mode", "MODE", $"what --match or --server plays: {string.Join(", ", ModeParts.Names)}", (options, mode) =>
            options with { Mode = ModeNamed(mode) }),
        new("--listen", "ADDRESS[:PORT]", $"where the server listens ({ServerAddress.Local}); 0.0.0.0 lets other machines in",
            (options, address) => options with { Listen = Endpoint(address) }),
        new("--size", "WxH", "the window's size in pixels (1280x720)", (options, size) =>
            options with { Window = Sized(options.Window, size) }),
        new("--fullscreen", null, "fill the screen; F11 switches at any time", (options, _) =>
            options with { Window = options.Window with { FullScreen = true } }),
        new("--quality", "LEVEL", "Low, Medium or High, in place of the game's own choice", (options, level) =>
            options with { Window = options.Window with { Quality = LevelNamed(level) } }),
        new("--data", "DIR", "where saves and preferences are kept", (options, folder) => options with { Folder = folder }),
        new("--picture", "FILE", "save what the window shows to this PNG every few seconds", (options, file) =>
            options with { Picture = PngFile(file) }),
        new("--seconds", "N", "quit after so many seconds", (options, seconds) => options with { Seconds = Number(seconds) }),
        new("--log", null, "print the whole log, not only the errors", (options, _) => options with { FullLog = true }),
        new("--develop", null, "allow the developers' switches", (options, _) => options with { Develop = true }),
        new("--help", null, "list these options", (options, _) => options with { Help = true }),
    ];

    /// <summary>Without one the game starts as usual, towards the menu.</summary>
    public Role? Role
    {
        get => field switch
        {
            Role.Server server => server with { Listen = Listen, Mode = Mode ?? server.Mode },
            Role.Match match => match with { Mode = Mode ?? match.Mode },
            _ => field,
        };
        init;
    }

    public string? Mode { get; init; }

    public ServerAddress Listen { get; init; } = ServerAddress.Local;

    public WindowSetup Window { get; init; } = new();

    public string Folder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "ZarvelYard");

    public string? Picture { get; init; }
    public int? Seconds { get; init; }
    public bool FullLog { get; init; }
    public bool Develop { get; init; }
    public bool Help { get; init; }

    public static string Usage => "Usage: ZarvelYard [options]\n\n" + string.Join('\n', All.Select(option => option.UsageLine));

    /// <exception cref="FormatException">Tells the player what is wrong with the command line.</exception>
    public static LaunchOptions Parse(IEnumerable<string> arguments)
    {
        var options = new LaunchOptions();
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out var name))
        {
            var option = Array.Find(All, known => known.Name == name) ?? throw new FormatException($"There is no option {name}.");
            var value = "";
            if (option.Value is not null && words.TryPeek(out var next) && !next.StartsWith("--"))
                value = words.Dequeue();
            else if (option.Value is [not '[', ..])
                throw new FormatException($"Write {name} {option.Value}.");
            options = option.Apply(options, value);
        }

        options.CheckMode();
        return options;
    }

    void CheckMode()
    {
        if (Mode is null)
            return;
        var arena = Role switch
        {
            Role.Match match => match.Arena,
            Role.Server server => server.Arena,
            _ => throw new FormatException("--mode goes with --match or --server."),
        };
        var fitting = Arena.With(Mode);
        if (arena is not null && !fitting.Contains(arena))
            throw new FormatException($"{arena.Name} has no {Mode}; it is played in {string.Join(", ", fitting.Select(it => it.Name))}.");
    }

    static string ModeNamed(string mode) => ModeParts.Names.FirstOrDefault(name => name.Equals(mode, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"The mode is one of {string.Join(", ", ModeParts.Names)}.");

    static WindowSetup Sized(WindowSetup window, string size) => size.Split('x') is [var width, var height]
        ? window with { Width = Number(width), Height = Number(height) }
        : throw new FormatException("Write the size as WIDTHxHEIGHT, such as 1920x1080.");

    static string PngFile(string file) =>
        file.EndsWith(".png", StringComparison.OrdinalIgnoreCase) ? file : throw new FormatException("The picture's name must end in .png.");

    static string LevelNamed(string level) => Quality.Names.FirstOrDefault(name => name.Equals(level, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"The quality is one of {string.Join(", ", Quality.Names)}.");

    static Arena? ArenaNamed(string name) => name == "" ? null
        : Arena.All.FirstOrDefault(arena => arena.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"The arena is one of {string.Join(", ", Arena.All.Select(arena => arena.Name))}.");

    static ServerAddress Endpoint(string address) => address.Split(':') switch
    {
        [{ Length: > 0 } host] => new(host),
        [{ Length: > 0 } host, var port] => new(host, (ushort)Number(port)),
        _ => throw new FormatException("Write the address as HOST or HOST:PORT, such as 127.0.0.1:7777."),
    };

    static int Number(string text) => ushort.TryParse(text, out var number) && number > 0
        ? number
        : throw new FormatException($"\"{text}\" is no number from 1 to 65535.");

    /// <param name="Value">What its value is called in the list; in brackets if it may be left out, none if it takes none.</param>
    sealed record Option(string Name, string? Value, string Summary, Func<LaunchOptions, string, LaunchOptions> Apply)
    {
        public string UsageLine => $"  {$"{Name} {Value}",-26}{Summary}";
    }
}
