/*
 * Plays one mission's popup in three calls: Show fills it in and fades it in, AnimateProgress
 * moves the bar and the number to a new value, and Hide fades it out. The caller does the waiting
 * between them. Show has to come first, since the later steps read the mission and the progress it
 * stores. Fading and progress run as separate tweens, so that one can be replaced without stopping
 * the other.
 */
namespace Zarvel.Game.Progression;

/// <summary>The popup in which a mission's bar grows, and is ticked off when it is full.</summary>
public sealed class UIMissionNotification : MissionView
{
    const float HiddenScale = 0.7f;
    const float ProgressSeconds = 0.5f, SecondsBeforeCheckMark = 0.5f;

    public required Widget _canvasGroup;
    public required Label _nameText;
    public required Label _progressText;
    public required Picture _iconImage;
    public required UIDeltaSizeProgressBar _progressBar;
    public required Graphic _backgroundImage;
    public required Widget _checkMark;
    public float _fadeInDuration = 0.15f;
    public Ease _fadeInEase = Ease.OutSine, _fadeInScaleEase = Ease.OutSine;
    public float _fadeOutDuration = 0.2f;
    public Ease _fadeOutEase = Ease.OutSine, _fadeOutScaleEase = Ease.OutSine;

    Tween? _showSequence;
    Tween? _progressSequence;
    Mission _mission = null!;
    int _progress;

    protected override void OnCreated() => Hide(instant: true);

    public void Show(Mission mission, int progress)
    {
        // A fade-out still running would otherwise end by switching the popup off again.
        _showSequence?.Kill();
        (_mission, _progress) = (mission, progress);
        _nameText.Text = mission.DisplayedName;
        _iconImage.Sprite = MissionResourceUtils.LoadIcon(mission.IconSpriteRes);
        _backgroundImage.Colour = ColourOf(mission.Rarity);
        // Needs _mission set above, because the goal is read from it.
        ShowProgress(progress);
        (_progressText.Active, _canvasGroup.Active, _checkMark.Active) = (true, true, false);
        _showSequence = Tween.Sequence(this)
            .Append(_canvasGroup.FadeTo(1, _fadeInDuration).With(_fadeInEase))
            .Join(_canvasGroup.ScaleTo(1, _fadeInDuration).With(_fadeInScaleEase));
    }

    public void AnimateProgress(int targetProgress)
    {
        _progressSequence?.Kill();
        float from = _progress;
        // The new start for a later call, stored at once; the tween below keeps its own starting
        // point in the local variable.
        _progress = targetProgress;
        var sequence = Tween.Sequence(this)
            .Append(Tween.To(() => from, ShowProgress, targetProgress, ProgressSeconds).With(Ease.InOutSine))
            .Call(() => ShowProgress(targetProgress));
        // Only a step that lands exactly on the goal gets the tick. It comes 1 second after the
        // start: 0.5 for the bar and 0.5 of waiting.
        if (targetProgress == _mission.MaxProgress)
            sequence.Wait(SecondsBeforeCheckMark).Call(TickOff).Append(_checkMark.Punch(1.1f, 0.2f, swings: 2));
        _progressSequence = sequence;
    }

    public void Hide(bool instant)
    {
        _showSequence?.Kill();
        // The instant way sets the end state directly, including the small scale from which Show
        // grows the popup.
        if (instant)
        {
            (_canvasGroup.Scale, _canvasGroup.Alpha, _canvasGroup.Active) = (new(HiddenScale), 0, false);
            return;
        }

        _showSequence = Tween.Sequence(this)
            .Append(_canvasGroup.FadeTo(0, _fadeOutDuration).With(_fadeOutEase))
            .Join(_canvasGroup.ScaleTo(HiddenScale, _fadeInDuration).With(_fadeOutScaleEase))
            .Call(() => _canvasGroup.Active = false);
    }

    void ShowProgress(float progress)
    {
        _progressBar.SetSizePercentage(_mission.GetProgressPercentage01(progress));
        // The cast cuts off the fraction, so 2.9 still reads as 2 and the number rises only once
        // the bar has got there.
        SetProgressText(_progressText, (int)progress, _mission.MaxProgress);
    }

    void TickOff()
    {
        (_progressText.Active, _checkMark.Active) = (false, true);
        Sounds.Cue("MissionComplete");
    }
}
