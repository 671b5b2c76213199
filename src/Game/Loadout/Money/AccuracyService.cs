namespace Zarvel.Game.Loadout;

/// <summary>Keeps the share of a fighter's shots that hit somebody.</summary>
public sealed class AccuracyService(PlayerServerSystems playerSystem) : PlayerServerStateBase(playerSystem)
{
    int _shotsFired;
    int _shotsHit;

    /// <summary>Where nobody can be hurt, as in a warm-up, no shot is a hit, and none shall be a miss.</summary>
    [Subscribe]
    public void OnServerWeaponShootEvent(ServerWeaponShootEvent e)
    {
        if (e.Shooter.MappedNetId != PlayerSystem.MappedNetId || !PlayerSystem.GameMode.CanApplyDamage())
            return;

        _shotsFired++;
        UpdateAccuracy();
    }

    [Subscribe]
    public void OnServerPlayerDealDamageEvent(ServerPlayerDealDamageEvent e)
    {
        if (e.KillerNetId != PlayerSystem.MappedNetId || e.KillerNetId == e.VictimNetId || e.DamageSource != DamageSource.Weapon)
            return;

        _shotsHit++;
        UpdateAccuracy();
    }

    public override void ResetData() => (_shotsFired, _shotsHit) = (0, 0);

    void UpdateAccuracy() => PlayerSystem.Data.Stats.Accuracy = _shotsFired == 0 ? 0 : 100f * _shotsHit / _shotsFired;
}
