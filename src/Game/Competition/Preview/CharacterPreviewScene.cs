namespace Zarvel.Game.Competition;

/// <summary>Keeps one room scene loaded beside the main menu.</summary>
public sealed class CharacterPreviewScene : Component
{
    Routine? _loadingRoutine;

    /// <summary>None at first and during a change.</summary>
    public string? LoadedScene { get; private set; }

    public bool IsLoading => _loadingRoutine is { IsDone: false };

    public Routine LoadScene(string sceneName)
    {
        if (IsLoading)
        {
            Log.Error("Trying to load scene but previous one didn't finish. " + sceneName, this);
            return _loadingRoutine!;
        }

        var before = LoadedScene;
        LoadedScene = null;
        return _loadingRoutine = Run(Swap(before, sceneName));
    }

    IEnumerator<Wait> Swap(string? before, string sceneName)
    {
        if (before is not null)
            yield return Wait.For(Scenes.Unload(before));

        // The load of an unknown scene is logged and never ends; waiting for it would leave the menu behind the fade.
        var load = Scenes.Load(sceneName, LoadMode.Add);
        if (!Scenes.IsKnown(sceneName))
            yield break;

        yield return Wait.For(load);
        Scenes.Active = Scenes.Get(sceneName)!;
        LoadedScene = sceneName;
    }
}
