namespace Zarvel.Game.Hud;

/// <summary>A gauge that follows an energy smoothly, and is there only until that is full again.</summary>
public abstract class UIEnergyProgress : BusComponent, IFrameStep
{
    const float FollowSpeed = 10;
    const float CaughtUp = 0.01f;
    const float FadeInSeconds = 0.2f;
    const float FadeOutSeconds = 0.35f;
    const float FadeOutDelay = 0.1f;

    public required Widget _canvasGroup;
    readonly ValueChangeObserver _observer = new(rest: 1);
    FadingGroup _gauge = null!;
    float _displayed = 1;

    /// <summary>Of the energy's maximum.</summary>
    protected float Share { get; set; } = 1;

    public void FrameStep()
    {
        _displayed = Maths.Lerp(_displayed, Share, Time.Delta * FollowSpeed);
        Show(_displayed);
        _observer.Observe(Share, Time.Delta);
        if (_observer.Changed || Share - _displayed > CaughtUp)
            _gauge.Show(FadeInSeconds, Ease.InSine);
        else
            _gauge.Hide(FadeOutSeconds, Ease.OutSine, FadeOutDelay);
    }

    protected abstract void Show(float share);

    protected override void OnCreated()
    {
        _gauge = new FadingGroup(_canvasGroup);
        base.OnCreated();
    }
}
