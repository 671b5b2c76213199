namespace Zarvel.Game.Core;

/// <summary>How a screen comes and goes. It runs in real time, so screens open while the game stands still.</summary>
public abstract class ActivityTween : Component
{
    [Inject] Activity _activity = null!;
    Tween? _tween;

    protected Widget CanvasGroup => _activity.CanvasGroup;

    public abstract void FadeIn(Action onDone);

    public abstract void FadeOut(Action onDone);

    public virtual void KillTween(bool complete) => _tween?.Kill(complete);

    protected override void OnDestroyed() => KillTween(complete: false);

    /// <summary>Lets a tween take the place of the running one, whose completion then never comes.</summary>
    protected void Play(Tween tween, Action onDone)
    {
        KillTween(complete: false);
        _tween = tween.InRealTime().OnDone(onDone);
    }
}
