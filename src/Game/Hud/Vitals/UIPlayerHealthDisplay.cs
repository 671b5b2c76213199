namespace Zarvel.Game.Hud;

/// <summary>The local player's bars, and a red rim that flashes at a hit and stays as strong as he is hurt.</summary>
public class UIPlayerHealthDisplay : BusComponent
{
    const float FlashStepSeconds = 0.1f;

    public required Panel _overlayImage;
    public required UIVitalsBar _healthBar;
    public required UIVitalsBar _armorBar;
    Tween? _sequence;

    [Subscribe]
    public void OnHealthUpdated(LocalPlayerHealthUpdatedEvent e)
    {
        float health = Shares.Of(e.CurrentHealth, e.MaxHealth);
        float hurt = e.MaxHealth > 0 ? 1 - health : 0;
        _sequence?.Kill();
        if (e.CurrentHealth < e.PreviousHealth) Flash(hurt);
        else _overlayImage.Opacity = hurt;
        _healthBar.SetSizePercentage(health);
    }

    [Subscribe]
    public void OnArmorUpdated(LocalPlayerArmorUpdatedEvent e) => _armorBar.SetSizePercentage(Shares.Of(e.Armor, e.ArmorMax));

    void Flash(float settlesAt) => _sequence = Tween.Sequence(this)
        .Append(_overlayImage.OpacityTo(1, FlashStepSeconds))
        .Wait(FlashStepSeconds)
        .Append(_overlayImage.OpacityTo(settlesAt, FlashStepSeconds));
}
