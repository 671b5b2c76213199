namespace Zarvel.Game.Hud;

/// <summary>What is left of a slide combo's window; there only for a fighter with the combo perk.</summary>
public sealed class UIComboPerkTimer : BusComponent
{
    public required Panel _comboTimerImage;
    public required Gradient _timerGradient;
    bool _comboPerkEquipped;

    [Subscribe]
    public void OnLocalEquippedPerkUpdated(LocalEquippedPerkUpdatedEvent e)
    {
        _comboPerkEquipped = (e.EquippedPerks & Perk.Combo) != 0;
        UpdateVisibility();
    }

    [Subscribe]
    public void OnSlideComboTimerUpdated(SlideComboTimerUpdatedEvent e) =>
        (_comboTimerImage.Fill, _comboTimerImage.Colour) = (e.TimerValueNormalized, _timerGradient.Evaluate(e.TimerValueNormalized));

    public void UpdateVisibility() => SceneObject.Active = _comboPerkEquipped;

    protected override void OnCreated()
    {
        base.OnCreated();
        UpdateVisibility();
    }
}
