namespace Zarvel.Game.Tests;

public sealed class ScoringTests : IDisposable
{
    const int Start = PlayerServerSystems.StartFame;

    static readonly KillSystemSO Rules = Values.Get<KillSystemSO>();

    /// <summary>The warm-up never ends, so that all kills are those of the test.</summary>
    readonly TestMatch _match = new(new MatchPlan
    {
        FightersATeam = 2,
        Settings = TestMatch.Quick with { WarmUpTime = 1000 },
        BeforeStart = launch => launch.MatchMetadata = new() { MatchType = MatchType.League },
    });

    public ScoringTests() => _match.RunUntil(() => Ledgers.Count == 4);

    IReadOnlyList<PlayerServerSystems> Ledgers => _match.Get<KillSystemManager>().Ledgers;
    PlayerServerSystems Me => Ledgers.Single(ledger => ledger.UserId == UserRepresentation.Instance.User.Id);

    public void Dispose() => _match.Dispose();

    /// <summary>"ma" is me killing enemy a, "f" my friend, "!" a headshot, a number so many seconds of quiet.</summary>
    [Theory]
    [InlineData("ma 3.5 mb", "DoubleKill", 2, 0)]
    [InlineData("ma 4.1 mb", "", 2, 0)]
    [InlineData("ma mb 4.5 ma", "DoubleKill TrippleKill KillingSpree", 3, 0)]
    [InlineData("ma mb 5.1 ma mb", "DoubleKill KillingSpree DoubleKill", 4, 0)]
    [InlineData("ma 5 mb 5 am ma", "", 3, 1)]
    [InlineData("ma 5 mb 5 mm ma", "", 3, 1)]
    [InlineData("mf! mf mf", "", 0, 0)]
    [InlineData("am am ma", "Issued Succeded", 1, 2)]
    [InlineData("am am am ma", "Issued Prevented", 1, 3)]
    [InlineData("am bm bm", "", 0, 3)]
    [InlineData("am bm bm bm", "Issued", 0, 4)]
    [InlineData("fm fm fm", "", 0, 3)]
    public void Kills_earn_their_feats(string script, string feats, int kills, int deaths)
    {
        List<string> heard = [];
        var startMoney = Me.Data.Money;
        _ = new EventLog<ServerAchievementPassedEvent>(e => Hear(e.Identity.MappedNetId, e.Achievement.Achievement));
        _ = new EventLog<ServerRevengeIssuedEvent>(e => Hear(e.Issuer, "Issued"));
        _ = new EventLog<ServerRevengeResolvedEvent>(e => Hear(e.Issuer, e.Result));

        Play(script);

        Assert.Equal((feats, kills, deaths), (string.Join(' ', heard), Me.Data.Stats.Kills, Me.Data.Stats.Deaths));
        Assert.Equal(Me.Data.Money - startMoney, Me.Data.Earned);

        void Hear(uint who, object feat)
        {
            if (who == Me.MappedNetId)
                heard.Add($"{feat}");
        }
    }

    [Fact]
    public void Fame_and_money_reach_the_player_and_a_team_kill_pays_nothing()
    {
        var announced = new EventLog<LocalPlayerFameUpdatedEvent>();
        var money = Me.Data.Money;

        Play("mf!");
        Assert.Equal(money, Me.Data.Money);
        Assert.Equal([new(Start, Start + Rules.TeamMateKillFame)], announced);

        Play("ma! am");
        var expected = Start + Rules.TeamMateKillFame + Rules.KillFame + Rules.HeadShotFameReward + Rules.DeathFame;
        Assert.Equal(expected, announced[^1].CurrentFame);
        Assert.True(Me.Data.Money > money + Rules.HeadShotMoneyReward, "The victim's zone pays for the kill.");
        Assert.Equal(Me.Data.Money, _match.Player.Get<PlayerMoneyManager>()!.Money);
    }

    [Theory]
    [InlineData(true, "Home", 0)]
    [InlineData(true, "Middle", 1)]
    [InlineData(true, "Away", 2)]
    [InlineData(false, "Away", 0)]
    public void Ground_earns_its_holders_fame_the_farther_forward_it_lies(bool own, string zone, int fame)
    {
        var holder = (Ownership)(own ? Me.Data.TeamId : 3 - Me.Data.TeamId);
        Post(new ServerPlayerZoneEarnMoneyEvent(holder, Values.Named<EconomyDamageSO>(zone).PlayerZoneMoneyPerEarn));

        Assert.Equal(Start + fame, Me.Data.Stats.Fame);
    }

    [Theory]
    [InlineData(0.75f, 4)]
    [InlineData(0.5f, 2)]
    [InlineData(0.7f, 4)]
    public void A_scaled_reward_rounds_halves_to_even(float multiplier, int paid)
    {
        var ledger = new PlayerStateData();
        ledger.SetMoneyEarnedMultiplier(multiplier);
        ledger.AddMoney(5);
        Assert.Equal(paid, ledger.Money);
    }

    [Theory]
    [InlineData(1, false, 2000)]
    [InlineData(1, true, 1003)]
    [InlineData(2, false, 1000)]
    public void Winners_are_paid_for_the_share_of_the_clock_that_they_have_left(int winner, bool late, int earned)
    {
        if (late)
            _match.Mode.SkipGameTime();
        Me.Data.AddMoney(1000);

        Scenes.Find<QuickWinReward>()!.OnServerMatchEndedEvent(new(winner, 3, 0));

        Assert.Equal(earned, Me.Data.Earned);
    }

    [Theory]
    [InlineData("shoots and misses", true)]
    [InlineData("hits with a grenade", true)]
    [InlineData("hits a mate with a grenade", false)]
    [InlineData("stands about", false)]
    public void Fame_counts_round_by_round_and_the_match_at_its_end_for_whoever_took_part(string deed, bool tookPart)
    {
        const int before = 500;
        var (history, boxes) = (_match.Get<IMatchHistory>(), _match.Get<LootBoxManager>());
        var reporter = Scenes.Find<MatchReporter>()!;
        var hit = Ledgers.Except([Me]).First(ledger => ledger.Data.TeamId == Me.Data.TeamId == deed.Contains("mate"));
        if (deed.Contains("shoots"))
            Post(new ServerWeaponShootEvent(Me.Identity, default));
        if (deed.Contains("hits"))
            Post(new ServerPlayerDealDamageEvent { KillerNetId = Me.MappedNetId, VictimNetId = hit.MappedNetId });
        var missions = _match.Get<IMissionManager>();
        Post(new GameEndedEvent(Me.Data.TeamId, []));
        Assert.Equal(tookPart, missions.GetActiveMissions()!.Any(slot => slot!.Mission.Trigger == MissionTrigger.WinMatch && slot.IsComplete));
        foreach (var total in (int[])[60, 250, 400])
        {
            Me.Data.AddFame(total - Me.Data.Stats.Fame);
            reporter.OnRoundEndedEvent(default);
            Assert.Equal(before + Math.Max(total - Start, 0) / 2, UserRepresentation.Instance.User.Fame);
        }

        Assert.Equal((0, 0), (history.State.TotalAttempts, boxes.LootBoxes.Count));
        reporter.OnServerMatchEndedEvent(new(WinnerTeamId: 2, 1, 3));

        var brought = tookPart ? 400 : 300;
        Assert.Equal(before + brought, UserRepresentation.Instance.User.Fame);
        var matches = tookPart ? 1 : 0;
        Assert.Equal((matches, matches), (history.State.TotalAttempts, boxes.LootBoxes.Count));

        var record = _match.Get<MatchData>();
        Assert.Equal((1, 3, 2), (record.TeamBlueScore, record.TeamRedScore, record.WinnerTeamId));
        var others = Ledgers.Except([Me]).Select(ledger => ledger.UserId);
        Assert.Equal([Me.UserId, .. others], record.MatchUserData.Select(entry => entry.User.Id));
        Assert.Equal(brought, record.GetUserData(Me.UserId).Stats.Fame);
        Assert.Equal([(1, true), (2, false), (3, false), (4, false)], record.MatchUserData.Select(entry => (entry.Position, entry.MVP)));
    }

    void Play(string script)
    {
        PlayerServerSystems[] enemies = [.. Ledgers.Where(ledger => ledger.Data.TeamId != Me.Data.TeamId)];
        Dictionary<char, PlayerServerSystems> who = new()
        {
            ['m'] = Me, ['f'] = Ledgers.Except([Me, .. enemies]).Single(), ['a'] = enemies[0], ['b'] = enemies[1],
        };
        foreach (var step in script.Split(' '))
        {
            if (float.TryParse(step, out var seconds))
                _match.Run(seconds);
            else
                Post(new ServerPlayerKilledEvent(
                    who[step[1]].Data.TeamId, who[step[0]].MappedNetId, who[step[1]].MappedNetId, step.EndsWith('!')));
        }
    }
}
