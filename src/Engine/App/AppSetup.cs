namespace Zarvel.Engine;

/// <summary>What an <see cref="App"/> is told about the world around it.</summary>
public sealed record AppSetup
{
    /// <summary>Where saves and preferences are kept. It is made when first written to.</summary>
    public required string Folder { get; init; }

    public int Seed { get; init; } = Random.Shared.Next();

    /// <summary>False when nobody looks or listens: pictures and sounds need not be made.</summary>
    public bool HasWindow { get; init; }

    /// <summary>Serves matches with nobody at it: no interface, no profile, and the folder is neither read nor written.</summary>
    public bool DedicatedServer { get; init; }

    /// <summary>Allows the developers' switches and cheats.</summary>
    public bool DevelopmentBuild { get; init; }

    /// <summary>Servers listen on any free port instead of their own, so that apps running side by side never meet.</summary>
    public bool FreePorts { get; init; }

    /// <summary>Lost packets are sent again in every frame, not by the wall clock, which an app that is stepped by hand outruns.</summary>
    public bool ResendsEveryFrame { get; init; }

    public IReadOnlyList<string> CommandLine { get; init; } = [];

    /// <summary>False when only warnings and errors are read: the other lines are then not even put together.</summary>
    public bool FullLog { get; init; } = true;

    /// <summary>Gets each line of the log as it is written.</summary>
    public Action<LogEntry>? LogOutput { get; init; }
}
