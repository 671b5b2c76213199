namespace Zarvel.Game.Menus;

/// <summary>The pages that explain the game while the first match loads. That match stands still until they are read.</summary>
public sealed class YardBrawlIntroTutorial : Component
{
    public const string PauseRequestId = nameof(YardBrawlIntroTutorial);

    public required UITutorialPageTurner _tutorialPages;

    // At once: the scene that it was made in is replaced before anything can start.
    protected override void OnCreated()
    {
        SceneObject.Keep();
        _tutorialPages.OnFinish += Close;
        Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnEnabled() => TimeManager.Pause(PauseRequestId);

    protected override void OnDisabled() => TimeManager.Unpause(PauseRequestId);

    protected override void OnDestroyed()
    {
        _tutorialPages.OnFinish -= Close;
        Scenes.Loaded -= OnSceneLoaded;
    }

    // The match may be left, or fail to start, behind the pages. Their pause must not follow the player into the menu.
    void OnSceneLoaded(Scene scene)
    {
        if (scene.Path is ScenePaths.ClientLoading or ScenePaths.Client)
            Close();
    }

    void Close() => SceneObject.Destroy();
}

/// <summary>The ground behind those pages, which gives way to the arena once that is loaded.</summary>
public sealed class YardBrawlIntroImageTutorial : BusComponent
{
    [Subscribe]
    public void OnLoadingScreenHide(LoadingScreenHideEvent e) => SceneObject.Destroy();
}
