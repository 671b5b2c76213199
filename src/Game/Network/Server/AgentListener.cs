/*
 * Connects the hosting agent's events with the game server for as long as this component lives.
 * OnStarted subscribes to both sides and shortly afterwards declares the server ready. Players who
 * come or go change a local list, which is sent to the agent whole each time. Maintenance and
 * shutdown notices go out to the clients as messages, and a shutdown then quits the application
 * after a delay. The server's Instance must exist from OnStarted through OnDestroyed.
 */
namespace Zarvel.Game.Network;

/// <summary>Binds a dedicated server to the backend's agent: it reports who plays, and passes the agent's notices on to them.</summary>
public sealed class AgentListener : Component
{
    const float SecondsUntilReady = 0.5f;

    readonly List<ConnectedPlayer> _connectedPlayers = [];

    public bool Debugging { get; init; } = true;

    static IServerAgent Agent => OutsideServices.Current.Agent;

    static DedicatedServerNetworkManager Server => DedicatedServerNetworkManager.Instance!;

    protected override void OnStarted()
    {
        Agent.Start();
        Agent.IsDebugging = Debugging;
        Agent.Maintenance += OnMaintenance;
        Agent.Shutdown += OnShutdown;
        Agent.ServerActive += OnServerActive;
        Agent.Error += OnAgentError;
        Server.OnPlayerAdded += OnPlayerAdded;
        Server.OnPlayerRemoved += OnPlayerRemoved;
        // Started last, so that the handlers are in place before the agent is told that players
        // may come.
        Run(ReadyForPlayers());
    }

    protected override void OnDestroyed()
    {
        Agent.Maintenance -= OnMaintenance;
        Agent.Shutdown -= OnShutdown;
        Agent.ServerActive -= OnServerActive;
        Agent.Error -= OnAgentError;
        Server.OnPlayerAdded -= OnPlayerAdded;
        Server.OnPlayerRemoved -= OnPlayerRemoved;
    }

    public void OnPlayerAdded(string playerId)
    {
        _connectedPlayers.Add(new(playerId));
        // Sends a new collection, so later changes to the list do not reach into what the agent
        // was given.
        Agent.UpdateConnectedPlayers([.. _connectedPlayers]);
    }

    public void OnPlayerRemoved(string playerId)
    {
        // Ids are compared without regard to case, and one entry is removed for each call. An
        // unknown id leaves the list as it is, yet the list is still sent.
        if (_connectedPlayers.Find(player => player.PlayerId.Equals(playerId, StringComparison.OrdinalIgnoreCase)) is { } gone)
            _connectedPlayers.Remove(gone);
        Agent.UpdateConnectedPlayers([.. _connectedPlayers]);
    }

    public void OnShutdown()
    {
        Log.Info("Server is shutting down");
        // Sent before the countdown starts, so that the message has ShutdownSeconds to reach the
        // clients before the process quits.
        Server.SendToAll(new ShutdownMessage());
        Run(Shutdown());
    }

    static void OnServerActive() => Log.Info("Server Started From Agent Activation");

    static void OnAgentError(string text) => Log.Error(text);

    static void OnMaintenance(DateTime? time)
    {
        // An unknown time is null: the log says so in words, and the message passes the null on.
        Log.Info($"Maintenance scheduled for: {time?.ToLongDateString() ?? "a time not yet known"}");
        Server.SendToAll(new MaintenanceMessage(time));
    }

    static IEnumerator<Wait> ReadyForPlayers()
    {
        yield return Wait.Seconds(SecondsUntilReady);
        Agent.ReadyForPlayers();
    }

    static IEnumerator<Wait> Shutdown()
    {
        yield return Wait.Seconds(DedicatedServerNetworkManager.ShutdownSeconds);
        App.Current.Quit();
    }
}
