namespace Zarvel.Game.Core;

/// <summary>Calls made later, as routines of a component: they are dropped when its object is switched off.</summary>
public static class ComponentExtensions
{
    public static Routine RunAfter(this Component context, float duration, Action? onDone, bool realtime = false) =>
        context.Run(CallAfter(realtime ? Wait.RealSeconds(duration) : Wait.Seconds(duration), onDone));

    public static Routine RunNextFrame(this Component context, Action? onDone) => context.Run(CallAfter(Wait.Frame, onDone));

    static IEnumerator<Wait> CallAfter(Wait wait, Action? onDone)
    {
        yield return wait;
        onDone?.Invoke();
    }
}
