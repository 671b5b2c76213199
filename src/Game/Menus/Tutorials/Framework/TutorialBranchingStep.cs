namespace Zarvel.Game.Menus;

/// <summary>
/// Starts several triggers at once, and goes on with the branch of the first that passes. Triggers and branches stand on
/// inactive objects, or the sequence around this step would take them for its own.
/// </summary>
public sealed class TutorialBranchingStep : TutorialStep, IFrameStep
{
    /// <summary>Of triggers that pass in the same frame, the earlier one here wins.</summary>
    public required Branch[] _branches;

    Branch? _currentBranch;

    public void FrameStep()
    {
        if (!IsActive || _currentBranch is not null)
            return;
        if (_branches.FirstWith(true, branch => branch.BranchTrigger.StepFinished) is not { } chosen)
            return;

        FinishTriggers();
        DoBranch(chosen);
    }

    protected override void DoStep()
    {
        _currentBranch = null;
        foreach (var (trigger, _) in _branches)
        {
            trigger.SceneObject.Active = true;
            trigger.StartStep();
        }
    }

    void FinishTriggers()
    {
        foreach (var (trigger, _) in _branches)
            trigger.PassStep();
    }

    void DoBranch(Branch branch)
    {
        _currentBranch = branch;
        branch.TargetBranch.AddListener(BranchFinished);
        branch.TargetBranch.RunBranch();
    }

    void BranchFinished()
    {
        _currentBranch!.TargetBranch.RemoveListener(BranchFinished);
        PassStep();
    }

    /// <summary>The step whose passing chooses an alternative, and the steps of that alternative.</summary>
    public sealed record Branch(TutorialStep BranchTrigger, TutorialBranch TargetBranch);
}
