namespace Zarvel.Game.Menus;

/// <summary>Lets targets be hurt.</summary>
public sealed class EnableTargetsTutorialStep : SetterStep
{
    public required Reference<TargetTutorial>[] Targets;

    protected override void Apply() => Array.ForEach(Targets, target => target.From(this).IsEnabled = true);
}

/// <summary>Makes targets proof against shots.</summary>
public sealed class DisableTutorialTargetsStep : SetterStep
{
    public required Reference<TargetTutorial>[] Targets;

    protected override void Apply() => Array.ForEach(Targets, target => target.From(this).IsEnabled = false);
}

/// <summary>Waits until one certain target is down.</summary>
public sealed class WaitForSpecificTargetHit : EventStep<TargetTutorialDieEvent>
{
    public required Reference<TargetTutorial> Target;

    protected override bool Fits(TargetTutorialDieEvent e) => e.Target == Target.From(this);
}

/// <summary>Waits until so many targets are down.</summary>
public sealed class WaitForTargetDieTutorialStep : EventStep<TargetTutorialDieEvent>
{
    public required int MaxHitsCount;
    public string AnalyticsEventName = "";

    public int CurrentHitCount { get; private set; }

    public override void ResetStep()
    {
        base.ResetStep();
        CurrentHitCount = 0;
    }

    protected override bool Fits(TargetTutorialDieEvent e)
    {
        CurrentHitCount++;
        if (AnalyticsEventName != "")
            Analytics.Event(AnalyticsEventName, "DeadCount", CurrentHitCount);
        return CurrentHitCount >= MaxHitsCount;
    }

    protected override void DoPassStep() => CurrentHitCount = 0;
}

/// <summary>Lets the sparring partner appear.</summary>
public sealed class TutorialActivateBotTargetStep : SetterStep
{
    public required Reference<TutorialBotTarget> _target;

    protected override void Apply() => _target.From(this).ActivateAndPlay();
}

/// <summary>Passes a frame after anybody is killed. The player's own death has reset the step by then.</summary>
public sealed class TutorialWaitForBotTargetDeathStep : TutorialStep
{
    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e)
    {
        if (IsActive)
            Run(PassInNextFrame());
    }

    IEnumerator<Wait> PassInNextFrame()
    {
        yield return Wait.Frame;
        PassStep();
    }
}
