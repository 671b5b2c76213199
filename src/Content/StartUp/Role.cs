namespace Zarvel.Content;

/// <summary>A way into a match that goes past splash and menu, as the command line can ask for one.</summary>
public abstract record Role
{
    const string ScenePath = "Scenes/DirectStart";
    const int PlayersPerTeam = 4;

    /// <summary>Waits in a scene of its own for the local user, and then launches.</summary>
    public void Begin()
    {
        Scenes.Register(ScenePath, scene => StartUpScenes.Transit(scene, new Launch(this)));
        Scenes.Load(ScenePath);
    }

    protected abstract void Start(GameLauncher launcher, ScenesSO scenes);

    /// <summary>An offline match against bots; without an arena, in the default one or the first that has the mode.</summary>
    public sealed record Match(Arena? Arena = null, string Mode = ModeParts.Usual) : Role
    {
        protected override void Start(GameLauncher launcher, ScenesSO scenes)
        {
            var game = launcher.CreateLocalGameWithBots(PlayersPerTeam, scenes.Default.Team);
            game.OnlineScene = SceneOf(Arena, Mode);
            game.ShowGameStartCutscene = false;
            launcher.StartLocalServer(game);
        }
    }

    public sealed record Join(ServerAddress Address) : Role
    {
        protected override void Start(GameLauncher launcher, ScenesSO scenes) => launcher.StartClient(Address.Host, Address.Port);
    }

    /// <summary>A dedicated server, which others join.</summary>
    public sealed record Server(ServerAddress Listen, Arena? Arena = null, string Mode = ModeParts.Usual) : Role
    {
        protected override void Start(GameLauncher launcher, ScenesSO scenes)
        {
            launcher.StartDedicatedServer(Listen.Host, Listen.Port, new GameLaunchSettings { OnlineScene = SceneOf(Arena, Mode) });
            App.Current.Context.Create(new Template<MatchRotation>(nameof(MatchRotation), () => new MatchRotation()));
        }
    }

    static string SceneOf(Arena? arena, string mode) =>
        arena is null && mode == ModeParts.Usual ? "" : (arena ?? Arena.With(mode)[0]).Scenes[mode];

    sealed class Launch(Role role) : Component, IFrameStep
    {
        [Inject] GameLauncher _launcher = null!;
        [Inject] ScenesSO _scenes = null!;
        [Inject] UserRepresentation _user = null!;
        [Inject] QualitySettingsSO _quality = null!;

        public void FrameStep()
        {
            if (!_user.IsSet)
                return;

            Enabled = false;
            MaldrekUtilities.SetQualityLevel(_quality.ForThisDevice.GameplayQualityLevel);
            role.Start(_launcher, _scenes);
        }
    }
}
