namespace Zarvel.Content;

/// <summary>A way into a match that goes past splash and menu, as the command line can ask for one.</summary>
public abstract record Role
{
    const string ScenePath = "Scenes/DirectStart";
    const int PlayersPerTeam = 4;

    static Context Services => App.Current.Context;

    public abstract void Begin();

    /// <summary>An offline match against bots; without an arena, in the default one or the first that has the mode.</summary>
    public sealed record Match(Arena? Arena = null, string Mode = ModeParts.Usual) : Role
    {
        public override void Begin() => AfterLogin(launcher =>
        {
            var game = launcher.CreateLocalGameWithBots(PlayersPerTeam, Services.Get<ScenesSO>().Default.Team);
            game.OnlineScene = SceneOf(Arena, Mode);
            game.ShowGameStartCutscene = false;
            launcher.StartLocalServer(game);
        });
    }

    /// <summary>A guest of a server whose address is known.</summary>
    public sealed record Join(ServerAddress Address) : Role
    {
        public override void Begin() => AfterLogin(launcher =>
        {
            MainClientController.HandleServerMessages(Services.Get<NewNetworkManager>());
            launcher.PlaysWithFriends = true;
            launcher.StartClient(Address.Host, Address.Port);
        });
    }

    /// <summary>A dedicated server, which others join. Its app is one with <see cref="AppSetup.DedicatedServer"/>.</summary>
    /// <param name="RunByAgent">It reports to the backend's agent, and ends with its last client.</param>
    public sealed record Server(ServerAddress Listen, Arena? Arena = null, string Mode = ModeParts.Usual, bool RunByAgent = false) : Role
    {
        public override void Begin()
        {
            var network = Services.Get<DedicatedServerNetworkManager>();
            (network.Address, network.Port, network.OnlineScene) = (Listen.Host, Listen.Port, SceneOf(Arena, Mode));
            network.QuitsWhenEmpty = RunByAgent;
            network.StartServer();
            if (RunByAgent)
                Services.Create(NetworkTemplates.Agent);
        }

        /// <summary>The system's order to end: the clients are told before the server goes.</summary>
        public static void ShutDown()
        {
            if (Scenes.Find<AgentListener>() is { } listener)
                listener.OnShutdown();
            else
                Services.Get<DedicatedServerNetworkManager>().Close();
        }
    }

    static string SceneOf(Arena? arena, string mode) => arena is null && mode == ModeParts.Usual
        ? Services.Get<ScenesSO>().Default.Gameplay
        : (arena ?? Arena.With(mode)[0]).Scenes[mode];

    /// <summary>Waits in a scene of its own for the local user.</summary>
    static void AfterLogin(Action<GameLauncher> start)
    {
        Scenes.Register(ScenePath, scene => StartUpScenes.Transit(scene, new Launch(start)));
        Scenes.Load(ScenePath);
    }

    sealed class Launch(Action<GameLauncher> start) : Component, IFrameStep
    {
        [Inject] GameLauncher _launcher = null!;
        [Inject] UserRepresentation _user = null!;
        [Inject] QualitySettingsSO _quality = null!;

        public void FrameStep()
        {
            if (!_user.IsSet)
                return;

            Enabled = false;
            MaldrekUtilities.SetQualityLevel(_quality.ForThisDevice.GameplayQualityLevel);
            start(_launcher);
        }
    }
}
