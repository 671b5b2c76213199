namespace Zarvel.Content;

/// <summary>The network managers, and the list of all that a server may spawn.</summary>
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

    public static Template Server { get; } = new("NetworkingServer", () =>
        Around(new DedicatedServerNetworkManager(), new MatchRotation()));

    /// <summary>What a server has besides when the backend's agent runs it.</summary>
    public static Template Agent { get; } = new("Agent", () => new("Agent") { new AgentListener(), new BackfillTicketRequester() });

    public static void Register() => Resources.Add(NetworkingClient, () =>
        new Template(NetworkingClient, () => Around(new NewNetworkManager(), new ConnectionLostToast())));

    static SceneObject Around(GameNetworkManager manager, Component companion)
    {
        manager.PlayerTemplate = new Template("Spawner", Spawner);
        manager.SummaryPlayerTemplate = new Template("SummaryPlayer", () =>
            new("SummaryPlayer") { new PlayerRuntimeIdentity(), new SummaryPlayer() });
        manager.SpawnableTemplates.AddRange(Spawnable());
        manager.SharedData = SharedData.Hash;
        return new("Networking") { manager, new UdpTransport { Port = GameLauncher.DefaultPort }, new PlayerAuthenticator(), companion };
    }

    static SceneObject Spawner() => new("Spawner")
    {
        new PlayerSpawner { FighterTemplate = FighterTemplates.Fighter, SpectatorTemplate = FighterTemplates.Spectator },
        new SmallerTeamChooser(),
    };
}
