namespace Zarvel.Engine;

/// <summary>The client: it follows the server into its scene, mirrors its objects and runs its calls.</summary>
sealed class NetworkClient(NetworkSession session, NetworkManager manager) : Peer(session, manager, strict: false)
{
    readonly Dictionary<uint, Template> _templates = [];
    readonly WireReader _state = new();
    OrderedDictionary<uint, SceneObject> _placed = [];
    SceneLoad? _load;
    uint _sceneNumber;
    string? _failure;

    /// <summary>None until the server has answered.</summary>
    public Connection? Connection { get; private set; }

    // The server sends a scene's objects right behind its name. They wait for the load and are read in the frame that builds the
    // scene, before any start callback: as on a host, nothing starts without its first values.
    protected override bool ReadsMessages => _load is null;

    bool IsHost => Connection is { IsLocal: true };

    public void Register(Template template) => _templates[Wire.Hash(template.Name)] = template;

    public void Connect(int port) => Socket = UdpSocket.Connect(this, Manager.Address, port);

    /// <summary>Closes the line; the client stops in its next receive stage.</summary>
    public void Fail(string why)
    {
        _failure ??= why;
        Connection?.Disconnect();
    }

    public void Poll()
    {
        Connection?.Inbox.Compact();
        Socket?.Poll();
        if (Connection is { IsOpen: false } || _failure is not null)
        {
            Manager.ClientDisconnected(_failure ?? "The connection to the server was lost");
        }
        else if (_load is { IsDone: true })
        {
            _load = null;
            EnterScene();
        }
    }

    public bool HandleMessages() => Connection is not null && HandleMessages(Connection, int.MaxValue) > 0;

    public void Flush()
    {
        Connection?.Flush();
        Socket?.Flush();
    }

    public override void Stop()
    {
        foreach (var spawned in Enumerable.Reverse(Session.Objects.Snapshot()))
            spawned.Remove();

        Connection?.Disconnect();
        base.Stop();
    }

    public override void Opened(Connection connection)
    {
        Connection = connection;
        if (Manager.Authenticator is { } authenticator)
            authenticator.Introduce();
        else
            Accept();
    }

    public override void Received(Connection from, Bytes packet) => from.Inbox.AddPacket(packet, int.MaxValue);

    public void Accept()
    {
        if (Connection is not { IsAuthenticated: false })
            return;

        Connection.IsAuthenticated = true;
        Manager.ClientConnected();
    }

    protected override void Handle(Connection from, MessageKind kind, WireReader message)
    {
        if (kind == MessageKind.Clock)
            from.Clock.Read(message);
        else if (kind == MessageKind.Message)
        {
            if (!Manager.ClientHandlers.Handle(from, message))
                Log.Warning("The server sent a message that nobody here takes.");
        }
        else if (!from.IsAuthenticated)
            throw new WireException($"A server must not send {kind} before the client is accepted.");
        else if (kind == MessageKind.Scene)
            ChangeScene(message.ReadPacked(), message.ReadString() ?? "");
        else if (kind == MessageKind.Create)
            Create(message.ReadPacked(), message);
        else if (Session.Objects.Find(message.ReadPacked()) is { } spawned)
            Handle(spawned, kind, message);
    }

    void Handle(NetworkObject spawned, MessageKind kind, WireReader message)
    {
        switch (kind)
        {
            case MessageKind.State:
                foreach (var component in spawned.Components)
                    component.Load(_state.Open(message.ReadSection()), full: true);
                break;
            case MessageKind.Start:
                spawned.StartClient(message.ReadBool());
                break;
            case MessageKind.Authority:
                spawned.SetAuthority(message.ReadBool());
                break;
            case MessageKind.Delta:
                spawned.At(message.ReadByte()).Load(message, full: false);
                break;
            case MessageKind.Despawn:
                spawned.Remove();
                break;
            case MessageKind.Call:
                RunCall(spawned.At(message.ReadByte()), message);
                break;
            default:
                throw new WireException($"A server must not send {kind}.");
        }
    }

    static void RunCall(NetworkComponent component, WireReader message)
    {
        var call = component.Schema.Call(message.ReadByte());
        if (call.IsCommand)
            Log.Error($"{call.Title} called on client.", component.SceneObject);
        else
            call.Run(component, message, sender: null);
    }

    void ChangeScene(uint number, string path)
    {
        _sceneNumber = number;
        if (IsHost || path.Length == 0)
            EnterScene();
        else if (Scenes.IsKnown(path))
            _load = Manager.ClientChangesScene(path);
        else
            throw new WireException($"It plays in '{path}', which this build does not have.");
    }

    void EnterScene()
    {
        if (!IsHost)
            _placed = NetworkObjects.Placed();

        var message = Session.Begin(MessageKind.AddPlayer);
        message.WritePacked(_sceneNumber);
        Connection!.Queue(message);
    }

    void Create(uint id, WireReader message)
    {
        var placed = message.ReadBool();
        var origin = message.ReadUInt();
        var pose = new Pose(PoseState.Checked(message.ReadVector3()), message.Read<Quaternion>());
        if (id == 0 || Session.Objects.Find(id) is not null || !float.IsFinite(pose.Rotation.LengthSquared()))
            throw new WireException($"Object {id} cannot be created.");

        SceneObject? sceneObject = null;
        if (placed)
            _placed.Remove(origin, out sceneObject);
        else if (_templates.TryGetValue(origin, out var template))
            sceneObject = NetworkManager.Create(template, pose);

        if (sceneObject is null)
        {
            Log.Error($"The server's object {id} is missing here: " +
                "it is not in this scene, or its template is not among the spawnable ones.");
            return;
        }

        Session.Objects.Add(sceneObject, new NetworkObject
        {
            Session = Session,
            Client = this,
            NetId = id,
            Components = NetworkObjects.ComponentsOf(sceneObject, placed),
            Origin = origin,
            Placed = placed,
        });
    }
}
