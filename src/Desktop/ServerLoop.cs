using System.Diagnostics;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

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

        Console.WriteLine($"Listening on {role.Listen}. {WayIn(role.Listen)} Ctrl+C ends the server.");
        var clock = Stopwatch.StartNew();
        for (double due = 0; app.Running && !(Time.RealNow >= seconds);)
        {
            app.Step(1 / app.Rate);
            due = Math.Max(due + 1 / app.Rate, clock.Elapsed.TotalSeconds - MostSecondsBehind);
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(due - clock.Elapsed.TotalSeconds, 0)));
        }

        return 0;
    }

    static string WayIn(ServerAddress listen)
    {
        var everywhere = IPAddress.Any.ToString();
        if (listen.Host != everywhere && Array.Exists(Dns.GetHostAddresses(listen.Host), IPAddress.IsLoopback))
            return $"Only this machine can join, with --join {listen}; --listen {everywhere} lets others in.";

        string[] hosts = listen.Host == everywhere ? [.. OwnAddresses()] : [listen.Host];
        return hosts is []
            ? $"This machine is in no network, so only it can join, with --join {listen with { Host = IPAddress.Loopback.ToString() }}."
            : $"Players come in with {string.Join(" or ", hosts.Select(host => $"--join {listen with { Host = host }}"))}.";
    }

    /// <summary>Other machines may know this one by any of them, depending on the network between.</summary>
    static IEnumerable<string> OwnAddresses() =>
        from card in NetworkInterface.GetAllNetworkInterfaces()
        where card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback
        from own in card.GetIPProperties().UnicastAddresses
        where own.Address.AddressFamily == AddressFamily.InterNetwork
        select own.Address.ToString();
}
