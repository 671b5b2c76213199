namespace Zarvel.Game.Network;

/// <summary>The backend's program that starts, watches and ends a dedicated server. Its notices come on the main thread.</summary>
public interface IServerAgent
{
    /// <summary>With the time in UTC, if that is known.</summary>
    event Action<DateTime?>? Maintenance;

    event Action? Shutdown;

    /// <summary>The server has been given a match.</summary>
    event Action? ServerActive;

    /// <summary>The agent could not be reached.</summary>
    event Action<string>? Error;

    bool IsDebugging { get; set; }

    /// <summary>The backend's id of the server's match.</summary>
    string SessionId { get; }

    string SessionCookie { get; }

    void Start();

    void ReadyForPlayers();

    /// <summary>Always the whole list.</summary>
    void UpdateConnectedPlayers(IReadOnlyList<ConnectedPlayer> players);
}

/// <summary>One who plays on the server, by the backend's id.</summary>
public sealed record ConnectedPlayer(string PlayerId);
