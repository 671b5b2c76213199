namespace Zarvel.Game.Standalone.Views;

/// <summary>Brings views into the register, from templates or from the loaded scenes.</summary>
public static class UIViewLoader
{
    /// <param name="async">Makes the view in the next frame. Only then is the callback called, and only after a success.</param>
    public static void LoadViewFromResources<T>(string path, SceneObject? parent, bool async = false, Action? onAsyncLoadComplete = null)
        where T : Component, IView
    {
        if (!async)
        {
            TryLoad<T>(path, parent);
            return;
        }

        App.Current.RunOnMainThread(() =>
        {
            if (TryLoad<T>(path, parent))
                onAsyncLoadComplete?.Invoke();
        });
    }

    public static void LoadViewFromScene<T>() where T : Component, IView
    {
        if (Scenes.Find<T>(inactive: false) is { } view)
            UIViewController.LoadView(view);
        else
            Log.Error($"Failed to load view {typeof(T).FullName} from scene");
    }

    static bool TryLoad<T>(string path, SceneObject? parent) where T : Component, IView
    {
        if (Resources.Load<Template>(path) is not { } template)
        {
            Log.Error($"Failed to load view of type {typeof(T).FullName} from {path}");
            return false;
        }

        UIViewController.LoadView(template.Create(parent).Need<T>());
        return true;
    }
}
