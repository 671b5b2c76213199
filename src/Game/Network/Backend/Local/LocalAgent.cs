namespace Zarvel.Game.Network;

/// <summary>Stands in for the agent: a server that is ready gets its match, and the agent's orders are given by hand.</summary>
public sealed class LocalAgent(LocalMatch match) : LocalService<LocalAgent.Calls>, IServerAgent
{
    [Flags]
    public enum Calls { None = 0, Start = 1, ReadyForPlayers = 2, UpdateConnectedPlayers = 4 }

    public event Action<DateTime?>? Maintenance;
    public event Action? Shutdown;
    public event Action? ServerActive;
    public event Action<string>? Error;

    public bool IsDebugging { get; set; }
    public string SessionId => LocalMatch.Id;
    public string SessionCookie => "local-lobby";

    /// <summary>As the server has last reported them.</summary>
    public IReadOnlyList<ConnectedPlayer> Players { get; private set; } = [];

    public void Start() => Answer(Calls.Start, Report, () => Players = []);

    public void ReadyForPlayers() => Answer(Calls.ReadyForPlayers, Report, () => ServerActive?.Invoke());

    public void UpdateConnectedPlayers(IReadOnlyList<ConnectedPlayer> players) => Answer(Calls.UpdateConnectedPlayers, Report, () =>
    {
        foreach (var gone in Players.Except(players))
            match.Release(gone.PlayerId);
        Players = players;
    });

    public void AnnounceMaintenance(DateTime? utc) => Maintenance?.Invoke(utc);

    public void OrderShutdown() => Shutdown?.Invoke();

    void Report(BackendError error) => Error?.Invoke(error.Message);
}
