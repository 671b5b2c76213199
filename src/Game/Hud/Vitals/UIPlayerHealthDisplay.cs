namespace Zarvel.Game.Hud;

/// <summary>The local player's bars, and a red rim that flashes at a hit and stays as strong as he is hurt.</summary>
public sealed class UIPlayerHealthDisplay : BusComponent, ILateStep
{
    const float FlashStepSeconds = 0.1f;

    public required Panel _overlayImage;
    public required UIVitalsBar _healthBar;
    public required UIVitalsBar _armorBar;
    float _hurt;
    float _flashFrom;
    float _flashedAt = float.NegativeInfinity;

    [Subscribe]
    public void OnHealthUpdated(LocalPlayerHealthUpdatedEvent e)
    {
        var health = Shares.Of(e.CurrentHealth, e.MaxHealth);
        _hurt = e.MaxHealth > 0 ? 1 - health : 0;
        if (e.CurrentHealth < e.PreviousHealth)
            (_flashFrom, _flashedAt) = (_overlayImage.Opacity, Time.Now);
        _healthBar.SetSizePercentage(health);
    }

    [Subscribe]
    public void OnArmorUpdated(LocalPlayerArmorUpdatedEvent e) => _armorBar.SetSizePercentage(Shares.Of(e.Armor, e.ArmorMax));

    // The flash rises, holds and settles, a step each. By the clock, since a tween for every bullet taken would be garbage.
    public void LateStep()
    {
        var steps = (Time.Now - _flashedAt) / FlashStepSeconds;
        _overlayImage.Opacity = steps < 1
            ? Maths.Lerp(_flashFrom, 1, Ease.OutQuad.At(steps))
            : Maths.Lerp(1, _hurt, Ease.OutQuad.At(Maths.Clamp01(steps - 2)));
    }
}
