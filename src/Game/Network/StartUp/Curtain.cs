namespace Zarvel.Game.Network;

/// <summary>A full-screen panel that covers scene changes. It fades in real time, so that a paused match cannot hold it up.</summary>
public abstract class Curtain : Component
{
    public required Widget _canvasGroup;

    /// <summary>True from the start of a fade-in until the start of the next fade-out.</summary>
    public bool IsShown { get; private set; }

    protected override void OnCreated()
    {
        _canvasGroup.Active = false;
        _canvasGroup.Alpha = 0;
    }

    protected override void OnDestroyed() => Tween.Kill(_canvasGroup);

    /// <summary>
    /// Without a duration it is opaque inside the call. When it is opened before that, <paramref name="onClosed"/> never runs.
    /// </summary>
    protected void Close(float seconds, Ease ease, Action onClosed)
    {
        IsShown = true;
        Tween.Kill(_canvasGroup);
        _canvasGroup.Active = true;
        if (seconds > 0)
        {
            _canvasGroup.FadeTo(1, seconds).With(ease).InRealTime().OnDone(onClosed);
            return;
        }

        _canvasGroup.Alpha = 1;
        onClosed();
    }

    protected void Open(float seconds, Ease ease)
    {
        IsShown = false;
        Tween.Kill(_canvasGroup);
        _canvasGroup.FadeTo(0, seconds).With(ease).InRealTime().OnDone(() => _canvasGroup.Active = false);
    }

    /// <summary>
    /// Runs a routine here, where the scene change that it makes cannot end it, and gives the new scene two frames to settle.
    /// </summary>
    protected IEnumerator<Wait> LoadThen(IEnumerator<Wait> doLoading, Action open)
    {
        yield return Wait.For(Run(doLoading));
        yield return Wait.Frame;
        yield return Wait.Frame;
        open();
    }
}
