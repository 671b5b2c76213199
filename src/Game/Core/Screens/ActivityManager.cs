namespace Zarvel.Game.Core;

/// <summary>The stack of one scene's screens; the back key goes to the top one.</summary>
public sealed class ActivityManager : Component, IFrameStep
{
    readonly List<Activity> _stack = [];
    [Inject] Context _container = null!;

    /// <summary>The back key was pressed with no screen to close, so it is the scene's to answer.</summary>
    public event Action? BackWithoutScreen;

    public void FrameStep()
    {
        if (!GetBackButtonDown())
            return;

        if (GetTop() is { } top)
            top.Back();
        else
            BackWithoutScreen?.Invoke();
    }

    public Activity Create(string resourcePath)
    {
        var activity = PreCreate(resourcePath);
        StartCreatedActivity(activity);
        return activity;
    }

    public T Create<T>(string resourcePath) where T : class => Create(resourcePath).SceneObject.Need<T>();

    /// <summary>A screen that is injected but has run no callback yet; <see cref="Activity.Show"/> starts it.</summary>
    public Activity PreCreate(string resourcePath)
    {
        var screen = Resources.Need<Template>(resourcePath).Create(SceneObject, active: false);
        screen.Name = resourcePath[(resourcePath.LastIndexOf('/') + 1)..];
        var activity = screen.Need<Activity>();
        activity.OwnContext = _container.Child(context => context.Bind<Activity>().To(activity));
        activity.OwnContext.Inject(screen);
        return activity;
    }

    public void StartCreatedActivity(Activity activity)
    {
        if (Contains(activity))
            return;

        GetTop()?.ActPause();
        _stack.Add(activity);
        activity.ActStart();

        // A screen may close itself, or open another, as it starts.
        if (GetTop() == activity)
            activity.ActResume();
    }

    public void FinishCreatedActivity(Activity activity)
    {
        if (!Contains(activity))
            return;

        var wasTop = GetTop() == activity;
        if (wasTop)
            activity.ActPause();
        activity.ActFinish();
        _stack.Remove(activity);
        if (wasTop)
            GetTop()?.ActResume();
    }

    public Activity? GetTop() => HasActivity() ? _stack[^1] : null;

    public bool HasActivity() => _stack.Count > 0;

    public bool Contains(Activity activity) => _stack.Contains(activity);

    /// <summary>Hides the screens that an opaque top has now covered.</summary>
    public void UpdateFadedActivityTranslucency(Activity activity)
    {
        if (GetTop() != activity || activity.IsTranslucent)
            return;

        foreach (var below in _stack[..^1])
            below.ActHide();
    }

    public void SetAsLastChild(SceneObject activityTransform)
    {
        activityTransform.Parent = SceneObject;
        activityTransform.SiblingIndex = int.MaxValue;
    }

    public bool GetBackButtonDown() => Controls.Pressed("Escape");
}
