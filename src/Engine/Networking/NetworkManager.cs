namespace Zarvel.Engine;

/// <summary>Hosts, serves or joins a game, takes it from scene to scene and leaves it. An app has one, kept across scene loads.</summary>
public partial class NetworkManager : Component
{
    /// <summary>Where a client connects to, and where a server listens.</summary>
    public string Address { get; set; } = "127.0.0.1";

    /// <summary>
    /// Loaded when a server starts; clients load the scene that their server names. Empty plays in the scene that is there.
    /// </summary>
    public string OnlineScene { get; set; } = "";

    /// <summary>Loaded when the game stops or the connection is lost, unless it is empty.</summary>
    public string OfflineScene { get; set; } = "";

    public int MaxConnections { get; init; } = 8;

    /// <summary>A client whose commands end in an error more often is dropped, or he could fill the server's log at will.</summary>
    public int MaxFaultyCommands { get; set; } = 10;

    /// <summary>What the server spawns for each client that has loaded the scene.</summary>
    public virtual Template? PlayerTemplate { get; set; }

    /// <summary>All else that the server may spawn. Templates are told apart by name.</summary>
    public List<Template> SpawnableTemplates { get; init; } = [];

    /// <summary>A number for the game's data: a server turns away who has another.</summary>
    public uint SharedData { get; set; }

    /// <summary>The latest scene load that the network began.</summary>
    public SceneLoad? Loading { get; private set; }

    /// <summary>Why the latest client ended, in words for the player; none if it runs or was stopped on purpose.</summary>
    public string? Failure { get; private set; }

    /// <summary>None unless a server of this process has an open socket.</summary>
    public int? ListeningPort => Session.Server?.ListeningPort;

    internal NetworkAuthenticator? Authenticator => Get<NetworkAuthenticator>();
    internal MessageHandlers ServerHandlers { get; } = new();
    internal MessageHandlers ClientHandlers { get; } = new();
    internal uint Fingerprint => NetworkSchemas.Fingerprint(GetType().Assembly, SpawnableTemplates, SharedData);

    static NetworkSession Session => NetworkSession.Current;

    /// <summary>Server and client in one process. Without a <see cref="UdpTransport"/> or a free port, nobody else can join.</summary>
    public void StartHost() => Start(server: true, client: true);

    public void StartServer() => Start(server: true, client: false);

    public void StartClient() => Start(server: false, client: true);

    /// <summary>Ends whatever runs: stop hooks run, spawned objects are destroyed, and the offline scene is loaded.</summary>
    public void Stop()
    {
        if (Shut() && OfflineScene.Length > 0)
            Loading = Scenes.Load(OfflineScene);
    }

    /// <summary>On the server: despawns everything and takes all clients along to another scene.</summary>
    public void ChangeScene(string path) => Loading = Server().ChangeScene(path);

    /// <summary>Handlers outlive stops and scene changes; a second one for a type replaces the first.</summary>
    public void OnServerMessage<T>(Action<Connection, T> handler, bool beforeAuthentication = false) =>
        ServerHandlers.Set(handler, beforeAuthentication);

    public void OnClientMessage<T>(Action<T> handler, bool beforeAuthentication = false) =>
        ClientHandlers.Set<T>((_, message) => handler(message), beforeAuthentication);

    public void RemoveServerHandler<T>() => ServerHandlers.Remove<T>();

    public void RemoveClientHandler<T>() => ClientHandlers.Remove<T>();

    /// <summary>Tells a starting client which templates its server may name.</summary>
    protected virtual void RegisterClientMessages()
    {
        foreach (var template in SpawnableTemplates.Append(PlayerTemplate))
            RegisterTemplate(template);
    }

    protected static void RegisterTemplate(Template? template)
    {
        if (template is not null)
            Session.Client?.Register(template);
    }

    /// <summary>The server has accepted this client.</summary>
    protected virtual void OnClientConnect() { }

    /// <summary>The connection was refused or lost, or the client is being stopped.</summary>
    protected virtual void OnClientDisconnect() { }

    protected virtual void OnServerConnect(Connection connection) { }

    /// <summary>An accepted client has gone; its objects are despawned next.</summary>
    protected virtual void OnServerDisconnect(Connection connection) { }

    protected override void OnDestroyed()
    {
        if (Session.Manager == this)
            Shut();
    }

    internal void ClientConnected() => OnClientConnect();

    internal void ClientDisconnected(string why)
    {
        Failure = why;
        Stop();
    }

    internal void ServerConnected(Connection connection) => OnServerConnect(connection);

    internal void ServerDisconnected(Connection connection) => OnServerDisconnect(connection);

    internal SceneLoad ClientChangesScene(string path) => Loading = Scenes.Load(path);

    void Start(bool server, bool client)
    {
        if (Session.Manager is not null)
        {
            Log.Warning("The network runs already; stop it before starting it again.", SceneObject);
            return;
        }

        Loading = null;
        Failure = null;
        Session.Manager = this;
        Session.Server = server ? new NetworkServer(Session, this) : null;
        Session.Client = client ? new NetworkClient(Session, this) : null;
        var transport = Get<UdpTransport>();
        if (client)
        {
            RegisterClientMessages();
            Authenticator?.Notify(NetworkMoment.StartClient);
        }

        if (!server)
        {
            Session.Client!.Connect(transport?.Port ?? throw new InvalidOperationException("A client needs a UdpTransport beside it."));
            return;
        }

        Authenticator?.Notify(NetworkMoment.StartServer);
        if (transport is not null)
            Session.Server!.Listen(transport.ListeningPort);
        ChangeScene(OnlineScene);
    }

    bool Shut()
    {
        if (Session.Manager is null)
            return false;

        Session.Manager = null;
        if (Session.Server is { } server)
        {
            server.Stop();
            Session.Server = null;
            Authenticator?.Notify(NetworkMoment.StopServer);
        }

        if (Session.Client is { } client)
        {
            client.Stop();
            Session.Client = null;
            Authenticator?.Notify(NetworkMoment.StopClient);
            OnClientDisconnect();
        }

        return true;
    }
}
