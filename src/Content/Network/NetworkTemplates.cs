namespace Zarvel.Content;

/// <summary>The network manager, and the list of all that a server may spawn.</summary>
public static class NetworkTemplates
{
    public const string NetworkingClient = "NetworkingClient";

    /// <summary>Clients find these by name, so each needs a name of its own.</summary>
    static List<Template> Spawnable() =>
    [
        FighterTemplates.Fighter,
        FighterTemplates.Bot,
        FighterTemplates.SparringPartner,
        FighterTemplates.Spectator,
        FighterTemplates.LocalSpectator,
        .. GrenadeTemplates.Spawnable,
        .. PerkTemplates.Spawnable,
    ];

    public static void Register() => Resources.Add(NetworkingClient, () => new Template(NetworkingClient, Manager));

    static SceneObject Manager() => new(NetworkingClient)
    {
        new NewNetworkManager
        {
            PlayerTemplate = new Template("Spawner", Spawner),
            SummaryPlayerTemplate = new Template("SummaryPlayer", () =>
                new("SummaryPlayer") { new PlayerRuntimeIdentity(), new SummaryPlayer() }),
            SpawnableTemplates = Spawnable(),
        },
        new UdpTransport { Port = GameLauncher.DefaultPort },
        new PlayerAuthenticator(),
        new ConnectionLostToast(),
    };

    static SceneObject Spawner() => new("Spawner")
    {
        new PlayerSpawner { FighterTemplate = FighterTemplates.Fighter, SpectatorTemplate = FighterTemplates.Spectator },
        new SmallerTeamChooser(),
    };
}
