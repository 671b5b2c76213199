namespace Zarvel.Game.Menus;

/// <summary>
/// One step of a tutorial, on an object of its own: ready, then running, then passed and switched off. Its public fields are
/// its settings in the data, and its handlers are on the bus for as long as it lives, so they must ask <see cref="IsActive"/>.
/// </summary>
public abstract class TutorialStep : BusComponent
{
    public bool ShowAgainWhenRetry;
    public Action? OnStepStartedEvent;
    public Action? OnStepPassedEvent;
    public Action? OnStepFailedEvent;

    /// <summary>Started, and not yet passed.</summary>
    public bool IsActive { get; private set; }

    public bool StepFinished { get; private set; }

    /// <summary>For the steps that act on the local fighter, and stand after one that waits for him.</summary>
    protected static LocalPlayerTeamController Player => LocalPlayerTeamController.LocalController
        ?? throw new InvalidOperationException($"There is no fighter yet: put a {nameof(TutorialWaitForPlayerIsReadyStep)} first.");

    public void StartStep()
    {
        if (Device.DevelopmentBuild)
            Log.Info($">> StartStep <b>{SceneObject.Name}</b> {PathOf(SceneObject)}");
        IsActive = true;
        OnStepStartedEvent?.Invoke();
        DoStep();
    }

    public void PassStep()
    {
        if (Device.DevelopmentBuild)
            Log.Info($"<< PassStep <b>{SceneObject.Name}</b>");
        (IsActive, StepFinished) = (false, true);
        OnStepPassedEvent?.Invoke();
        SceneObject.Active = false;
        DoPassStep();
    }

    public void StopStep() => DoStopStep();

    public void FailStep() => OnStepFailedEvent?.Invoke();

    public virtual void Retry(bool forceRetry)
    {
        if (forceRetry || ShowAgainWhenRetry)
            ResetStep();
    }

    public virtual void ResetStep()
    {
        StopRoutines();
        (IsActive, StepFinished) = (false, false);
        SceneObject.Active = true;
    }

    protected sealed override void OnCreated() => base.OnCreated();

    protected sealed override void OnDestroyed()
    {
        base.OnDestroyed();
        DoRelease();
    }

    protected virtual void DoStep()
    {
    }

    protected virtual void DoStopStep()
    {
    }

    /// <summary>Tidies up. The next step may have started by now, and the trigger of a branch gets here twice.</summary>
    protected virtual void DoPassStep()
    {
    }

    /// <summary>Gives back what would outlive the scene.</summary>
    protected virtual void DoRelease()
    {
    }

    protected static T OfPlayer<T>() where T : class => Player.SceneObject.Need<T>(In.Children);

    /// <summary>What the step cannot do without, shown or not.</summary>
    protected T InScene<T>() where T : class => Scenes.Find<T>()
        ?? throw new InvalidOperationException($"{GetType().Name} needs a {typeof(T).Name}, and no loaded scene has one.");

    static string PathOf(SceneObject place) => place.Parent is { } parent ? $"{PathOf(parent)}/{place.Name}" : place.Name;
}
