namespace Zarvel.Game.Progression;

/// <summary>One blueprint card: it bounces in, counts its points up, and celebrates when they are enough.</summary>
public sealed class UILootBoxCardView : Component
{
    public static readonly int BounceIn = Animator.Hash("BlueprintBounceIn");
    public static readonly int Unlocked = Animator.Hash("BlueprintUnlocked");
    public static readonly int SlideLeft = Animator.Hash("BlueprintSlideLeft");
    public static readonly int SlideRight = Animator.Hash("BlueprintSlideRight");
    public static readonly int AnimationTime = Animator.Hash("AnimationTime");

    public required Widget _content;
    public required Picture _mainImage;
    public required Label _nameText;
    public required Label _pointsText;
    public required Widget _unlockedMarker;
    public required Widget _ownedMarker;
    public required Animator _animator;
    public required UIDeltaSizeProgressBar _progressBar;

    UICardViewData _data = null!;
    bool _skipFlag;
    bool _skipAll;

    public event Action? AnimationCompleted;

    public bool IsProgressCompleted { get; private set; }
    public bool IsAnimationCompleted { get; private set; }
    public bool AnimationIsRunning { get; private set; }

    public int CurrentPoints
    {
        get;
        set
        {
            field = value;
            PointsBar.Show(_pointsText, _progressBar, value, _data.RequiredPoints);
        }
    }

    protected override void OnDisabled() => Complete();

    public void SetData(UICardViewData cardData)
    {
        _data = cardData;
        (_nameText.Text, _mainImage.Sprite, CurrentPoints) = (cardData.Name, cardData.CardSprite, cardData.CurrentPoints);
        _progressBar.SceneObject.Active = _pointsText.Active = !cardData.Owned;
        (_ownedMarker.Active, _unlockedMarker.Active) = (cardData.Owned, false);
    }

    public void ActivateCard(float animationDelay, BluePrintsBehaviour timings)
    {
        StopRoutines();
        Run(AnimateCard(animationDelay, timings));
    }

    /// <summary>Cuts the running phase short, or that and all that follow.</summary>
    public void Skip(bool skipAll)
    {
        Log.Info("Skip");
        (_skipAll, _skipFlag) = (skipAll, true);
    }

    public void BluePrintSlideLeft() => _animator.SetBool(SlideLeft, true);

    public void BluePrintSlideRight() => _animator.SetBool(SlideRight, true);

    public void Complete()
    {
        (IsProgressCompleted, IsAnimationCompleted, AnimationIsRunning) = (true, true, false);
        AnimationCompleted?.Invoke();
    }

    IEnumerator<Wait> AnimateCard(float delay, BluePrintsBehaviour timings)
    {
        (IsAnimationCompleted, AnimationIsRunning, _content.Active) = (false, true, false);
        yield return Wait.Seconds(delay);
        _content.Active = true;
        yield return Wait.For(Run(Motion(BounceIn, timings.BounceStartAnimationTime)));

        if (!_data.Owned && !_data.ReadyToClaim)
            yield return Wait.For(Run(Phase(timings.ProgressAnimationTime, CountUp)));

        if (CurrentPoints == _data.RequiredPoints)
        {
            Log.Info("UnlockAnimation -> 2");
            _unlockedMarker.Active = !_data.Owned;
            yield return Wait.For(Run(Motion(Unlocked, timings.UnlockedAnimationTime)));
        }

        Complete();
    }

    void CountUp(float share)
    {
        var end = Math.Min(_data.CurrentPoints + _data.AddedPoints, _data.RequiredPoints);
        CurrentPoints = Maths.RoundToInt(float.Lerp(_data.CurrentPoints, end, share));
    }

    IEnumerator<Wait> Motion(int motion, float seconds)
    {
        _animator.SetFloat(AnimationTime, 0);
        _animator.SetBool(motion, true);
        yield return Wait.For(Run(Phase(seconds, share => _animator.SetFloat(AnimationTime, share))));
        _animator.SetBool(motion, false);
    }

    IEnumerator<Wait> Phase(float seconds, Action<float> show)
    {
        yield return Wait.FrameEnd;
        for (var elapsed = 0f; elapsed < seconds && !_skipFlag;)
        {
            _skipFlag = _skipAll;
            elapsed += Time.Delta;
            show(Maths.Clamp01(elapsed / seconds));
            yield return Wait.Frame;
        }

        _skipFlag = false;
        show(1);
    }
}
