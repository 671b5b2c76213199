namespace Zarvel.Testing;

/// <summary>A dedicated server as the backend starts one, in front of the stand-ins for agent and backend.</summary>
public sealed class AgentServer : TestGame
{
    static readonly string[] WithBackfill = [BackfillTicketRequester.BackfillOption, BackfillTicketRequester.QueueOption, "4vs4"];

    public AgentServer(int seats = 8, string[]? commandLine = null, Func<AppSetup, AppSetup>? change = null)
        : base(change: setup => (change?.Invoke(setup) ?? setup) with { DedicatedServer = true, CommandLine = commandLine ?? WithBackfill })
    {
        Match = new LocalMatch { Seats = seats };
        OutsideServices.Current.Agent = Agent = new LocalAgent(Match);
        OutsideServices.Current.ServerBackend = Backend = new LocalServerBackend(Match);
        new Role.Server(ServerAddress.Local, RunByAgent: true).Begin();
        Match.Server = LocalMatch.At(RemoteMatch.PortOf(this));
    }

    public LocalMatch Match { get; }
    public LocalAgent Agent { get; }
    public LocalServerBackend Backend { get; }

    public bool TicketIsOpen => Match.BackfillStatus == LocalMatch.Waiting;

    public void EndMatch() => Do(() => Get<GameModeBase>().DebugWin(1));
}
