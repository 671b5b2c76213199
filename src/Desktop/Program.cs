using System.Diagnostics;

namespace Zarvel.Desktop;

/// <summary>Starts the game as the command line asks.</summary>
static class Program
{
    const int WrongUsage = 2;
    const int WrongData = 4;
    const int Crash = 5;
    const double SecondsBetweenPictures = 3;

    static int Main(string[] arguments)
    {
        PatientOutput.Begin();
        var status = TryRun(arguments);

        // A backend's agent may start its server in a console that nobody sees.
        if (status != 0 && !arguments.Intersect(["--agent", BackfillTicketRequester.BackfillOption]).Any())
            Terminal.WaitForReader();
        return status;
    }

    static int TryRun(string[] arguments)
    {
        try
        {
            return Run(LaunchOptions.Parse(arguments), arguments);
        }
        catch (UsageException mistake)
        {
            return Refuse($"{mistake.Message} --help lists the options.", WrongUsage);
        }
        catch (Exception error) when (error.GetBaseException() is DataException or InvalidDataException)
        {
            return Refuse(error.GetBaseException().Message, WrongData);
        }
        catch (Exception error) when (OperatingSystem.IsWindows())
        {
            // The runtime would end the program here, and with it the console that a double click opened.
            return Refuse($"{error}\nZarvel Yard has crashed: {error.GetBaseException().Message}", Crash);
        }
    }

    static int Run(LaunchOptions options, string[] arguments)
    {
        if (options.Help)
        {
            Console.WriteLine(LaunchOptions.Usage);
            return 0;
        }

        var terminal = new Terminal(options.FullLog);
        var setup = new AppSetup
        {
            Folder = options.Folder,
            DevelopmentBuild = options.Develop,
            CommandLine = arguments,
            FullLog = options.FullLog,
            LogOutput = terminal.Print,
        };
        var status = options.Role is Role.Server server ? ServerLoop.Run(setup, server, options.Seconds) : Play(setup, options);
        return terminal.ToldOfWrongData ? WrongData : status;
    }

    static int Refuse(string why, int status)
    {
        Console.Error.WriteLine(why);
        return status;
    }

    static string? ObstacleToWriting(LaunchOptions options)
    {
        if (!Files.CanWriteIn(options.Folder))
            return $"Nothing can be saved in {options.Folder}. Make room on its disk, allow writing to it, or pick another with --data.";

        return options.Picture is { } file && !Files.CanWriteIn(Path.GetDirectoryName(file)!)
            ? $"The picture cannot be saved as {file}. Pick another place with --picture."
            : null;
    }

    static int Play(AppSetup setup, LaunchOptions options)
    {
        if (ObstacleToWriting(options) is { } obstacle)
            return Refuse(obstacle, WrongUsage);

        using var folder = DataFolder.TryLock(options.Folder);
        if (folder is null)
            return Refuse($"Zarvel Yard already runs with {options.Folder}. Quit it first, or give this copy another folder with --data.", WrongUsage);

        if (Files.HeldSaveIn(options.Folder) is { } held)
            return Refuse($"Another program, such as a backup, holds {held}. Without it your career would begin anew: wait, and start again.", WrongUsage);

        var sinceStart = Stopwatch.StartNew();
        GameSetup.ReadAhead();
        using var app = new App(setup with { HasWindow = true });
        using var signals = new QuitSignals(app, app.Quit);
        using var window = new GameWindow(app, options.Window) { SinceStart = sinceStart };
        using var loudspeaker = new Loudspeaker(app);
        GameSetup.Begin(app, options.Role);

        var codeAhead = new CodeAhead();
        var nextPicture = SecondsBetweenPictures;
        while (app.Running && !(Time.RealNow >= options.Seconds))
        {
            var pictureIsDue = options.Picture is not null && Time.RealNow >= nextPicture;
            window.Advance(pictureIsDue ? options.Picture : null);
            if (pictureIsDue)
                nextPicture += SecondsBetweenPictures;
            if (Camera.Main is not null)
                codeAhead.Begin();
        }

        return 0;
    }
}
