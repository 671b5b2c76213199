/*
 * Runs its steps one after another, in the order in which they were collected at creation. Once
 * the manager is ready, each step's passed event is tied to StartNextStep, which starts the first
 * unfinished step. A step marks itself finished before it raises that event, so the search moves
 * on to the one after it. ForceStart makes this segment the current one, and a retry takes that
 * away until ForceStart is called again.
 */
namespace Zarvel.Game.Menus;

/// <summary>One station of the onboarding yard. While it is the current one, each step that passes starts the next.</summary>
public sealed class TutorialSegment : Component
{
    /// <summary>What a retry switches back to how it was at first.</summary>
    public TutorialGameState[] States = [];

    public Action? OnTutorialSegementReady;

    public bool TutorialFinished { get; private set; }

    public IReadOnlyList<TutorialStep> TutorialSteps { get; private set; } = [];

    protected override void OnCreated()
    {
        TutorialSteps = SceneObject.GetAll<TutorialStep>(In.Children);
        Scenes.Find<TutorialManager>()?.OnTutorialManagertReady += Initialize;
    }

    public void ForceStart()
    {
        TutorialManager.CurrentSegment = this;
        StartNextStep();
    }

    public void StartNextStep()
    {
        Log.Info($"Starting segment {SceneObject.Name}");
        // A step may also pass while another segment, or none, is current; then nothing must start
        // here.
        if (TutorialManager.CurrentSegment != this)
            return;

        Log.Info($"TutorialManager.CurrentSegment {SceneObject.Name}");
        // With steps A, B and C and only A finished, B starts. With all three finished, the
        // segment gives up its place, so a trigger can start another.
        if (TutorialSteps.FirstWith(false, step => step.StepFinished) is { } next)
            next.StartStep();
        else
            (TutorialManager.CurrentSegment, TutorialFinished) = (null, true);
    }

    public void StopTutorial()
    {
        foreach (var step in TutorialSteps)
            step.StopStep();
    }

    public void ForcePassTutorial()
    {
        StopTutorial();
        foreach (var step in TutorialSteps)
            step.PassStep();
    }

    public void RetryTutorial() => Retry(force: false);

    public void RetryAll() => Retry(force: true);

    void Initialize()
    {
        foreach (var step in TutorialSteps)
            step.OnStepPassedEvent += StartNextStep;
        // Remembers how each object stands now, before any step of this segment is started by the
        // chain; Retry puts this back.
        foreach (var state in States)
            state.Active = state.Object.Active;
        OnTutorialSegementReady?.Invoke();
    }

    void Retry(bool force)
    {
        // Cleared first, so a step that passes during the reset starts no other.
        TutorialManager.CurrentSegment = null;
        foreach (var step in TutorialSteps)
            step.Retry(force);
        foreach (var state in States)
            state.Object.Active = state.Active;
    }
}

/// <summary>An object, and whether it was switched on when the yard opened.</summary>
public sealed class TutorialGameState(SceneObject thing)
{
    public SceneObject Object => thing;

    public bool Active { get; set; }
}
