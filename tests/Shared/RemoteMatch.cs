namespace Zarvel.Testing;

/// <summary>Games that meet over real sockets: a host or a dedicated server, and those who join it.</summary>
public sealed class RemoteMatch : TestNetwork
{
    int _players;

    public static int PortOf(TestGame server) => server.Do(() => Scenes.Find<NetworkManager>()!.ListeningPort!.Value);

    public static LocalPlayerTeamController? FighterOf(TestGame game) => game.Do(() => LocalPlayerTeamController.LocalController);

    /// <summary>The same component as another peer has it.</summary>
    public static T TwinAt<T>(TestGame peer, T component) where T : NetworkComponent =>
        peer.Do(() => NetworkManager.Find(component.NetId)!.Need<T>());

    /// <summary>A match with bots in all seats but the host's and one of the other team.</summary>
    public TestMatch Host(int seed = 1, Func<AppSetup, AppSetup>? change = null) =>
        Add(new TestMatch(new MatchPlan { BeforeStart = launch => launch.Seats.RemoveAt(launch.Seats.Count - 1) }, seed, change));

    public TestGame Serve(Func<AppSetup, AppSetup>? change = null, string mode = ModeParts.Usual)
    {
        var server = Add(new TestGame(change: setup => (change?.Invoke(setup) ?? setup) with { DedicatedServer = true }));
        new Role.Server(ServerAddress.Local, Mode: mode).Begin();
        Step(2);
        return server;
    }

    /// <summary>A game that has begun to join, as <c>--join</c> makes it.</summary>
    public TestGame Join(int port, Func<AppSetup, AppSetup>? change = null, string? folder = null)
    {
        var client = Add(new TestGame(seed: 100 + _players++, folder, change));
        new Role.Join(new ServerAddress(GameLauncher.LocalAddress, (ushort)port)).Begin();
        return client;
    }

    /// <summary>Waits for the client's fighter, and closes the choice of heroes as its Ready button does.</summary>
    public LocalPlayerTeamController EnterPlay(TestGame client)
    {
        RunUntil(() => FighterOf(client) is { JoinedTeam: true, CharacterSpawned: true });
        Run(1);
        client.Do(() => Post(new HeroSelectionClosedEvent()));
        RunUntil(() => FighterOf(client)!.State == PlayerTeamController.PlayerState.Alive);
        Run(1);
        return FighterOf(client)!;
    }
}
