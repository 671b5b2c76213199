namespace Zarvel.Content;

/// <summary>The first scene and the transit scenes.</summary>
public static class StartUpScenes
{
    public static void Register()
    {
        Scenes.Register(ScenePaths.ClientInit, Splash);
        Scenes.Register(ScenePaths.ClientLoading, scene => Transit(scene, new ClientLoading()));
        Scenes.Register(ScenePaths.GameLaunchLoading, scene => Transit(scene, new GameLaunchLoading()));
        Scenes.Register(ScenePaths.SummaryLoading, scene =>
        {
            scene.Add(new SummaryLoadingaInstaller());
            Transit(scene, new SummaryLoading());
        });
        MatchmakingScene.Register();
    }

    static void Splash(Scene scene)
    {
        MenuPreheating.Begin();
        scene.Add(new CommonSceneInstaller());
        scene.Add(new FirebaseInitializer());
        scene.Add(new Canvas("Splash", CanvasOrder.Menu)
        {
            Backdrop.Ground(),
            Backdrop.Logo(At.Centre(y: 60)).As(out var logo),
            Kit.Bar(Theme.Volt, out var fill, At.Bottom(120, 520, 12)),
            new Row(12, At.BottomRight(Theme.MenuMargin, 40))
            {
                new Label(Theme.Tag, Device.AppVersion),
                new Panel(Look.Plain.Round(), At.Sized(12, 12)).As(out var light),
            },
            new UIAuthenticatorIndicator
            {
                _authenticationIndicator = light,
                _notAuthenticatedColor = Theme.Red, _authenticingColor = Theme.Volt, _authenticatedColor = Theme.Green,
            },
            new ClientInitController { _splashImage = logo, _loadingProgressBar = fill },
        });
    }

    /// <summary>A scene that shows nothing but the game's name while one component does its work.</summary>
    public static void Transit(Scene scene, Component work)
    {
        if (!Device.IsDedicatedServer)
            scene.Add(new Canvas("Transit", CanvasOrder.Menu) { Backdrop.Ground(), Backdrop.Logo(At.Centre(y: 90), size: 0.7f) });
        scene.Add(work);
    }
}
