using System.Reflection;

namespace Zarvel.Game.Tests;

/// <summary>A guest's savings and his way home do not depend on his server's honesty.</summary>
public sealed class LyingServerTests : IDisposable
{
    const int Savings = 5000;

    readonly RemoteMatch _network = new();
    readonly TestMatch _host;
    readonly TestGame _guest;

    public LyingServerTests()
    {
        _host = _network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = TestMatch.Quick with { RoundTime = 15 } }));
        _guest = _network.Join(RemoteMatch.PortOf(_host));
        _network.EnterPlay(_guest);
        _guest.Do(() => _guest.Get<UserDataService>().EarnCoins(Savings));
    }

    PlayerTeamController AtHost => RemoteMatch.TwinAt(_host, RemoteMatch.FighterOf(_guest)!);

    int Coins => _guest.Do(() => _guest.Get<UserDataService>().Coins);

    public void Dispose() => _network.Dispose();

    [Theory]
    [InlineData(-5000, 0, Savings)]
    [InlineData(0, 5000, Savings)]
    [InlineData(int.MinValue, int.MaxValue, Savings)]
    [InlineData(int.MaxValue, int.MinValue, Savings + CoinsReporter.MostCoinsAnHour)]
    public void No_sum_costs_him_what_he_had_and_none_is_paid_for_each_game_anew(int money, int paidBefore, int coins)
    {
        var purse = AtHost.Get<PlayerMoneyManager>()!;
        _host.Do(() => purse.ForCoins = money);
        _host.Do(() => purse.PaidBeforeJoining = paidBefore);
        _network.Step(3);

        for (var game = 0; game < 3; game++)
        {
            _guest.Do(() => Post(new RoundStartedEvent(1, 1, false, true)));
            _guest.Do(() => Post(new RoundEndedEvent()));
            _guest.Do(() => Post(new GameEndedEvent()));
        }

        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void Coming_back_to_an_honest_server_pays_nothing_twice()
    {
        _host.Do(() => Post(new AddMoneyEvent { MappedId = AtHost.Identity.MappedNetId, Money = 500 }));
        for (var round = 0; round < 2; round++)
        {
            var ends = _guest.Do(() => new EventLog<RoundEndedEvent>());
            _network.RunUntil(() => ends.Count > 0, seconds: 60);
            _network.Step(3);
            Assert.Equal(Savings + Values.Get<CoinsSettings>().CoinsFor(AtHost.Get<PlayerMoneyManager>()!.ForCoins), Coins);

            _guest.Do(_guest.Get<NewNetworkManager>().Stop);
            _network.RunUntil(() => _guest.Do(() => Scenes.Get(ScenePaths.Client)) is not null);
            _guest.Do(_guest.Get<GameLauncher>().ReconnectToLast);
            _network.RunUntil(() => RemoteMatch.FighterOf(_guest) is { JoinedTeam: true });
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_end_that_leads_nowhere_leaves_him_a_way_out(bool serverGoesAway)
    {
        AnnounceTheEnd();

        if (serverGoesAway)
        {
            _network.Remove(_host);
            _network.RunUntil(() => _guest.Do(() => Scenes.Get(ScenePaths.Client)) is not null);
            return;
        }

        _network.Run(10);
        _guest.Do(() => _guest.Tap("Escape"));
        Assert.NotNull(_guest.Do(() => Scenes.Find<MatchMenuActivity>()));
    }

    [Fact]
    public void An_end_announced_again_and_again_does_not_hold_him()
    {
        for (var second = 0; second < 25 && _guest.Do(() => NetworkManager.IsClient); second++)
            AnnounceTheEnd();

        Assert.False(_guest.Do(() => NetworkManager.IsClient));
    }

    [Fact]
    public void Taken_along_to_the_next_match_he_still_gets_home_when_the_line_is_lost()
    {
        var before = _guest.Do(_guest.Get<GameModeBase>);
        AnnounceTheEnd();
        _host.Do(() => _host.Get<NewNetworkManager>().ChangeScene(_host.Get<NewNetworkManager>().OnlineScene));
        _network.RunUntil(() => _guest.Do(() => Scenes.Find<GameModeBase>()) is { } mode && mode != before);
        _network.Run(1);

        _network.Remove(_host);

        _network.RunUntil(() => _guest.Do(() => Scenes.Get(ScenePaths.Client)) is not null);
    }

    void AnnounceTheEnd()
    {
        var announce = typeof(GameModeBase).GetMethod("BroadcastEndGameToClients", BindingFlags.Instance | BindingFlags.NonPublic)!;
        _host.Do(() => announce.Invoke(_host.Mode, [1, RoundResults.SerializeResults([])]));
        _network.Run(1);
    }
}
