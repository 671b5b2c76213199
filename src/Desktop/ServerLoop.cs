using System.Diagnostics;

namespace Zarvel.Desktop;

/// <summary>Steps a dedicated server by the wall clock, until its time is up or it is told to end.</summary>
static class ServerLoop
{
    // After a longer stall the lost time is given up rather than raced through.
    const double MostSecondsBehind = 0.1;

    /// <summary>Returns the program's exit status.</summary>
    public static int Run(AppSetup setup, Role.Server role, int? seconds)
    {
        using var app = new App(setup with { DedicatedServer = true });
        using var signals = new QuitSignals(app, Role.Server.ShutDown);
        GameSetup.Begin(app, role);

        if (app.Context.Get<DedicatedServerNetworkManager>().ListeningPort is null)
        {
            Console.Error.WriteLine($"Cannot listen on {role.Listen}. Choose another address or port with --listen.");
            return 1;
        }

        Console.WriteLine($"Listening on {role.Listen}. Players come in with --join {role.Listen}; Ctrl+C ends the server.");
        var clock = Stopwatch.StartNew();
        for (double due = 0; app.Running && !(Time.RealNow >= seconds);)
        {
            app.Step(1 / app.Rate);
            due = Math.Max(due + 1 / app.Rate, clock.Elapsed.TotalSeconds - MostSecondsBehind);
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(due - clock.Elapsed.TotalSeconds, 0)));
        }

        return 0;
    }
}
