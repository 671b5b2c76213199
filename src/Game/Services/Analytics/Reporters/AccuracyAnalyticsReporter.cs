/*
 * Counts the local player's shots and hits per weapon from server events and, when the match ends,
 * sends one accuracy event for each weapon fired often enough. The counts are not reset after a
 * report, so they span the reporter's whole life.
 */
using WeaponType = Zarvel.Game.Combat.WeaponSettingsSO.WeaponType;

namespace Zarvel.Game.Services;

/// <summary>Reports the local player's hits per shot with each weapon. Only a host hears of them.</summary>
public sealed class AccuracyAnalyticsReporter : LocalPlayerReporter
{
    readonly Dictionary<WeaponType, WeaponAccuracy> _accuracyPerWeapon = [];

    [Subscribe]
    public void OnServerWeaponShootEvent(ServerWeaponShootEvent e)
    {
        // Until the local player is known the right side is null, which equals no id, so nothing
        // is counted.
        if (e.Shooter.MappedNetId == LocalPlayer?.NetId)
            Of(e.WeaponType).ShotsFired++;
    }

    [Subscribe]
    public void OnServerPlayerDealDamageEvent(ServerPlayerDealDamageEvent e)
    {
        if (e.DamageSource == DamageSource.Weapon && e.KillerNetId == LocalPlayer?.NetId && e.VictimNetId != e.KillerNetId)
            Of(e.WeaponType).ShotsHit++;
    }

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        foreach (var (weapon, count) in _accuracyPerWeapon.Where(entry => entry.Value.IsApplicableForAnalytics))
        {
            Dictionary<string, object?> parameters = new() { ["Weapon"] = weapon.ToString(), ["Accuracy"] = count.Accuracy };
            Analytics.Event(AnalyticsEvent.PlayerAccuracy, parameters);
        }
    }

    /// <summary>
    /// The entry is made on first use, by a shot or by a hit.
    /// </summary>
    WeaponAccuracy Of(WeaponType weapon) => _accuracyPerWeapon.GetValueOrDefault(weapon) ?? (_accuracyPerWeapon[weapon] = new());

    sealed class WeaponAccuracy
    {
        const int ShotsThatSayNothing = 5;

        public int ShotsFired { get; set; }
        public int ShotsHit { get; set; }
        /// <summary>
        /// The sixth shot is the first that qualifies, which also keeps Accuracy from dividing by
        /// zero.
        /// </summary>
        public bool IsApplicableForAnalytics => ShotsFired > ShotsThatSayNothing;

        /// <summary>Above 1 when several pellets of a shot hit.</summary>
        public float Accuracy => (float)ShotsHit / ShotsFired;
    }
}
