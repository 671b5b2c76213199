namespace Zarvel.Game.Progression;

/// <summary>The five bars that describe a gun, with what its next level adds to the damage; of a grenade only the damage.</summary>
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
        var rises = canRise && level + 1 < gun.LevelUpgrades.Length;
        var gain = rises ? DamageAt(gun, level + 1) - damage : 0;
        var share = rises ? gun.LevelUpgrades[level + 1].DamageIncrease - gun.LevelUpgrades[level].DamageIncrease : 0;
        ShowOnlyDamage(false);
        _statDamage.SetValue(
            damage, gun.PatternData is { } pattern ? $"{damage}x{pattern.Recoil.Length}" : $"{damage}",
            gain > 0 ? $"{gain}" : PercentOrNone(share));
        _statAccuracy.SetValue(gun.WeaponDetailsStats.Accuracy, 0);
        _statFireRate.SetValue(gun.WeaponDetailsStats.FireRate, 0);
        _statRange.SetValue(gun.WeaponDetailsStats.Range, 0);
        _statMagazine.SetValue(gun.AutoFireShots, 0);
    }

    /// <summary>In percent of the first level's.</summary>
    public void Show(GranadeSO grenade, int level)
    {
        var damage = 100 + grenade.LevelUpgrades.ElementAtOrDefault(level).DamageIncrease;
        ShowOnlyDamage(true);
        _statDamage.SetValue(
            damage, $"{damage} %", PercentOrNone(100 + grenade.LevelUpgrades.ElementAtOrDefault(level + 1).DamageIncrease - damage));
    }

    void ShowOnlyDamage(bool only)
    {
        foreach (var stat in (UIWeaponDetailsStatsItem[])[_statAccuracy, _statFireRate, _statRange, _statMagazine])
            stat.SceneObject.Active = !only;
    }

    /// <summary>A gain too small to be told in whole points of damage is one all the same.</summary>
    static string PercentOrNone(int share) => share > 0 ? $"{share} %" : "";
}
