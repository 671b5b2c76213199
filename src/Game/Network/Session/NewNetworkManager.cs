namespace Zarvel.Game.Network;

/// <summary>The game's network manager: it knows the game's wire forms, and the other player object of the summary scene.</summary>
public sealed class NewNetworkManager : NetworkManager
{
    static NewNetworkManager() => GeneratedNetworkCode.InitReadWriters();

    public event Action? OnConnected;
    public event Action<int?>? OnDisconnected;

    public static bool ActiveSceneIsSummary => Scenes.Active.Path.Contains("Ending");

    public Template? SummaryPlayerTemplate { get; init; }

    public override Template? PlayerTemplate => ActiveSceneIsSummary ? SummaryPlayerTemplate : base.PlayerTemplate;

    public void SetPort(ushort port) => Get<UdpTransport>()?.Port = port;

    protected override void RegisterClientMessages()
    {
        base.RegisterClientMessages();
        RegisterTemplate(base.PlayerTemplate);
        RegisterTemplate(SummaryPlayerTemplate);
    }

    protected override void OnClientConnect()
    {
        Log.Info("connected");
        OnConnected?.Invoke();
    }

    protected override void OnClientDisconnect()
    {
        Log.Info("disconnected");
        OnDisconnected?.Invoke(null);
    }
}
