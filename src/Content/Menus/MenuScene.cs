namespace Zarvel.Content;

/// <summary>The main menu: the player's fighters in their room, under the menu's interface.</summary>
public static class MenuScene
{
    public static void Register()
    {
        Scenes.Register(ScenePaths.Client, Build);
        ProfileDialogues.Register();
        Flags.Register();
    }

    static void Build(Scene scene)
    {
        scene.Add(new CommonSceneInstaller());
        var tutorials = scene.Add(MenuTutorials.Starter("Client"));
        scene.Add(new MainMenuInstaller { _characterPreviewFadePanel = scene.Add(RoomFade()), _tutorialStarter = tutorials });
        scene.Add(new Camera());
        scene.Add(Room.Named("client").Create());
        scene.Add(ArmoryRoom.Create(out var armoryCameras));
        scene.Add(PreviewRooms.Cameras(armoryCameras));
        scene.Add(MenuScreen.Create());
        scene.Add(LeagueDisplay.Create());
        scene.Add(new StartSequence());
        scene.Add(new AppVersionTransitionRewards { _lootBox = Values.Get<WelcomeGift>(nameof(AppVersionTransitionRewards)).LootBox });
    }

    /// <summary>Covers the room while it is changed, and leaves the menu over it free to use.</summary>
    static FadePanel RoomFade()
    {
        var black = new Panel(Theme.Ink9, At.Fill());
        var fade = new FadePanel { _canvasGroup = black, _fadeToBlackDuration = 0.15f, _fadeFromBlackDuration = 0.3f };
        new Canvas("RoomFade", CanvasOrder.Menu - 1).Holding(black, fade);
        return fade;
    }

    sealed record WelcomeGift(LootBoxSO LootBox);
}
