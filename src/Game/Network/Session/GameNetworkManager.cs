namespace Zarvel.Game.Network;

/// <summary>What the network managers of clients and servers share: the game's wire forms, and the summary's other player object.</summary>
public abstract class GameNetworkManager : NetworkManager
{
    static GameNetworkManager() => GeneratedNetworkCode.InitReadWriters();

    public static bool ActiveSceneIsSummary => Scenes.Active.Path.Contains("Ending");

    public Template? SummaryPlayerTemplate { get; set; }

    public override Template? PlayerTemplate => ActiveSceneIsSummary ? SummaryPlayerTemplate : base.PlayerTemplate;

    public void SetPort(ushort port) => Get<UdpTransport>()?.Port = port;

    protected override void RegisterClientMessages()
    {
        base.RegisterClientMessages();
        RegisterTemplate(base.PlayerTemplate);
        RegisterTemplate(SummaryPlayerTemplate);
    }
}
