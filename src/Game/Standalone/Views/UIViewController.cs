namespace Zarvel.Game.Standalone.Views;

/// <summary>The register of loaded views. A view stays in it until it is unloaded, even when its object has gone.</summary>
public static class UIViewController
{
    static List<IView> Views => App.Current.One<Loaded>().Views;

    public static void LoadView(IView view)
    {
        if (ViewIsLoaded(view))
        {
            Log.Error($"View {view} is already loaded");
            return;
        }

        Views.Add(view);
        view.Added();
    }

    public static void UnloadView(IView view)
    {
        if (Views.Remove(view))
            view.Removed();
        else
            Log.Error($"View {view} isn't loaded");
    }

    public static bool ViewIsLoaded(IView view) => Views.Contains(view);

    public static void ShowView<T>(IViewData? viewData = null) where T : IView
    {
        var view = FirstOfExactly<T>();
        view?.Intialize(viewData);
        view?.Show();
    }

    public static void HideView<T>() where T : IView => FirstOfExactly<T>()?.Hide();

    /// <summary>No view may be loaded or unloaded meanwhile.</summary>
    public static void HideAllViews() => Views.ForEach(view => view.Hide());

    static IView? FirstOfExactly<T>()
    {
        var found = Views.Find(view => view.GetType() == typeof(T));
        if (found is null)
            Log.Error($"No view of type {typeof(T).FullName} found");
        return found;
    }

    sealed class Loaded
    {
        public List<IView> Views { get; } = [];
    }
}
