namespace Zarvel.Game.Tests;

public sealed class RewardTests
{
    [Fact]
    public void Damage_to_enemies_pays_for_every_full_share_and_keeps_the_rest()
    {
        using var yard = new BotYard();
        var money = yard.Player.SceneObject.Need<PlayerMoneyManager>();
        var share = Values.Named<EconomyDamageSO>("Away").RewardPerDamage;

        Assert.Equal(2 * share, PayFor(yard.Enemy, 25));
        Assert.Equal(0, PayFor(yard.Ally, 50));
        Assert.Equal(0, PayFor(yard.Enemy, 4));
        Assert.Equal(share, PayFor(yard.Enemy, 1));

        int PayFor(PlayerTeamController victim, float damage)
        {
            var before = money.Money;
            var (dealer, taker) = (yard.Player.Identity.MappedNetId, victim.Identity.MappedNetId);
            Post(new ServerPlayerDealDamageEvent { KillerNetId = dealer, VictimNetId = taker, PossibleDamage = damage });
            return money.Money - before;
        }
    }

    [Fact]
    public void The_coins_of_a_match_are_a_share_of_what_was_earned_whatever_was_spent_and_half_of_them_wait_for_its_end()
    {
        using var yard = new BotYard();
        var (reporter, profile) = (yard.Get<CoinsReporter>(), yard.Get<UserDataService>());
        var before = profile.Data.CoinsEarned;

        var player = yard.Player.Identity.MappedNetId;
        var share = Values.Get<CoinsSettings>().MoneyPerCoin;
        reporter.OnRoundEndedEvent(default);
        Assert.Equal(0, profile.Data.CoinsEarned - before);

        foreach (var money in (int[])[100 * share - 1, 1, 60 * share])
        {
            Post(new AddMoneyEvent(money, player));
            reporter.OnRoundEndedEvent(default);
            Post(new SpendMoneyEvent(player, 200));
        }

        Assert.Equal(80, profile.Data.CoinsEarned - before);

        Post(new GameEndedEvent());
        Assert.Equal(160, profile.Data.CoinsEarned - before);

        // What the scene's next game brings is shared in the same way.
        Post(new RoundStartedEvent(1, 1, false, true));
        Post(new AddMoneyEvent(40 * share, player));
        reporter.OnRoundEndedEvent(default);
        Assert.Equal(180, profile.Data.CoinsEarned - before);
    }

    [Theory]
    [InlineData(MatchType.League, 100)]
    [InlineData(MatchType.None, 0)]
    public void The_trainings_match_pays_coins_only_the_first_time(MatchType type, int coins)
    {
        using var match = new TestMatch(new MatchPlan
        {
            Bots = false, BeforeStart = launch => launch.MatchMetadata = new() { MatchType = type, FakeGame = true },
        });
        var before = match.Get<UserDataService>().Coins;
        Post(new AddMoneyEvent(100 * Values.Get<CoinsSettings>().MoneyPerCoin, match.Player.Identity.MappedNetId));

        Post(new GameEndedEvent(match.Player.TeamId, []));

        Assert.Equal(coins, match.Get<UserDataService>().Coins - before);
    }

    [Fact]
    public void Money_that_arrives_after_the_end_of_the_match_becomes_coins_too()
    {
        using var yard = new BotYard();
        var profile = yard.Get<UserDataService>();
        Post(new GameEndedEvent());
        var before = profile.Coins;

        Post(new AddMoneyEvent(138 * Values.Get<CoinsSettings>().MoneyPerCoin, yard.Player.Identity.MappedNetId));

        Assert.Equal(138, profile.Coins - before);
    }
}
