namespace Zarvel.Game.Network;

/// <summary>The black panel behind which the client changes its scenes.</summary>
public sealed class FadePanel : Curtain
{
    public float _fadeToBlackDuration = 0.5f;
    public Ease _fadeToBlackEase = Ease.InSine;
    public float _fadeFromBlackDuration = 0.5f;
    public Ease _fadeFromBlackEase = Ease.InSine;

    /// <summary>Makes the screen black; <paramref name="onDone"/> runs at once when it is shown already.</summary>
    public void FadeIn(bool instant, Action? onDone)
    {
        if (IsShown)
            onDone?.Invoke();
        else
            Close(instant ? 0 : _fadeToBlackDuration, _fadeToBlackEase, () => onDone?.Invoke());
    }

    public void FadeOut()
    {
        if (IsShown)
            Open(_fadeFromBlackDuration, _fadeFromBlackEase);
    }

    public void FadeInAndFadeOut(IEnumerator<Wait> doLoading, bool instant) =>
        FadeIn(instant, () => Run(FadeInAndFadeOutRoutine(doLoading)));

    IEnumerator<Wait> FadeInAndFadeOutRoutine(IEnumerator<Wait> doLoading) => LoadThen(doLoading, FadeOut);
}
