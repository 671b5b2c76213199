namespace Zarvel.Game.Core;

/// <summary>The transition of dialogues: the card springs up while the screen fades in, and is gone at once when it closes.</summary>
public sealed class ActivityPopTween : ActivityTween
{
    const float Seconds = 0.2f;
    const float StartScale = 0.25f;

    public required Widget _contentRect;

    public override void FadeIn(Action onDone)
    {
        CanvasGroup.Alpha = 0;
        _contentRect.Scale = new Vector2(StartScale);
        var pop = new TweenSequence(this)
            .Append(CanvasGroup.FadeTo(1, Seconds).With(Ease.OutSine))
            .Join(_contentRect.ScaleTo(1, Seconds).With(Ease.OutBack));
        Play(pop, onDone);
    }

    public override void FadeOut(Action onDone)
    {
        _contentRect.Scale = Vector2.Zero;
        Play(CanvasGroup.FadeTo(0, Seconds).With(Ease.OutSine), onDone);
    }
}
