namespace Zarvel.Game.Loadout;

/// <summary>Keeps the share of a fighter's shots that hit somebody.</summary>
public sealed class AccuracyService(PlayerServerSystems playerSystem) : PlayerServerStateBase(playerSystem)
{
    int _shotsFired;
    int _shotsHit;

    [Subscribe]
    public void OnServerWeaponShootEvent(ServerWeaponShootEvent e)
    {
        if (e.Shooter.MappedNetId != PlayerSystem.MappedNetId)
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
