namespace Zarvel.Game.Tests;

/// <summary>Whoever leaves a match and joins again goes on as he was: it is no way to be whole, or to be back sooner.</summary>
public sealed class RejoinTests : IDisposable
{
    readonly RemoteMatch _network = new();
    TestMatch _host = null!;
    TestGame _guest = null!;

    public void Dispose() => _network.Dispose();

    PlayerTeamController Fighter => RemoteMatch.TwinAt<PlayerTeamController>(_host, RemoteMatch.FighterOf(_guest)!);

    [Fact]
    public void Who_was_hurt_still_is()
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        _host.Do(() => Fighter.TakeHit(Fighter.Vitals.CurrentArmor + Fighter.Vitals.CurrentHealth - 10, DamageSource.Weapon, _host.Player));
        Assert.Equal((10, 0), (Fighter.Vitals.CurrentHealth, Fighter.Vitals.CurrentArmor));

        LeaveAndJoin();
        _network.EnterPlay(_guest);
        Assert.Equal((true, 0), (Fighter.Vitals.IsAlive, Fighter.Vitals.CurrentArmor));
        Assert.InRange(Fighter.Vitals.CurrentHealth, 10, 14);
    }

    [Fact]
    public void Who_was_scratched_in_bought_armour_comes_back_in_his_heros_own()
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        var own = Fighter.Vitals.MaxArmor;
        _host.Do(() => Fighter.Vitals.PutOnArmor(ArmorType.armor2));
        _host.Do(() => Fighter.TakeHit(1, DamageSource.Weapon, _host.Player));

        LeaveAndJoin();
        _network.EnterPlay(_guest);
        Assert.Equal((own, own), (Fighter.Vitals.CurrentArmor, Fighter.Vitals.MaxArmor));
    }

    [Fact]
    public void Who_fell_waits_as_long_as_if_he_had_stayed()
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        var wait = FallAndWait();
        _host.Do(Fighter.Vitals.Suicide);
        var left = _host.Do(() => Time.Now);
        LeaveAndJoin();
        _network.Run(0.5f);
        Assert.Empty(_guest.Do(() => Scenes.FindAll<UIMessegeItem>(inactive: false)));
        _network.RunUntil(() => Fighter.Vitals.IsAlive);

        Assert.Equal(wait, _host.Do(() => Time.Now) - left, 0.2f);
        _network.RunUntil(() => Fighter.State == PlayerTeamController.PlayerState.Alive);
        Assert.Equal(Fighter.Vitals.MaxHealth, Fighter.Vitals.CurrentHealth);

        float FallAndWait()
        {
            _host.Do(Fighter.Vitals.Suicide);
            return _network.RunUntil(() => Fighter.Vitals.IsAlive);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Between_equal_teams_he_comes_back_to_his_own(bool crashes)
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        _host.Do(() => _host.SpawnIdleBot(2));
        ComeBack(crashes);
        Assert.Equal(2, Fighter.TeamId);
    }

    [Fact]
    public void Who_crashed_before_he_had_a_team_still_gets_one()
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        _host.Do(() => _host.SpawnIdleBot(2));
        _guest.Do(_guest.Get<NewNetworkManager>().Stop);
        _network.RunUntil(() => _guest.Do(() => Scenes.Active.Path) == ScenePaths.Client);
        var requests = _guest.Do(() => new EventLog<JoinTeamRequestEvent>());
        _guest.Do(_guest.Get<GameLauncher>().ReconnectToLast);
        _network.RunUntil(() => requests.Count > 0);
        _network.Freeze(_guest);
        _network.Run(3);

        StartAndJoin();
    }

    [Fact]
    public void Who_was_away_has_earned_nothing_meanwhile()
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        var ledger = _host.Get<KillSystemManager>().GetPlayerSystem(Fighter.Identity.MappedNetId)!.Data;
        _guest.Do(_guest.Get<NewNetworkManager>().Stop);
        _network.RunUntil(() => _host.Mode.TeamPlayers.Count == 1);
        var left = (ledger.Money, ledger.Stats.Fame);
        _host.Do(() => Post(new ServerPlayerZoneEarnMoneyEvent(Ownership.Team2, 100)));
        Assert.Equal(left, (ledger.Money, ledger.Stats.Fame));
    }

    [Fact]
    public void Whose_game_had_crashed_when_a_round_was_paid_gets_his_coins_with_the_next() =>
        AssertPaidAfterACrash(PlayerStateData.ShareOfLeavers(1000), () => Post(new RoundEndedEvent()), () => Post(new RoundEndedEvent()));

    [Fact]
    public void Whose_game_had_crashed_before_the_end_gets_all_his_coins_as_the_next_game_begins() =>
        AssertPaidAfterACrash(1000, () => Post(new GameEndedEvent()), () => Post(new RoundStartedEvent()));

    [Fact]
    public void Who_is_still_away_as_the_next_game_begins_gets_his_coins_with_its_first_round() => AssertPaidAfterACrash(
        1000,
        () =>
        {
            Post(new GameEndedEvent());
            _network.RunUntil(() => _host.Mode.TeamPlayers.Count == 1);
            Post(new RoundStartedEvent());
        },
        () => Post(new RoundEndedEvent()));

    [Fact]
    public void Whose_game_had_crashed_before_the_last_games_end_gets_all_his_coins_as_he_comes_back() =>
        AssertPaidAfterACrash(1000, () => _host.Mode.DebugWin(1), () => { });

    [Fact]
    public void Who_comes_back_just_as_the_game_ends_is_paid_no_round_twice()
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        var coins = CoinsOfTheGuest();
        _host.Do(() => Post(new AddMoneyEvent(1000, Fighter.Identity.MappedNetId)));
        _network.Run(0.5f);
        _guest.Do(() => Post(new RoundEndedEvent()));
        Crash();
        _guest = _network.Join(RemoteMatch.PortOf(_host), folder: _guest.App.Setup.Folder);
        _network.RunUntil(() => RemoteMatch.FighterOf(_guest) is { JoinedTeam: false });
        _host.Do(() => Post(new GameEndedEvent()));
        _guest.Do(() => Post(new GameEndedEvent()));
        _network.RunUntil(() => RemoteMatch.FighterOf(_guest) is { JoinedTeam: true });
        _network.Run(0.5f);

        Assert.Equal(Values.Get<CoinsSettings>().CoinsFor(1000), CoinsOfTheGuest() - coins);
    }

    [Theory]
    [InlineData("Yard", false)]
    [InlineData("Yard", true)]
    [InlineData("Territory", false)]
    public void Who_fell_in_a_sudden_death_looks_on_and_no_second_death_is_booked(string mode, bool crashes)
    {
        Begin(mode == "Yard"
            ? new MatchPlan { Settings = TestMatch.Quick with { GameTime = 4, OverTimeViewTime = 0.1f } }
            : MatchPlan.Of(mode) with { Parts = new TerritoryParts { Settings = Values.Get<TerritoryModeSettingsSO>() with { RoundTime = 4 } } });
        var mate = _host.Do(() => _host.SpawnIdleBot(2));
        _network.RunUntil(() => _host.Rules is { OverTimer: true, RoundInProgress: true, CurrentPhase: GamePhase.Attack });
        _network.Run(1);
        _host.Do(Fighter.Vitals.Suicide);
        ComeBack(crashes);
        _network.Run(2);

        var ends = _host.Do(() => new EventLog<RoundEndedEvent>());
        Assert.False(Fighter.Vitals.IsAlive);
        Assert.Equal(1, _host.Get<KillSystemManager>().GetPlayerSystem(Fighter.Identity.MappedNetId)!.Data.Stats.Deaths);
        _host.Do(mate.Vitals.Suicide);
        _network.Run(0.2f);
        Assert.Equal(1, Assert.Single(ends).WinnerTeamId);
    }

    void AssertPaidAfterACrash(int money, Action whileAway, Action onceBack)
    {
        Begin(new MatchPlan { Settings = TestMatch.Quick });
        var coins = CoinsOfTheGuest();
        _host.Do(() => Post(new AddMoneyEvent(1000, Fighter.Identity.MappedNetId)));
        Crash();
        _host.Do(whileAway);
        StartAndJoin();
        _network.Run(0.5f);
        _guest.Do(onceBack);

        Assert.Equal(Values.Get<CoinsSettings>().CoinsFor(money), CoinsOfTheGuest() - coins);
    }

    int CoinsOfTheGuest() => _guest.Do(() => _guest.Get<UserDataService>().Coins);

    void Begin(MatchPlan plan)
    {
        _host = _network.Add(new TestMatch(plan with { Bots = false }));
        _guest = _network.Join(RemoteMatch.PortOf(_host));
        _network.EnterPlay(_guest);
        _network.RunUntil(() => _host.Rules is { RoundInProgress: true, CurrentPhase: GamePhase.Attack });
        _network.Run(0.5f);
    }

    void ComeBack(bool afterCrash)
    {
        if (afterCrash)
        {
            Crash();
            StartAndJoin();
        }
        else
        {
            LeaveAndJoin();
        }
    }

    void Crash()
    {
        _network.Run(0.5f);
        _network.Freeze(_guest);
    }

    void StartAndJoin()
    {
        _guest = _network.Join(RemoteMatch.PortOf(_host), folder: _guest.App.Setup.Folder);
        _network.RunUntil(() => RemoteMatch.FighterOf(_guest) is { JoinedTeam: true });
    }

    void LeaveAndJoin()
    {
        _guest.Do(_guest.Get<NewNetworkManager>().Stop);
        _network.RunUntil(() => _guest.Do(() => Scenes.Active.Path) == ScenePaths.Client);
        _guest.Do(_guest.Get<GameLauncher>().ReconnectToLast);
        _network.RunUntil(() => RemoteMatch.FighterOf(_guest) is { JoinedTeam: true });
        _network.Step(2);
    }
}
