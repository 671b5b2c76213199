namespace Zarvel.Testing;

/// <summary>A match with a bot in every seat, which the real launcher has begun to host; the host only looks on.</summary>
public sealed class BotMatch : TestGame
{
    const int FightersATeam = 4;

    /// <param name="arena">Without a name, the arenas take turns by seed.</param>
    public BotMatch(int seed, string? arena = null, Func<AppSetup, AppSetup>? change = null, string mode = ModeParts.Usual)
        : base(seed, change: change)
    {
        RunUntil(() => UserRepresentation.Instance.IsSet);
        var arenas = Arena.With(mode);
        Arena = arena is null ? arenas[seed % arenas.Count] : Arena.Named(arena);

        var scene = Arena.Scenes[mode];
        var launch = new GameLaunchSettings { OnlineScene = scene, ShowGameStartCutscene = false };
        var profiles = Get<IBotSelector>().SelectProfilesForGame(2 * FightersATeam);
        for (var team = 1; team <= 2; team++)
            launch.Seats.AddRange(GameLauncher.GetBotPlayers(FightersATeam, team, profiles));
        Get<GameLauncher>().StartLocalServer(launch);

        RunUntil(() => Scenes.Find<PlayerSpawner>() is { HasAuthority: true });
        Post(new SpectateRequestEvent());
        Rules = Get<GameModeBase>();
        Record = new MatchRecord(Rules, Get<TeamManager>());
    }

    public Arena Arena { get; }

    public GameModeBase Rules { get; }
    public YardModePointsManager Mode => (YardModePointsManager)Rules;

    public MatchRecord Record { get; }

    public override void Step(int frames = 1)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            base.Step();
            Record?.Observe();
        }
    }
}
