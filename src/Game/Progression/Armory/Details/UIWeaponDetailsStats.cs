namespace Zarvel.Game.Progression;

/// <summary>The five bars that describe a gun, with what its next level adds to the damage.</summary>
public sealed class UIWeaponDetailsStats : Component
{
    public required UIWeaponDetailsStatsItem _statAccuracy;
    public required UIWeaponDetailsStatsItem _statDamage;
    public required UIWeaponDetailsStatsItem _statFireRate;
    public required UIWeaponDetailsStatsItem _statRange;
    public required UIWeaponDetailsStatsItem _statMagazine;

    /// <summary>Of one ray at the closest range. Base and increase are rounded apart, halves to the even neighbour.</summary>
    public static int DamageAt(WeaponSettingsSO gun, int level)
    {
        var damage = gun.PlayerDamage.Data[0].Damage;
        var percent = level < gun.LevelUpgrades.Length ? gun.LevelUpgrades[level].DamageIncrease : 0;
        return (int)MathF.Round(damage) + (int)MathF.Round(damage * percent / 100f);
    }

    public void Show(WeaponSettingsSO gun, int level, bool canRise)
    {
        var damage = DamageAt(gun, level);
        var gain = canRise && level + 1 < gun.LevelUpgrades.Length ? DamageAt(gun, level + 1) - damage : 0;
        _statDamage.SetValue(damage, gun.PatternData is { } pattern ? $"{damage}x{pattern.Recoil.Length}" : $"{damage}", gain);
        _statAccuracy.SetValue(gun.WeaponDetailsStats.Accuracy, 0);
        _statFireRate.SetValue(gun.WeaponDetailsStats.FireRate, 0);
        _statRange.SetValue(gun.WeaponDetailsStats.Range, 0);
        _statMagazine.SetValue(gun.AutoFireShots, 0);
    }
}
