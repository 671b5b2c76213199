namespace Zarvel.Game.Loadout;

/// <summary>Pays a fighter for the damage he deals to enemies, at the rate of the zone in which they stand.</summary>
public sealed class DamageRewardService(PlayerServerSystems playerSystem, GameModeBase gameMode) : PlayerServerStateBase(playerSystem)
{
    /// <summary>Dealt, but not paid for yet. It carries over from round to round.</summary>
    public float Damage { get; private set; }

    [Subscribe]
    public void OnServerPlayerDealDamageEvent(ServerPlayerDealDamageEvent e)
    {
        var ledger = PlayerSystem.Data;
        if (e.KillerNetId != PlayerSystem.MappedNetId || PlayerSystem.GetPlayerSystem(e.VictimNetId) is not { } victim)
            return;
        if (victim.Data.TeamId == ledger.TeamId)
            return;

        Damage += e.PossibleDamage;
        var zone = gameMode.GetZoneAtPosition(victim.Identity.SceneObject.Position);
        if (zone?.GetEconomySettings((Ownership)ledger.TeamId) is not { DamageToGetReward: > 0 } rates)
            return;

        var shares = (int)(Damage / rates.DamageToGetReward);
        if (shares == 0)
            return;

        Damage -= shares * rates.DamageToGetReward;
        ledger.AddMoney(shares * rates.RewardPerDamage);
    }

    public override void ResetData() => Damage = 0;
}
