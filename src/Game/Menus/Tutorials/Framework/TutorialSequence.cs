namespace Zarvel.Game.Menus;

/// <summary>Runs the steps on the active objects below it, one after the other, and then switches itself off.</summary>
public class TutorialSequence : Component, IFrameStep
{
    public bool _runAtStart = true;

    readonly Queue<TutorialStep> _steps = [];
    TutorialStep? _currentStep;

    public bool IsRunning { get; protected set; }

    protected bool StepIsRunning => _currentStep is { StepFinished: false };

    protected override void OnStarted()
    {
        if (_runAtStart)
            Run();
    }

    public void Run()
    {
        if (IsRunning)
            return;

        IsRunning = true;
        SceneObject.Active = true;
        foreach (var step in SceneObject.GetAll<TutorialStep>(In.Children))
            _steps.Enqueue(step);
        FrameStep();
    }

    /// <summary>Steps that pass at once are chained. The sequence ends a frame after its last step at the earliest.</summary>
    public virtual void FrameStep()
    {
        if (!IsRunning || StepIsRunning)
            return;

        if (!StartNextStep())
        {
            IsRunning = false;
            SceneObject.Active = false;
            return;
        }
        while (!StepIsRunning && StartNextStep())
        {
        }
    }

    /// <summary>False when none was left.</summary>
    protected bool StartNextStep()
    {
        if (!_steps.TryDequeue(out _currentStep))
            return false;

        _currentStep.StartStep();
        return true;
    }
}

/// <summary>One alternative of a <see cref="TutorialBranchingStep"/>. It starts one step a frame, and tells of its end.</summary>
public sealed class TutorialBranch : TutorialSequence
{
    public Action? BranchFinished { get; set; }

    public void RunBranch() => Run();

    public void EndBranch() => BranchFinished?.Invoke();

    /// <summary>There is room for one listener only.</summary>
    public void AddListener(Action callback) => BranchFinished = callback;

    public void RemoveListener(Action callback) => BranchFinished = null;

    public override void FrameStep()
    {
        if (!IsRunning || StepIsRunning || StartNextStep())
            return;

        IsRunning = false;
        EndBranch();
    }
}
