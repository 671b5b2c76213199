namespace Zarvel.Content;

/// <summary>Turns an empty app into Zarvel Yard. The window, the playtests and the tests all start here.</summary>
public static class GameSetup
{
    /// <summary>Everything up to the first scene, which is then loaded: the splash, or the way to the match that a role asks for.</summary>
    public static void Begin(App app, Role? role = null)
    {
        Prepare(app);
        using var usage = app.Use();
        if (role is null)
            Scenes.Load(ScenePaths.ClientInit);
        else
            role.Begin();
    }

    /// <summary>
    /// Has the largest data read on other threads, while the caller opens his window. Whoever asks too early waits for it.
    /// </summary>
    public static void ReadAhead()
    {
        Task.Run(() => Arena.All);
        Task.Run(() => BotTrees.All);
        Task.Run(() => GameSounds.Library);
        HeroesRoomScene.BuildAhead();
    }

    /// <summary>Resources, scenes and the app-wide services, with no scene loaded yet.</summary>
    public static void Prepare(App app)
    {
        using var usage = app.Use();
        RegisterResources();
        if (!Device.IsDedicatedServer)
            SavesManager.Open();
        app.Context.Start(new ProjectInstaller());
    }

    /// <summary>Only recipes: nothing is made until somebody asks for it.</summary>
    public static void RegisterResources()
    {
        BotTrees.Register();
        CollisionLayers.Register();
        HeroModels.Register();
        HeroesRoomScene.Register();
        HeroStageScene.Register();
        GrenadeTemplates.Register();
        PerkTemplates.Register();
        GameSounds.Register();
        Icons.Register();
        KeyMap.Register();
        MatchScene.Register();
        Looks.Register();
        MenuScene.Register();
        MissionScreens.Register();
        Models.Register();
        NetworkTemplates.Register();
        OnboardingScene.Register();
        PreviewRooms.Register();
        Prizes.Register();
        Screens.Register();
        MatchHud.Register();
        WeaponTemplates.Register();
        StartUpScenes.Register();
        SummaryScene.Register();
        SyncedAssets.Register();
        Resources.Add("SaveSystemSettings", () => Values.Get<SaveSystemSettings>());
        Resources.Add(InputLayoutSaveSystem.DefaultLayoutResPath, () => DataFiles.Text("input-layout.json"));
        Resources.Add("SlidersSettings", () => Values.Get<SlidersSettingsSO>());
    }
}
