namespace Zarvel.Content;

/// <summary>The services of the main menu.</summary>
public sealed class MainMenuInstaller : Installer
{
    public required FadePanel _characterPreviewFadePanel;
    public required TutorialStarter _tutorialStarter;

    public override void InstallBindings()
    {
        Context.Bind<CharacterPreviewManager>().ToScene();
        Context.Bind<FadePanel>("CharacterPreviewFadePanel").To(_characterPreviewFadePanel);
        Context.Bind<CharacterPreviewScene>().ToNewObject();
        Context.Bind<CanvasGroupMultiVisibility>().ToScene();
        Context.Bind<MenuUse>().ToNewObject().AtStart();
        Context.Bind<CountryFlagProvider>().WithInterfaces();
        Context.BindPage<DebugConsoleMainMenuOptions>();
        Context.Bind<RankLists>();
        Context.Bind<RankUpScreens>();
        Context.Bind<MainClientCameraController>().ToScene();
        Context.Bind<TouchRotate>().ToScene();
        Context.Bind<TutorialStarter>().To(_tutorialStarter);
    }
}
