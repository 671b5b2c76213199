namespace Zarvel.Desktop;

/// <summary>What the command line asks of the program.</summary>
sealed record LaunchOptions
{
    const int LongestSide = 8192;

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
        new("--agent", null, "the backend's agent runs the server, which ends with its last player", (options, _) =>
            options with { RunByAgent = true }),
        new(BackfillTicketRequester.BackfillOption, null, "like --server --agent, and it asks the queue for more players", (options, _) =>
            options with { RunByAgent = true, Role = options.Role ?? new Role.Server(options.Listen) }),
        new(BackfillTicketRequester.QueueOption, "NAME", "the queue that it asks", (options, _) => options),
        new("--size", "WxH", "the window's size in pixels (1280x720)", (options, size) =>
            options with { Window = Sized(options.Window, size) }),
        new("--fullscreen", null, "fill the screen; F11 switches at any time", (options, _) =>
            options with { Window = options.Window with { FullScreen = true } }),
        new("--quality", "LEVEL", "Low, Medium or High, in place of the game's own choice", (options, level) =>
            options with { Window = options.Window with { Quality = LevelNamed(level) } }),
        new("--data", "DIR", "where saves and preferences are kept", (options, folder) => options with { Folder = Whole(folder) }),
        new("--picture", "FILE", "save what the window shows to this PNG every few seconds", (options, file) =>
            options with { Picture = PngFile(file) }),
        new("--seconds", "N", "quit after so many seconds", (options, seconds) => options with { Seconds = Number(seconds) }),
        new("--log", null, "print the whole log, not only the errors", (options, _) => options with { FullLog = true }),
        new("--develop", null, "the developer console on F1; a server then obeys it", (options, _) => options with { Develop = true }),
        new("--help", null, "list these options", (options, _) => options with { Help = true }),
    ];

    /// <summary>Without one the game starts as usual, towards the menu.</summary>
    public Role? Role
    {
        get => field switch
        {
            Role.Server server => server with { Listen = Listen, Mode = Mode ?? server.Mode, RunByAgent = RunByAgent },
            Role.Match match => match with { Mode = Mode ?? match.Mode },
            _ => field,
        };
        init;
    }

    public string? Mode { get; init; }

    public bool RunByAgent { get; init; }

    public ServerAddress Listen { get; init; } = ServerAddress.Local;

    public WindowSetup Window { get; init; } = new() { ScalesWithDesktop = true };

    public string Folder { get; init; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "ZarvelYard");

    public string? Picture { get; init; }
    public int? Seconds { get; init; }
    public bool FullLog { get; init; }
    public bool Develop { get; init; }
    public bool Help { get; init; }

    public static string Usage => "Usage: ZarvelYard [options]\n\n" + string.Join('\n', All.Select(option => option.UsageLine));

    /// <exception cref="UsageException">Tells the player what is wrong with the command line.</exception>
    public static LaunchOptions Parse(IEnumerable<string> arguments)
    {
        var options = new LaunchOptions();
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out var name))
        {
            var option = Array.Find(All, known => known.Name == name) ?? throw new UsageException($"There is no option {name}.");
            var value = "";
            if (option.Value is not null && words.TryPeek(out var next) && !IsOption(next))
                value = words.Dequeue();
            else if (option.Value is [not '[', ..])
                throw new UsageException($"Write {name} {option.Value}.");
            options = option.Apply(options, value);
        }

        RefuseContradictions([.. arguments]);
        options.CheckMode();
        return options;
    }

    static bool IsOption(string word) => word.StartsWith("--") || Array.Exists(All, known => known.Name == word);

    void CheckMode()
    {
        if (Mode is null)
            return;
        var arena = Role switch
        {
            Role.Match match => match.Arena,
            Role.Server server => server.Arena,
            _ => throw new UsageException("--mode goes with --match or --server."),
        };
        var fitting = Arena.With(Mode);
        if (arena is not null && !fitting.Contains(arena))
            throw new UsageException($"{arena.Name} has no {Mode}; it is played in {string.Join(", ", fitting.Select(it => it.Name))}.");
    }

    static string ModeNamed(string mode) => ModeParts.Names.FirstOrDefault(name => name.Equals(mode, StringComparison.OrdinalIgnoreCase))
        ?? throw new UsageException($"The mode is one of {string.Join(", ", ModeParts.Names)}.");

    static void RefuseContradictions(string[] words)
    {
        var roles = words.Select(word => word == BackfillTicketRequester.BackfillOption ? "--server" : word)
            .Intersect(["--match", "--join", "--server"]).ToArray();
        if (roles is [var first, var second, ..])
            throw new UsageException($"Choose either {first} or {second}.");

        var forServers = words.Intersect(["--listen", "--agent", BackfillTicketRequester.QueueOption]);
        if (roles is not ["--server"] && forServers.FirstOrDefault() is { } option)
            throw new UsageException($"{option} is for a --server.");
    }

    static WindowSetup Sized(WindowSetup window, string size) => size.Split('x') is [var width, var height]
        ? window with { Width = Number(width, LongestSide), Height = Number(height, LongestSide), ScalesWithDesktop = false }
        : throw new UsageException("Write the size as WIDTHxHEIGHT, such as 1920x1080.");

    static string Whole(string folder) =>
        folder.Trim() == "" ? throw new UsageException("Write a folder after --data.") : Path.GetFullPath(folder);

    static string PngFile(string file) =>
        file.EndsWith(".png", StringComparison.OrdinalIgnoreCase) ? file : throw new UsageException("The picture's name must end in .png.");

    static string LevelNamed(string level) => Quality.Names.FirstOrDefault(name => name.Equals(level, StringComparison.OrdinalIgnoreCase))
        ?? throw new UsageException($"The quality is one of {string.Join(", ", Quality.Names)}.");

    static Arena? ArenaNamed(string name) => name == "" ? null
        : Arena.All.FirstOrDefault(arena => arena.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new UsageException($"The arena is one of {string.Join(", ", Arena.All.Select(arena => arena.Name))}.");

    static ServerAddress Endpoint(string address) => address.Split(':') switch
    {
        [{ Length: > 0 } host] => new(host),
        [{ Length: > 0 } host, var port] => new(host, (ushort)Number(port)),
        _ => throw new UsageException("Write the address as HOST or HOST:PORT, such as 127.0.0.1:7777."),
    };

    static int Number(string text, int most = ushort.MaxValue) => int.TryParse(text, out var number) && number > 0 && number <= most
        ? number
        : throw new UsageException($"\"{text}\" is no number from 1 to {most}.");

    /// <param name="Value">What its value is called in the list; in brackets if it may be left out, none if it takes none.</param>
    sealed record Option(string Name, string? Value, string Summary, Func<LaunchOptions, string, LaunchOptions> Apply)
    {
        public string UsageLine => $"  {$"{Name} {Value}",-26}{Summary}";
    }
}
