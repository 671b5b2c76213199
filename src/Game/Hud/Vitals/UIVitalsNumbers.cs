/*
 * Polls the local player's vitals each frame and writes them to the labels, leaving the last
 * figures in place while there is no player.
 */
namespace Zarvel.Game.Hud;

/// <summary>The local player's health and armour in figures; a hero without armour has no armour parts.</summary>
public sealed class UIVitalsNumbers : Component, IFrameStep
{
    public required Label _health;
    public required Label _maxHealth;
    public required Label _armor;
    public required IReadOnlyList<Widget> _armorParts;
    [Inject] HealthToColorMapSO _healthToColorMap = null!;

    public void FrameStep()
    {
        if (LocalSide.Player?.Vitals is not { } vitals)
            return;

        // Rounded up, so 0.3 health still reads 1 and 0 appears only at zero or below.
        _health.Set(Maths.CeilToInt(Math.Max(vitals.CurrentHealth, 0)));
        _health.Colour = _healthToColorMap.GetColor(armor: 0, vitals.CurrentHealth, vitals.MaxHealth);
        _maxHealth.Set($"/ {Maths.CeilToInt(vitals.MaxHealth)}");
        _armor.Set(Maths.CeilToInt(Math.Max(vitals.CurrentArmor, 0)));
        for (var i = 0; i < _armorParts.Count; i++)
            _armorParts[i].Active = vitals.MaxArmor > 0;
    }
}
