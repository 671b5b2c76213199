namespace Zarvel.Testing;

/// <summary>A match hosted by the real launcher, stepped until the local player has his fighter and his team.</summary>
public class TestMatch : TestGame
{
    public TestMatch(MatchPlan? plan = null, int seed = 1, Func<AppSetup, AppSetup>? change = null) : base(seed, change: change)
    {
        plan ??= new();
        RunUntil(() => UserRepresentation.Instance.IsSet);

        var arena = Arena.Named(plan.Arena);
        var scene = arena.Scenes[plan.Mode];
        var parts = plan.Settings is { } settings ? (YardParts)plan.Parts with { Settings = settings } : plan.Parts;
        Scenes.Register(scene, made => MatchScene.Build(made, arena, parts));

        var launcher = Get<GameLauncher>();
        var launch = launcher.CreateLocalGameWithBots(plan.FightersATeam, plan.Team);
        launch.OnlineScene = scene;
        launch.ShowGameStartCutscene = false;
        if (!plan.Bots)
            launch.Seats.RemoveAll(seat => seat.PlayerType == PlayerType.Bot);
        plan.BeforeStart?.Invoke(launch);
        launcher.StartLocalServer(launch);
        RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true, CharacterSpawned: true });

        Rules = Get<GameModeBase>();
        Player = LocalPlayerTeamController.LocalController!;
    }

    /// <summary>The usual rules with hardly any waiting before the fight.</summary>
    public static YardModeSettingsSO Quick => Values.Named<YardModeSettingsSO>("Yard") with { IntroductionTime = 0.1f, WarmUpTime = 0.2f };

    public GameModeBase Rules { get; }

    /// <summary>The rules of a match that is played for points.</summary>
    public YardModePointsManager Mode => (YardModePointsManager)Rules;

    public LocalPlayerTeamController Player { get; }

    public void RunUntil(GamePhase phase, float seconds = 60) => RunUntil(() => Mode.Phase == phase, seconds, $"the phase {phase}");

    /// <summary>Moves the mouse by as much as brings the middle of the view onto the point in the next frame.</summary>
    public void MoveMouseTo(Vector3 point)
    {
        var move = Aiming.DegreesTo(point) / Aiming.DegreesForAxes(this);
        Controls.Add("MouseX", move.X);
        Controls.Add("MouseY", -move.Y);
    }

    public void AimAt(Vector3 point)
    {
        for (var frame = 0; frame < 12; frame++)
        {
            MoveMouseTo(point);
            Step();
        }
    }
}

/// <summary>What a <see cref="TestMatch"/> is to be.</summary>
public sealed record MatchPlan
{
    const string UsualArena = "Saltcrane";

    public string Arena { get; init; } = UsualArena;

    public int FightersATeam { get; init; } = 4;

    /// <summary>The local player's.</summary>
    public int Team { get; init; } = 1;

    public bool Bots { get; init; } = true;

    /// <summary>Whose scene is loaded; a guest builds it by its path alone.</summary>
    public string Mode { get; private init; } = ModeParts.Usual;

    public ModeParts Parts { get; init; } = new YardParts();

    /// <summary>In place of a yard mode's own rules.</summary>
    public YardModeSettingsSO? Settings { get; init; }

    /// <summary>Runs with the app current, just before the host starts: the place to listen for events from the beginning.</summary>
    public Action<GameLaunchSettings>? BeforeStart { get; init; }

    /// <summary>A mode with its own rules, in the usual arena if that has it.</summary>
    public static MatchPlan Of(string mode) => new()
    {
        Arena = Content.Arena.With(mode).MinBy(arena => arena.Name != UsualArena)!.Name, Mode = mode, Parts = ModeParts.Named(mode),
    };
}
