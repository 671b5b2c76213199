namespace Zarvel.Game.Menus;

/// <summary>A step that does one thing and passes at once.</summary>
public abstract class SetterStep : TutorialStep
{
    protected sealed override void DoStep()
    {
        Apply();
        PassStep();
    }

    protected abstract void Apply();
}

/// <summary>A step that passes in the first frame in which something holds.</summary>
public abstract class PollStep : TutorialStep, IFrameStep
{
    public void FrameStep() => Poll();

    protected void Poll()
    {
        if (IsActive && IsMet())
            PassStep();
    }

    /// <summary>Asked once a frame while the step runs. What it does on the way to a yes is done before the next step starts.</summary>
    protected abstract bool IsMet();
}

/// <summary>A step that passes on the first fitting event that it hears while it runs.</summary>
public abstract class EventStep<TEvent> : TutorialStep
{
    [Subscribe]
    public void OnEvent(TEvent e)
    {
        if (IsActive && Fits(e))
            PassStep();
    }

    protected virtual bool Fits(TEvent e) => true;
}

/// <summary>A step that does one thing to the local fighter as soon as there is one.</summary>
public abstract class LocalPlayerStep : TutorialStep
{
    const float SecondsBetweenChecks = 1;

    protected sealed override void DoStep()
    {
        StopRoutines();
        Run(ApplyWhenThere());
    }

    protected abstract void Apply();

    IEnumerator<Wait> ApplyWhenThere()
    {
        while (LocalPlayerTeamController.LocalController is null)
            yield return Wait.Seconds(SecondsBetweenChecks);
        if (!IsActive)
            yield break;

        Apply();
        PassStep();
    }
}
