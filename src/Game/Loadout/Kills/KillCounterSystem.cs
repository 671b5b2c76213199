namespace Zarvel.Game.Loadout;

/// <summary>Counts kills of enemies and all deaths, and pays for a kill what the victim's zone offers.</summary>
public sealed class KillCounterSystem(PlayerServerSystems playerSystem) : PlayerServerStateBase(playerSystem)
{
    [Subscribe]
    public void OnServerPlayerKilledEvent(ServerPlayerKilledEvent e)
    {
        if (IsOwn(e.VictimNetId))
        {
            Data.Stats.Deaths++;
            Data.AddFame(Settings.DeathFame);
            return;
        }

        if (!IsOwn(e.KillerNetId) || PlayerSystem.GetPlayerSystem(e.VictimNetId) is not { } victim)
            return;

        if (victim.Data.TeamId == Data.TeamId)
        {
            Data.AddFame(Settings.TeamMateKillFame);
            return;
        }

        Data.Stats.Kills++;
        Reward(Settings.KillFame, KillReward(victim));
    }

    /// <summary>All that it counts stands in the ledger.</summary>
    public override void ResetData()
    {
    }

    int KillReward(PlayerServerSystems victim)
    {
        var zone = PlayerSystem.GameMode.GetZoneAtPosition(victim.Identity.SceneObject.Position);
        return zone?.GetEconomySettings((Ownership)Data.TeamId)?.RewardPerKill ?? 0;
    }
}
