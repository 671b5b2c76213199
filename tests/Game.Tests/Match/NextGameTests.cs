namespace Zarvel.Game.Tests;

/// <summary>Three modes begin their next game in the same scene. It is a new match, which owes the last one nothing and takes nothing back.</summary>
public sealed class NextGameTests : IDisposable
{
    const int Pay = 10_000;

    readonly RemoteMatch _network = new();
    TestGame _server = null!;

    public static TheoryData<string> Modes => ["Territory", "LimitedZone", "Domination"];

    GameModeBase Rules => _server.Get<GameModeBase>();

    public void Dispose() => _network.Dispose();

    [Theory]
    [MemberData(nameof(Modes))]
    public void Alone_against_bots_everybody_begins_anew(string mode)
    {
        var match = _network.Add(new TestMatch(MatchPlan.Of(mode) with
        {
            Bots = false,
            BeforeStart = launch => launch.MatchMetadata = new() { MatchType = MatchType.League },
        }));
        _server = match;
        var bot = match.SpawnIdleBot(2);

        var first = Play(match, bot);
        var fame = UserRepresentation.Instance.User.Fame;
        Assert.Equal(first, Play(match, bot));
        Assert.True(UserRepresentation.Instance.User.Fame > fame);
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void On_a_server_so_does_whoever_stays_joins_or_comes_back(string mode)
    {
        _server = _network.Serve(mode: mode);
        var (stays, leaves) = (Join(), Join());
        var first = Play(stays, RemoteMatch.FighterOf(leaves)!);

        Leave(leaves);
        AwaitFight();
        var joins = Join();
        Return(leaves);

        Assert.Equal([first, first], [AccountOf(joins), AccountOf(leaves)]);
        Assert.Equal(first, Play(stays, RemoteMatch.FighterOf(joins)!));
    }

    /// <summary>He left in the middle of one game and came back for the next, whose first round he does not see to its end either.</summary>
    [Fact]
    public void What_he_earned_before_he_left_becomes_coins_once_however_often_he_comes_and_goes()
    {
        _server = _network.Serve(mode: "Territory");
        var (_, restless) = (Join(), Join());
        AwaitFight();
        var coins = CoinsOf(restless);
        _server.Do(() => Post(new AddMoneyEvent(Pay, AtServer(RemoteMatch.FighterOf(restless)!).Identity.MappedNetId)));
        _network.Run(0.5f);

        Leave(restless);
        PlayOn();
        for (var time = 0; time < 2; time++)
        {
            Return(restless);
            AwaitFight();
            Leave(restless);
        }
        Return(restless);
        AwaitFight();
        PlayOn();
        _network.Run(1);
        Assert.Equal(Values.Get<CoinsSettings>().CoinsFor(Pay), CoinsOf(restless) - coins);

        // What comes after a game's end is paid at once.
        _server.Do(() => Post(new AddMoneyEvent(Pay, AtServer(RemoteMatch.FighterOf(restless)!).Identity.MappedNetId)));
        _network.Run(0.5f);
        Leave(restless);
        Return(restless);
        AwaitFight();
        PlayOn();
        _network.Run(1);
        Assert.Equal(2 * Values.Get<CoinsSettings>().CoinsFor(Pay), CoinsOf(restless) - coins);
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void What_a_newcomer_buys_between_two_games_is_his(string mode)
    {
        _server = _network.Serve(mode: mode);
        Join();
        AwaitFight();
        PlayOn();
        var newcomer = Join();
        Assert.False(Rules.RoundInProgress);
        newcomer.Do(() => Post(new LocalBuyItemRequestEvent(ItemType.Granade, "Explosion", 1)));
        _network.Run(0.5f);
        var account = AccountOf(newcomer);
        Assert.Contains("Explosion", account);

        AwaitFight();
        Assert.Equal(account, AccountOf(newcomer));
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void Whose_friend_crashes_between_two_games_begins_the_next_anew_with_the_first_who_joins_him(string mode)
    {
        _server = _network.Serve(mode: mode);
        var (_, friend) = (Join(), Join());
        AwaitFight();
        PlayOn();
        _network.Freeze(friend);
        AwaitFight();
        _network.Run(15);
        var lonely = Rules;

        _network.Join(RemoteMatch.PortOf(_server));
        _network.RunUntil(() => !lonely.Exists(), seconds: 5);
    }

    TestGame Join()
    {
        var guest = _network.Join(RemoteMatch.PortOf(_server));
        _network.EnterPlay(guest);
        return guest;
    }

    void Leave(TestGame guest)
    {
        guest.Do(guest.Get<NewNetworkManager>().Stop);
        _network.RunUntil(() => guest.Do(() => Scenes.Get(ScenePaths.Client)) is not null);
    }

    void Return(TestGame guest)
    {
        guest.Do(guest.Get<GameLauncher>().ReconnectToLast);
        _network.EnterPlay(guest);
    }

    /// <summary>A whole game in which he kills, falls, earns, buys and slides. Tells what he began it with.</summary>
    string Play(TestGame player, PlayerTeamController enemy)
    {
        AwaitFight();
        var (start, coins) = (AccountOf(player), CoinsOf(player));
        var (own, other) = (AtServer(RemoteMatch.FighterOf(player)!), AtServer(enemy));
        _server.Do(() =>
        {
            other.TakeHit(10_000, DamageSource.Weapon, from: own);
            own.TakeHit(10_000, DamageSource.Weapon, from: other);
            Post(new AddMoneyEvent(Pay, own.Identity.MappedNetId));
        });
        _network.RunUntil(() => own.Vitals.IsAlive);
        _network.Run(0.5f);
        foreach (var (type, item) in new[] { (ItemType.Weapon, "M4"), (ItemType.Granade, "Explosion"), (ItemType.Armor, "armor1") })
            player.Do(() => Post(new LocalBuyItemRequestEvent(type, item, 1)));
        _network.Run(0.5f);
        player.Do(() => player.Get<IMissionManager>().IncrementProgress(MissionTrigger.SlideFromMovement, 1, WeaponSettingsSO.WeaponType.All));
        Assert.Contains("M4", AccountOf(player));

        PlayOn();

        // What he has bought costs no coins, and the kill brings a few.
        _network.Run(1);
        var due = Values.Get<CoinsSettings>().CoinsFor(Pay);
        Assert.InRange(CoinsOf(player) - coins, due, due * 1.1f);
        return start;
    }

    void PlayOn()
    {
        while (Rules.GameInProgress)
        {
            _network.RunUntil(() => Rules.RoundInProgress);
            _server.Do(WinRound);
        }
    }

    void WinRound()
    {
        var settings = Rules.GameModeSettings;
        Rules.SetSettings(settings with { MaxScore = 1 });
        Rules.AddTeam1Score(1);
        Rules.SetSettings(settings);
    }

    void AwaitFight()
    {
        _network.RunUntil(() => Rules is { RoundInProgress: true, CurrentPhase: GamePhase.Attack }, seconds: 60);
        _network.Run(0.5f);
    }

    PlayerTeamController AtServer(PlayerTeamController fighter) => RemoteMatch.TwinAt(_server, fighter);

    static int CoinsOf(TestGame player) => player.Do(() => player.Get<UserDataService>().Data.CoinsEarned);

    /// <summary>What he has done and has, as the server and his own screen know it.</summary>
    string AccountOf(TestGame player)
    {
        var own = RemoteMatch.FighterOf(player)!;
        var ledger = _server.Do(() => _server.Get<KillSystemManager>().GetPlayerSystem(own.Identity.MappedNetId)!.Data);
        var kit = player.Do(() => own.Get<Inventory>()!.OwnedItems
            .Select(item => item is GranadeItem ? $"{item.Amount} {item.ItemID}" : item.ItemID).Order());
        var ratio = player.Do(() => player.Get<KillDeathRatioTracker>());
        var slides = player.Do(() => player.Get<IMissionManager>().GetActiveMission(0)!.CurrentProgress);
        return $"{ledger.Stats}, ${ledger.Money}; he sees ${own.Get<PlayerMoneyManager>()!.Money}, fame {own.Get<PlayerStats>()!.Fame}, "
            + $"{string.Join(", ", kit)}, armour {own.Vitals.CurrentArmor}/{own.Vitals.MaxArmor}, "
            + $"{ratio.TotalKills} kills and {ratio.TotalDeaths} deaths, {slides} slides, "
            + $"{Rules.Team1RoundsWon}:{Rules.Team2RoundsWon}";
    }
}
