/*
 * Runs the life of one screen together with ActivityManager. Show and Finish only ask the manager,
 * and the Act methods carry out each step: they set the state, tell the listeners on the scene
 * object and start the fades. Notices come after the state change, so a listener sees the new
 * state. The end of the fade-out deactivates the object and, if DestroyOnClose is set, destroys
 * it, which frees its depth and its own context.
 */
namespace Zarvel.Game.Core;

/// <summary>The root of a menu screen or popup: faded in on its scene's stack, paused below another, faded out when finished.</summary>
public sealed class Activity : Component
{
    [Inject] ActivityManager _activityManager = null!;
    [Inject] ActivityDepth _activityDepth = null!;
    [Inject] Context _instantiator = null!;
    /// <summary>
    /// Stays null until OnStarted, so a screen destroyed before that releases no depth.
    /// </summary>
    int? _depth;

    /// <summary>A translucent screen keeps the screens below it visible.</summary>
    public bool _isTranslucent;

    public event Action? OnStart;

    public event Action? OnFinish;

    public event Action? OnFadedOutComplete;

    public bool IsTranslucent => _isTranslucent;

    public bool CloseOnBack { get; set; }

    public bool DestroyOnClose { get; set; } = true;

    public ActivityState State { get; private set; }

    public Widget CanvasGroup => field ??= SceneObject.Need<Widget>();

    /// <summary>The screen's transition; a plain fade unless its template brings another.</summary>
    public ActivityTween ActivityTween => field ??= Get<ActivityTween>() ?? SceneObject.Add(_instantiator.Make<ActivityFadeTween>());

    /// <summary>The context that the manager made for this screen alone.</summary>
    internal Context? OwnContext { get; set; }

    public void Show() => _activityManager.StartCreatedActivity(this);

    public void Finish()
    {
        if (State != ActivityState.Finished)
            _activityManager.FinishCreatedActivity(this);
    }

    public void Back()
    {
        // Ignores the request while the screen is starting, paused or finished.
        if (State != ActivityState.Resumed)
            return;

        Tell<IActivityBackEvents>(listener => listener.OnBack());
        if (CloseOnBack)
            Finish();
    }

    public void ActStart()
    {
        // Undoes what ActPause and ActFinish switched off, for a screen that is kept after closing
        // and started again.
        CanvasGroup.Interactable = CanvasGroup.BlocksRays = true;
        SceneObject.Active = true;
        State = ActivityState.Started;
        OnStart?.Invoke();
        Tell<IActivityEvents>(listener => listener.OnStart());
        // A listener may have finished the screen during its start notice. The fade-out is then
        // already under way, and going on would kill it and fade a finished screen in.
        if (State == ActivityState.Finished)
            return;

        ActivityTween.KillTween(complete: false);
        ActivityTween.FadeIn(CompleteFadeIn);
    }

    public void ActResume()
    {
        CanvasGroup.Interactable = true;
        SceneObject.Active = true;
        State = ActivityState.Resumed;
        Tell<IActivityEvents>(listener => listener.OnResume());
    }

    public void ActPause()
    {
        // A screen that opens another from its finish notice is still the top then, and must stay finished.
        if (State == ActivityState.Finished)
            return;

        CanvasGroup.Interactable = false;
        State = ActivityState.Paused;
        Tell<IActivityEvents>(listener => listener.OnPause());
    }

    public void ActHide() => SceneObject.Active = false;

    public void ActFinish()
    {
        CanvasGroup.BlocksRays = false;
        // Set before the notices, so a listener that calls Finish again is turned away there.
        State = ActivityState.Finished;
        OnFinish?.Invoke();
        Tell<IActivityEvents>(listener => listener.OnFinish());
        // Stops a fade-in that may still be running, so that two fades do not pull at the same
        // screen.
        ActivityTween.KillTween(complete: false);
        ActivityTween.FadeOut(CompleteFadeOut);
    }

    protected override void OnStarted()
    {
        // A screen that was finished before it started is exempt, since the manager may have let
        // go of it already.
        if (State != ActivityState.Finished && !_activityManager.Contains(this))
            Log.Error("Activity not created using ActivityManager! Use ActivityManager.Show instead.", SceneObject);

        // The first screen gets 101. If 101 and 102 are held and 101 is released, the next still
        // gets 103, above the one that remains.
        CanvasGroup.Order = _depth = _activityDepth.Request();
    }

    protected override void OnDestroyed()
    {
        if (_depth is { } depth)
            _activityDepth.Release(depth);
        OwnContext?.Dispose();
    }

    void CompleteFadeIn()
    {
        _activityManager.UpdateFadedActivityTranslucency(this);
        Tell<IActivityFadeEvents>(listener => listener.OnFadeInComplete());
    }

    void CompleteFadeOut()
    {
        SceneObject.Active = false;
        OnFadedOutComplete?.Invoke();
        Tell<IActivityFadeEvents>(listener => listener.OnFadedOutComplete());
        // Destroyed last, after the listeners have heard of the finished fade.
        if (DestroyOnClose)
            SceneObject.Destroy();
    }

    void Tell<T>(Action<T> tell) where T : class => SceneObject.GetAll<T>().ForEach(tell);
}
