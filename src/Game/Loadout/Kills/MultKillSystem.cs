namespace Zarvel.Game.Loadout;

/// <summary>Rewards kills that follow each other quickly.</summary>
public sealed class MultKillSystem : PlayerServerStateBase
{
    readonly MultiKillAchievement[] _achievements;

    /// <summary>The rule that would be passed next; none while no chase runs.</summary>
    MultiKillAchievement? _chased;
    int _currentKills;
    float _timer;

    public MultKillSystem(PlayerServerSystems playerSystem) : base(playerSystem) =>
        _achievements = CopyRules((MultiKillSystemSO settings) => settings.Achievements, "KillAchievements");

    // Kept, so that a kill makes no garbage.
    Predicate<MultiKillAchievement> IsAhead => field ??= rule => rule.RequiredKills > _currentKills;

    [Subscribe]
    public void OnServerPlayerKilledEvent(ServerPlayerKilledEvent e)
    {
        if (!KilledAnEnemy(e))
            return;

        _timer = 0;
        if (_chased is null)
            ChaseNextRule();
        if (_chased is null)
        {
            Log.Info("No rules Selected");
            return;
        }

        if (!_chased.CheckIfPassed(++_currentKills))
            return;
        Pass(_chased);
        ChaseNextRule();
    }

    public override void OnUpdate()
    {
        if (_chased is null)
            return;

        _timer += Time.Delta;
        if (_timer >= _chased.TimeFromLastKill)
            ClearChase();
    }

    public override void ResetData()
    {
        ClearChase();
        foreach (var rule in _achievements)
            rule.ResetData();
    }

    void Pass(MultiKillAchievement rule)
    {
        rule.PassAchievement();
        switch (rule.Achievement)
        {
            case Achievements.DoubleKill:
                Data.Stats.DoubleKills++;
                break;
            case Achievements.TrippleKill:
                Data.Stats.TrippleKills++;
                break;
            case Achievements.QuadraKill:
                Data.Stats.QuadraKills++;
                break;
        }

        Post(new ServerAchievementPassedEvent(PlayerSystem.Identity, rule));
        Reward(rule.FameReward, rule.MoneyReward);
    }

    void ChaseNextRule()
    {
        _chased = Array.Find(_achievements, IsAhead);
        if (_chased is null)
            ClearChase();
    }

    void ClearChase() => (_chased, _currentKills, _timer) = (null, 0, 0);

    /// <summary>So many kills, the last one within so many seconds of the one before.</summary>
    public sealed record MultiKillAchievement : KillAchievement
    {
        public required float TimeFromLastKill { get; init; }

        public bool CheckIfPassed(int kills) => kills == RequiredKills;
    }
}
