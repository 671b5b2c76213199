namespace Zarvel.Game.Network;

/// <summary>An empty scene between two large ones: a moment in which a full garbage collection disturbs nobody.</summary>
public abstract class TransitScene : Component
{
    const float SecondsToSettle = 1;

    protected override void OnStarted() => Run(FreeMemoryAndLeave());

    protected abstract void Leave();

    IEnumerator<Wait> FreeMemoryAndLeave()
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        GC.Collect();
        yield return Wait.RealSeconds(SecondsToSettle);
        Leave();
    }
}
