namespace Zarvel.Game.Network;

/// <summary>The network manager of a server without a player: it keeps a record of each client, and tells who comes and goes.</summary>
public sealed class DedicatedServerNetworkManager : GameNetworkManager
{
    /// <summary>The time that clients get to hear of a shutdown.</summary>
    public const float ShutdownSeconds = 5;

    readonly List<DedicatedServerConnection> _connections = [];
    int _lastConnectionId;

    /// <summary>With the backend's id of the player.</summary>
    public event Action<string>? OnPlayerAdded;

    public event Action<string>? OnPlayerRemoved;

    /// <summary>None in a player's game.</summary>
    public static DedicatedServerNetworkManager? Instance => App.Current.One<Running>().Manager;

    public new IReadOnlyList<DedicatedServerConnection> Connections => _connections;

    public int Port
    {
        get => SceneObject.Need<UdpTransport>().Port;
        set => SetPort((ushort)value);
    }

    /// <summary>The agent starts a server for each match; one that a person has started goes on serving.</summary>
    public bool QuitsWhenEmpty { get; set; }

    protected override void OnCreated()
    {
        App.Current.One<Running>().Manager = this;
        OnServerMessage<ReceiveAuthenticateMessage>((connection, _) => Identify(connection));
    }

    protected override void OnServerConnect(Connection connection)
    {
        if (RecordOf(connection) is null)
        {
            var lobby = OutsideServices.Current.Agent.SessionCookie;
            _connections.Add(new() { Connection = connection, ConnectionId = ++_lastConnectionId, LobbyId = lobby });
        }

        Identify(connection);
    }

    protected override void OnServerDisconnect(Connection connection)
    {
        if (RecordOf(connection) is not { } record)
            return;

        if (!string.IsNullOrEmpty(record.PlayFabId))
            OnPlayerRemoved?.Invoke(record.PlayFabId);
        _connections.Remove(record);
        if (_connections.Count == 0 && QuitsWhenEmpty)
        {
            Log.Info("The last client has left; the server quits.");
            App.Current.Quit();
        }
    }

    public void SendToAll<T>(T message) => _connections.ForEach(record => record.Connection.Send(message));

    /// <summary>Tells the clients that the server shuts down, and quits as soon as they have left or have had their time.</summary>
    public void Close()
    {
        SendToAll(new ShutdownMessage());
        QuitsWhenEmpty = true;
        this.RunAfter(_connections.Count == 0 ? 0 : ShutdownSeconds, App.Current.Quit, realtime: true);
    }

    /// <summary>By the user that was accepted: a client who could name any id might take another player off the agent's list.</summary>
    void Identify(Connection connection)
    {
        if (RecordOf(connection) is not { IsAuthenticated: false } record || connection.AuthenticationData is not User { Id: { } id })
            return;

        (record.PlayFabId, record.IsAuthenticated) = (id, true);
        OnPlayerAdded?.Invoke(id);
    }

    DedicatedServerConnection? RecordOf(Connection connection) => _connections.Find(record => record.Connection == connection);

    sealed class Running
    {
        public DedicatedServerNetworkManager? Manager { get; set; }
    }
}
