namespace Zarvel.Engine;

/// <summary>The server's connections: it lets them in, hands them the scene, runs their commands and sees them out.</summary>
sealed class NetworkServer : Peer
{
    const float SecondsToAuthenticate = 5;

    // Those who have not said who they are take no place. Anybody can send such a knock, so the oldest makes way for the next.
    const int MaxWaitingConnections = 64;

    const int MaxMessagesPerPacket = 200;
    const int MaxWaitingBytes = 256 * 1024;

    // Several times what a player sends. The rest waits, so a flood costs the others little and ends at the limit above.
    const int MaxMessagesPerFrame = 32;

    readonly List<Connection> _connections = [];
    SceneLoad? _load;
    string _scene = "";
    uint _sceneNumber;
    bool _sceneOpen;

    public NetworkServer(NetworkSession session, NetworkManager manager) : base(session, manager, strict: true) =>
        World = new ServerWorld(this, _connections);

    public ServerWorld World { get; }
    public IReadOnlyList<Connection> Connections => _connections;
    public int? ListeningPort => Socket?.Port;

    protected override bool ReadsMessages => _sceneOpen;

    bool IsFull => _connections.Count(connection => connection is { IsOpen: true, IsAuthenticated: true }) >= Manager.MaxConnections;

    public void Listen(int port) => Socket = UdpSocket.Listen(this, Manager.Address, port);

    /// <summary>Takes everybody to another scene; with an empty path the game plays in the scene that is there.</summary>
    public SceneLoad? ChangeScene(string path)
    {
        World.Clear();
        foreach (var connection in _connections)
            (connection.InWorld, connection.AskedForPlayer, connection.Player) = (false, false, null);

        _scene = path;
        _sceneNumber++;
        _sceneOpen = false;
        _load = path.Length == 0 ? null : Scenes.Load(path);
        if (_load is null)
            World.SpawnPlaced();
        return _load;
    }

    public void Poll()
    {
        foreach (var connection in _connections)
        {
            connection.Inbox.Compact();
            connection.MessagesThisFrame = 0;
        }

        Socket?.Poll();
        AdvanceScene();
        for (var i = _connections.Count - 1; i >= 0 && Active; i--)
            Watch(_connections[i]);
    }

    public bool HandleMessages()
    {
        var handled = false;
        for (var i = 0; i < _connections.Count; i++)
        {
            var connection = _connections[i];
            var count = HandleMessages(connection, connection.IsLocal ? int.MaxValue : MaxMessagesPerFrame - connection.MessagesThisFrame);
            connection.MessagesThisFrame += count;
            handled |= count > 0;
        }

        return handled;
    }

    public void Flush()
    {
        foreach (var connection in _connections)
            connection.Flush();
        Socket?.Flush();
    }

    public override void Stop()
    {
        World.Clear();
        base.Stop();
        foreach (var connection in _connections)
            connection.Disconnect();
    }

    public override void Opened(Connection connection)
    {
        var waiting = _connections.FindAll(other => other is { IsOpen: true, IsAuthenticated: false, IsLocal: false });
        if (waiting.Count >= MaxWaitingConnections)
            waiting[0].Disconnect();

        _connections.Add(connection);
        if (Manager.Authenticator is { } authenticator)
            authenticator.Greet(connection);
        else
            Accept(connection);
    }

    public override void Received(Connection from, Bytes packet)
    {
        if (from.Inbox.Size + packet.Span.Length > MaxWaitingBytes)
            throw new WireException("It sends more than any game does.");
        from.Inbox.AddPacket(packet, MaxMessagesPerPacket);
    }

    public void Accept(Connection connection)
    {
        if (connection.IsAuthenticated)
            return;

        // Not asked before he has said who he is: whoever has crashed out of a full match still has his place there.
        if (IsFull && !connection.IsLocal)
        {
            connection.TurnAway(UdpSocket.Refusal.Full);
            return;
        }

        connection.IsAuthenticated = true;
        Manager.ServerConnected(connection);
        if (_sceneOpen)
            SendScene(connection);
    }

    protected override void Handle(Connection from, MessageKind kind, WireReader message)
    {
        switch (kind)
        {
            case MessageKind.Clock:
                from.Clock.Read(message);
                break;
            case MessageKind.Message:
                if (!Manager.ServerHandlers.Handle(from, message))
                    throw new WireException("It sent a message that the server does not take from it.");
                break;
            case MessageKind.AddPlayer when from.IsAuthenticated:
                AddPlayer(from, message.ReadPacked());
                break;
            case MessageKind.Call when from.IsAuthenticated:
                RunCommand(from, message);
                break;
            default:
                throw new WireException($"A client must not send {kind} now.");
        }
    }

    // The scene's own objects get a frame to start before the first player comes in.
    void AdvanceScene()
    {
        if (_sceneOpen || _load is { IsDone: false })
            return;

        if (_load is not null)
        {
            _load = null;
            World.SpawnPlaced();
            return;
        }

        _sceneOpen = true;
        foreach (var connection in _connections)
        {
            if (connection.IsAuthenticated)
                SendScene(connection);
        }

        if (Session.Client is { Connection: null } hostsClient)
        {
            var (atServer, atClient) = Connection.LocalPair(Session);
            Opened(atServer);
            hostsClient.Opened(atClient);
        }
    }

    void Watch(Connection connection)
    {
        if (_sceneOpen && connection is { IsAuthenticated: false, IsLocal: false, IsOpen: true })
        {
            connection.SecondsUnauthenticated += Time.RealDelta;
            if (connection.SecondsUnauthenticated > SecondsToAuthenticate)
                connection.Refuse(new WireException("It did not authenticate in time."));
        }

        if (connection.IsOpen)
            return;

        _connections.Remove(connection);
        if (connection.IsAuthenticated)
            Manager.ServerDisconnected(connection);
        World.DespawnKeptBy(connection);
    }

    void SendScene(Connection connection)
    {
        var message = Session.Begin(MessageKind.Scene);
        message.WritePacked(_sceneNumber);
        message.WriteString(_scene);
        connection.Queue(message);
        World.Introduce(connection);
    }

    void AddPlayer(Connection connection, uint sceneNumber)
    {
        if (sceneNumber < _sceneNumber)
            return;
        if (connection.AskedForPlayer || sceneNumber > _sceneNumber)
            throw new WireException("It asked for a player object that it cannot have.");

        connection.AskedForPlayer = true;
        if (Manager.PlayerTemplate is { } template)
            connection.Player = NetworkManager.Spawn(template, owner: connection);
    }

    void RunCommand(Connection from, WireReader message)
    {
        if (Session.Objects.Find(message.ReadPacked()) is not { Spawned: true } target)
            return;

        var component = target.At(message.ReadByte());
        var call = component.Schema.Call(message.ReadByte());
        if (call.Mark is not CommandAttribute command)
            throw new WireException($"{call.Title} called on server.");

        // Ownership may have moved while the command was under way, so this is no offence.
        if (!command.AnyClient && target.Owner != from)
        {
            Log.Warning($"{call.Title} was refused: {from} does not own {target.SceneObject.Name}.", target.SceneObject);
            return;
        }

        var errorsBefore = App.Current.Log.ErrorCount;
        try
        {
            call.Run(component, message, from);
        }
        catch (Exception error) when (error is not WireException)
        {
            Log.Exception(error);
        }

        if (App.Current.Log.ErrorCount > errorsBefore && !from.IsLocal && ++from.FaultyCommands > Manager.MaxFaultyCommands)
            throw new WireException("Its commands keep ending in errors.");
    }
}
