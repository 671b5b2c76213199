namespace Zarvel.Engine;

/// <summary>This app's network: its server, its client or both, and their two steps in a frame.</summary>
sealed class NetworkSession
{
    // Commands and calls that answer each other without end must not stop the game.
    const int MaxRoundsPerFrame = 100;

    readonly WireWriter _message = new();

    public static NetworkSession Current => App.Current.One<NetworkSession>();

    public NetworkManager? Manager { get; set; }
    public NetworkServer? Server { get; set; }
    public NetworkClient? Client { get; set; }
    public NetworkObjects Objects { get; } = new();
    public PoseExchange Poses { get; }

    public NetworkSession()
    {
        Poses = new PoseExchange(this);
        App.Current.On(Stage.NetworkIn, Receive);
        App.Current.On(Stage.NetworkOut, Send);
    }

    /// <summary>The one message being written; queue it before anything else runs.</summary>
    public WireWriter Begin(MessageKind kind, NetworkObject? about = null)
    {
        _message.Clear();
        _message.WriteByte((byte)kind);
        if (about is not null)
            _message.WritePacked(about.NetId);
        return _message;
    }

    void Receive()
    {
        Server?.Poll();
        Client?.Poll();
        for (var round = 1; (Server?.HandleMessages() ?? false) | (Client?.HandleMessages() ?? false); round++)
        {
            if (round < MaxRoundsPerFrame)
                continue;

            Log.Warning("Network messages keep answering each other; the rest waits for the next frame.");
            break;
        }

        Poses.Show();
    }

    void Send()
    {
        Server?.World.SendChanges();
        Poses.Send();
        Server?.Flush();
        Client?.Flush();
    }
}
