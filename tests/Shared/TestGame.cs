namespace Zarvel.Testing;

/// <summary>The game with its resources and app-wide services and no scene yet, in a data folder of its own.</summary>
public class TestGame : TestApp
{
    /// <param name="before">Runs before the services are made, such as to set preferences.</param>
    /// <param name="tutorials">Whether the tutorials come up as for a real player. Otherwise all count as seen.</param>
    public TestGame(
        int seed = 1, string? folder = null, Func<AppSetup, AppSetup>? change = null, Action? before = null, bool tutorials = false)
        : base(seed, folder, change)
    {
        GameSetup.RegisterResources();
        SavesManager.Open();
        foreach (var id in tutorials ? [] : EveryTutorial)
            Preferences.Set(id, 1);
        before?.Invoke();
        App.Context.Start(new ProjectInstaller());
    }

    public static string[] EveryTutorial => [.. TutorialIds.AllTutorialIds, TutorialIds.TournamentSelectTutorial];

    /// <summary>A service of the active scene or of the app.</summary>
    public T Get<T>() where T : class
    {
        using var usage = App.Use();

        // In the menu the active scene is the room that stands behind it.
        return Scenes.Active.Context.Find<T>() ?? (Scenes.Get(ScenePaths.Client) ?? Scenes.Active).Context.Get<T>();
    }
}
