/*
 * Animates the alpha of the screen's widget; a fade-in starts from 0, a fade-out from whatever
 * alpha an interrupted fade left.
 */
namespace Zarvel.Game.Core;

/// <summary>The usual transition: a short fade.</summary>
public sealed class ActivityFadeTween : ActivityTween
{
    const float Seconds = 0.15f;

    public override void FadeIn(Action onDone)
    {
        CanvasGroup.Alpha = 0;
        Play(CanvasGroup.FadeTo(1, Seconds).With(Ease.OutSine), onDone);
    }

    public override void FadeOut(Action onDone) => Play(CanvasGroup.FadeTo(0, Seconds).With(Ease.OutSine), onDone);
}
