namespace Zarvel.Content;

/// <summary>Turns an empty app into Zarvel Yard. The window, the playtests and the tests all start here.</summary>
public static class GameSetup
{
    /// <summary>Everything up to the first scene, which is then loaded.</summary>
    public static void Begin(App app)
    {
        Prepare(app);
    }

    /// <summary>Resources, scenes and the app-wide services, with no scene loaded yet.</summary>
    public static void Prepare(App app)
    {
        using App.Usage usage = app.Use();
        RegisterResources();
        SavesManager.Open();
        app.Context.Start(new ProjectInstaller());
    }

    /// <summary>Only recipes: nothing is made until somebody asks for it.</summary>
    public static void RegisterResources()
    {
        CollisionLayers.Register();
        Icons.Register();
        KeyMap.Register();
        NetworkTemplates.Register();
        Screens.Register();
        Resources.Add("SaveSystemSettings", () => Values.Get<SaveSystemSettings>());
        Resources.Add("SlidersSettings", () => Values.Get<SlidersSettingsSO>());
    }
}
