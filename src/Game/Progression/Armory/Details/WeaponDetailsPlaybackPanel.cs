namespace Zarvel.Game.Progression;

/// <summary>The panel that shows a fire mode or a grenade at work.</summary>
public sealed class WeaponDetailsPlaybackPanel : Component
{
    const float FadeSeconds = 2;

    public required Widget _closeButtons;
    public required Button _closeButton;
    public required Button _okButton;
    public float _closeButtonShowDelay = 3;

    /// <summary>What is to be shown; it is set before <see cref="Show"/>.</summary>
    public (WeaponDetailsWeaponIdentifier Item, bool Primary) Subject { get; set; }

    public void Show(bool delayCloseButtons)
    {
        SceneObject.Active = true;
        (_closeButtons.Interactable, _closeButtons.Alpha) = delayCloseButtons ? (false, 0) : (true, 1);
        if (!delayCloseButtons)
            return;

        Tween.Sequence(this)
            .Wait(_closeButtonShowDelay)
            .Call(() => _closeButtons.Interactable = true)
            .Append(_closeButtons.FadeTo(1, FadeSeconds).With(Ease.InSine));
    }

    public void Hide()
    {
        Tween.Kill(this);
        SceneObject.Active = false;
    }

    protected override void OnCreated()
    {
        _closeButton.Clicked += Hide;
        _okButton.Clicked += Hide;
    }
}
