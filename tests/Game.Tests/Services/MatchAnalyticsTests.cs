using System.Text.RegularExpressions;
using WeaponType = Zarvel.Game.Combat.WeaponSettingsSO.WeaponType;

namespace Zarvel.Game.Tests;

/// <summary>What the reporters send, as the developers' adapter writes it to the log.</summary>
public sealed partial class MatchAnalyticsTests
{
    readonly List<string> _sent = [];

    [Fact]
    public void A_match_is_reported_from_the_side_of_the_local_team()
    {
        using var match = new TestMatch(new MatchPlan { Bots = false, Team = 2, Settings = TestMatch.Quick }, change: Listen);
        match.RunUntil(GamePhase.Attack);
        var enemy = match.SpawnDummy(default, 0, team: 1);
        Post(new RoundStartedEvent(2, 5, false, false));
        Assert.Equal(["AppStart", "LaunchGameComplete", "MatchStart"], Names().Intersect(["AppStart", "LaunchGameComplete", "MatchStart"]));
        Assert.Single(Names(), "MatchStart");

        _sent.Clear();
        enemy.TakeHit(1000, DamageSource.Grenade, from: match.Player);
        match.Step(2);
        match.Player.Kill();
        match.Step(2);
        Assert.Equal(["Kill", "KillDeathRatio"], Names().Where(name => name is "Kill" or "Death" or "KillDeathRatio").Order());

        _sent.Clear();
        Post(new ServerMatchEndedEvent(WinnerTeamId: 2, TeamBlueZones: 1, TeamRedZones: 3));
        Assert.Equal(["MatchEnd", "MatchWon", "MatchEndStats"], Names());
        Assert.Equal("MatchEndStats MatchNumber: 0 Attempt: 0 Kills: 1 Deaths: 0 TeamScore: 3 OpposingTeamScore: 1", _sent[^1]);
    }

    [Theory]
    [InlineData(0, 6f, "RoundEnded Break")]
    [InlineData(2, 6f, "RoundEnded RoundLost")]
    [InlineData(1, 4.9f, "RoundEnded RoundWon")]
    [InlineData(1, 5.1f, "RoundEnded RoundWon RoundTimeToScore")]
    public void A_round_is_timed_only_when_won_after_a_real_fight(int winner, float seconds, string sent)
    {
        using var match = new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick }, change: Listen);
        match.RunUntil(GamePhase.Attack);
        Post(new RoundStartedEvent(1, 5, false, false));
        match.Run(seconds);
        _sent.Clear();

        Post(new RoundEndedEvent(1, 5, winner, false, RoundEndReason.Score, false, []));

        Assert.Equal(sent, string.Join(' ', Names()));
    }

    [Fact]
    public void Accuracy_takes_more_than_five_shots()
    {
        using var range = new FiringRange(change: Listen);
        var (own, enemy) = (range.Player.NetId, range.Dummy(new(0, 0, -10)).NetId);
        foreach (var weapon in Enumerable.Repeat(WeaponType.Glock, 5).Concat(Enumerable.Repeat(WeaponType.M4, 6)))
            Post(new ServerWeaponShootEvent(range.Player.Identity, weapon));
        foreach (var source in (DamageSource[])[DamageSource.Weapon, DamageSource.Weapon, DamageSource.Weapon, DamageSource.Grenade])
            Post(new ServerPlayerDealDamageEvent(own, enemy, 1, 1, default, source, WeaponType.M4));

        Post(new ServerMatchEndedEvent(1, 0, 0));

        Assert.Equal("PlayerAccuracy Weapon: M4 Accuracy: 0.5", Assert.Single(_sent, line => line.StartsWith("PlayerAccuracy")));
    }

    [Fact]
    public void Reactions_are_timed_from_the_sight_of_an_enemy()
    {
        using var range = new FiringRange(change: Listen);
        var wall = FiringRange.Block(new(0, 0, 6), new(30, 8, 1), GameLayers.Wall);
        var enemy = range.Dummy(new(5, 0, 14));

        wall.Active = false;
        HitAfter(2);
        HitAfter(1);
        wall.Active = true;
        HitAfter(1);
        Assert.Equal(["TimeToFirstDamage 2"], Timings());

        range.AimAt(enemy.At(BodyPart.BodyPartType.Chest));
        wall.Active = false;
        HitAfter(1, damage: 1000);
        range.Step(2);
        Assert.Equal(["TimeToFirstDamage 2", "TimeToFirstDamage 1", "TimeToFirstDamageFromCenter 1", "TimeToKill 5"], Timings());

        void HitAfter(float seconds, float damage = 1)
        {
            range.Run(seconds);
            enemy.TakeHit(damage, DamageSource.Weapon, from: range.Player);
        }

        IEnumerable<string> Timings() => _sent.Where(line => line.StartsWith("TimeTo"))
            .Select(line => line.Split(' ')).Select(words => $"{words[0]} {float.Parse(words[^1]):0}");
    }

    AppSetup Listen(AppSetup setup) => setup with
    {
        LogOutput = entry =>
        {
            if (entry.Text.StartsWith("AnalyticsEvent:"))
                _sent.Add(Markup().Replace(entry.Text, " ").Trim());
        },
    };

    IEnumerable<string> Names() => _sent.Select(line => line.Split(' ')[0]);

    [GeneratedRegex("(AnalyticsEvent:|</?b>|[{} ])+")]
    private static partial Regex Markup();
}
