using System.Diagnostics;

namespace Zarvel.Desktop;

/// <summary>Starts the game as the command line asks.</summary>
static class Program
{
    const int WrongUsage = 2;
    const double SecondsBetweenPictures = 3;

    static int Main(string[] arguments)
    {
        LaunchOptions options;
        try
        {
            options = LaunchOptions.Parse(arguments);
        }
        catch (FormatException mistake)
        {
            Console.Error.WriteLine($"{mistake.Message} --help lists the options.");
            return WrongUsage;
        }

        if (options.Help)
        {
            Console.WriteLine(LaunchOptions.Usage);
            return 0;
        }

        if (ObstacleToWriting(options) is { } obstacle)
        {
            Console.Error.WriteLine(obstacle);
            return WrongUsage;
        }

        if (options.Role is Role.Server server)
            return ServerLoop.Run(Setup(options, arguments), server, options.Seconds);

        Play(options, arguments);
        return 0;
    }

    static string? ObstacleToWriting(LaunchOptions options)
    {
        if (!Files.CanWriteIn(options.Folder))
            return $"Nothing can be saved in {options.Folder}. Make it a folder that you may write to, or pick another with --data.";

        return options.Picture is { } file && !Files.CanWriteIn(Path.GetDirectoryName(file)!)
            ? $"The picture cannot be saved as {file}. Pick another place with --picture."
            : null;
    }

    static void Play(LaunchOptions options, string[] arguments)
    {
        var sinceStart = Stopwatch.StartNew();
        GameSetup.ReadAhead();
        using var app = new App(Setup(options, arguments) with { HasWindow = true });
        using var window = new GameWindow(app, options.Window) { SinceStart = sinceStart };
        using var loudspeaker = new Loudspeaker(app);
        GameSetup.Begin(app, options.Role);

        var nextPicture = SecondsBetweenPictures;
        while (app.Running && !(Time.RealNow >= options.Seconds))
        {
            var pictureIsDue = options.Picture is not null && Time.RealNow >= nextPicture;
            window.Advance(pictureIsDue ? options.Picture : null);
            if (pictureIsDue)
                nextPicture += SecondsBetweenPictures;
        }
    }

    static AppSetup Setup(LaunchOptions options, string[] arguments) => new()
    {
        Folder = options.Folder,
        DevelopmentBuild = options.Develop,
        CommandLine = arguments,
        FullLog = options.FullLog,
        LogOutput = entry => Print(entry, options.FullLog),
    };

    static void Print(LogEntry entry, bool everything)
    {
        if (everything || entry.IsError)
            Console.Error.WriteLine(entry);
    }
}
