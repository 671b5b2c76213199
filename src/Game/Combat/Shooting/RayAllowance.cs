namespace Zarvel.Game.Combat;

/// <summary>How many rays a server takes from one guest: a few times what his weapon can fire.</summary>
sealed class RayAllowance
{
    const float TimesTheWeaponsRate = 3;

    /// <summary>What he may have saved up, for the shots that a stalled line delivers all at once.</summary>
    const float SecondsSavedAtMost = 1.5f;

    double _spentUntil = double.NegativeInfinity;

    public bool TryTake(WeaponSettingsSO weapon)
    {
        var raysAtOnce = Ballistics.Pellets(weapon).Length * Math.Max(weapon.BurstRate, 1);
        var secondsAShot = Math.Max(weapon.AutoFireShotsDelaySeconds, 1 / App.Current.Rate);
        var cost = Math.Min(secondsAShot / TimesTheWeaponsRate, SecondsSavedAtMost / 2) / raysAtOnce;
        var until = Math.Max(_spentUntil, Time.RealNow - SecondsSavedAtMost) + cost;
        if (until > Time.RealNow)
            return false;

        _spentUntil = until;
        return true;
    }
}
