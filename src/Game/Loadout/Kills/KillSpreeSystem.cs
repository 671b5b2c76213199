namespace Zarvel.Game.Loadout;

/// <summary>Rewards kills without a death between them; after the greatest spree the count starts over.</summary>
public sealed class KillSpreeSystem : PlayerServerStateBase
{
    readonly KillSpreeAchievementData[] _achievements;
    int _killCounter;

    public KillSpreeSystem(PlayerServerSystems playerSystem) : base(playerSystem) =>
        _achievements = CopyRules((KillSpreeSO settings) => settings.KillAchievements, "Achievements");

    [Subscribe]
    public void OnServerPlayerKilledEvent(ServerPlayerKilledEvent e)
    {
        if (IsOwn(e.VictimNetId))
            _killCounter = 0;
        if (!KilledAnEnemy(e))
            return;

        _killCounter++;
        var passed = _achievements.FirstWith(_killCounter, rule => rule.RequiredKills);
        if (passed is null)
            return;

        if (_killCounter >= _achievements.Max(rule => rule.RequiredKills))
            _killCounter = 0;
        passed.PassAchievement();
        if (passed.Achievement == Achievements.KillingSpree)
            Data.Stats.KillingSpree++;
        Reward(passed.FameReward, passed.MoneyReward);
        Post(new ServerAchievementPassedEvent(PlayerSystem.Identity, passed));
    }

    public override void ResetData()
    {
        _killCounter = 0;
        foreach (var rule in _achievements)
            rule.ResetData();
    }
}
