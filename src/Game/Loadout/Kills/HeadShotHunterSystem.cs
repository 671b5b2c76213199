namespace Zarvel.Game.Loadout;

/// <summary>Rewards each kill by a headshot, and counts an award for every few.</summary>
public sealed class HeadShotHunterSystem(PlayerServerSystems playerSystem) : PlayerServerStateBase(playerSystem)
{
    int _headShotHunterAchivementsCounter;

    [Subscribe]
    public void OnServerPlayerKilledEvent(ServerPlayerKilledEvent e)
    {
        if (!e.Headshot || !KilledAnEnemy(e))
            return;

        Data.Stats.Headshots++;
        Reward(Settings.HeadShotFameReward, Settings.HeadShotMoneyReward);
        if (++_headShotHunterAchivementsCounter < Settings.HeadshotsRequired)
            return;

        _headShotHunterAchivementsCounter = 0;
        Data.Stats.HeadShotHunter++;
    }

    public override void ResetData() => _headShotHunterAchivementsCounter = 0;
}
