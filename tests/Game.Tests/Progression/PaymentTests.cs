using WeaponType = Zarvel.Game.Combat.WeaponSettingsSO.WeaponType;

namespace Zarvel.Game.Tests;

public sealed class PaymentTests : IDisposable
{
    const string Hero = "jackson";
    const int Prize = 800;

    static readonly DateTime Noon = new(2026, 3, 30, 12, 0, 0, DateTimeKind.Utc);
    static readonly WeaponIdentifier Gun = new(WeaponType.Glock);

    readonly string _folder = TestApp.NewFolder();
    readonly List<string> _cuts = [];
    bool _cutting;

    public enum Payment { CupEntry, CupEnd, CupPrize, LeagueEnd, FameTrack, Box, Mission, HeroLevel, GunLevel }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData(Payment.CupEntry)]
    [InlineData(Payment.CupEnd)]
    [InlineData(Payment.CupPrize)]
    [InlineData(Payment.LeagueEnd)]
    [InlineData(Payment.FameTrack)]
    [InlineData(Payment.Box)]
    [InlineData(Payment.Mission)]
    [InlineData(Payment.HeroLevel)]
    [InlineData(Payment.GunLevel)]
    public void A_payment_that_is_cut_after_any_file_is_made_once_and_whole(Payment payment)
    {
        string paid;
        using (var game = Start(Path.Combine(_folder, "career")))
        {
            Prepare(game, payment);
            game.Step();
            var before = Belongings(game);
            _cutting = true;
            Pay(game, payment);
            game.Step();
            paid = Belongings(game);
            Assert.NotEqual(before, paid);
        }

        _cutting = false;
        Assert.NotEmpty(_cuts);
        foreach (var cut in _cuts)
        {
            using var game = Start(cut);
            game.Expect("not ready", "already unlocked");
            Pay(game, payment);
            Assert.Equal((cut, paid), (cut, Belongings(game)));
        }
    }

    TestGame Start(string folder)
    {
        var game = new TestGame(
            folder: folder, change: setup => setup with { LogOutput = entry => CutAfter(entry, folder) },
            before: () => App.Current.UtcNow = Noon);
        game.RunUntil(() => UserRepresentation.Instance.IsSet);
        return game;
    }

    /// <summary>A program that dies right after a file was written leaves the folder like this.</summary>
    void CutAfter(LogEntry entry, string folder)
    {
        if (!_cutting || !entry.Text.StartsWith("Saved "))
            return;

        var cut = Path.Combine(_folder, $"{_cuts.Count} {Path.GetFileName(entry.Text)}");
        TestApp.CopyFolder(folder, cut);
        _cuts.Add(cut);
    }

    /// <summary>Just enough for one payment, so that a second one shows.</summary>
    static void Prepare(TestGame game, Payment payment)
    {
        switch (payment)
        {
            case Payment.CupEntry:
                AddTickets(game, 2);
                break;
            case Payment.CupEnd:
                AddTickets(game, 1);
                Pay(game, Payment.CupEntry);
                game.Get<TournamentSimulationManager>().SkipTime(4 * 24 * 60, 0);
                break;
            case Payment.CupPrize:
                AddTickets(game, 1);
                var prize = Values.Get<TournamentPrizesSettings>().GetPrizes(Cup(game).Id)!.ForPlace(1)!;
                Assert.Equal(Prize, prize.Coins);
                game.Get<TournamentEndDataProvider>().RecordEndData(Cup(game), prize);
                break;
            case Payment.LeagueEnd:
                AddFame(game);
                game.Get<SimulationManager>().SkipTime(24 * 60, 0);
                break;
            case Payment.FameTrack:
                AddFame(game);
                break;
            case Payment.Box:
                game.Get<LootBoxManager>().AddLootBox(new()
                {
                    Rewards = new() { Coins = 100, TournamentTickets = 1, HeroLoot = [new(Hero, HeroRarity.Rare, 5)] },
                });
                break;
            case Payment.Mission:
                game.Get<IMissionManager>().IncrementProgress(MissionTrigger.Kill, 99, WeaponType.All);
                break;
            case Payment.HeroLevel:
                var price = Values.Get<LevelUpCostsSO>().GetLevelCost(game.Get<HeroUpgradeSystem>().GetLevelFor(Hero) + 1);
                game.Get<HeroUpgradeSystem>().AddCards(price.RequiredCards, Hero);
                game.Get<UserDataService>().EarnCoins(price.Coins);
                break;
            case Payment.GunLevel:
                game.Get<UserDataService>().EarnCoins(5000);
                game.Get<WeaponUpgradeSystem>().TryToAddExperience(Gun, 100_000);
                break;
        }
    }

    /// <summary>Made a second time, it must change nothing.</summary>
    static void Pay(TestGame game, Payment payment)
    {
        switch (payment)
        {
            case Payment.CupEntry:
                game.Get<TournamentManager>().EnterTournament(Cup(game).Id, null);
                break;
            case Payment.CupEnd:
                game.Get<TournamentManager>().ForceUpdate();
                break;
            case Payment.CupPrize:
                game.Get<TournamentEndDataProvider>().Data.Data.ToList().ForEach(game.Get<TournamentEndDataProvider>().Consume);
                break;
            case Payment.LeagueEnd:
                game.Get<SimulationManager>().LeagueUpdate();
                break;
            case Payment.FameTrack:
                game.Get<FameTimelineManager>().TryToUnlockItem(0);
                break;
            case Payment.Box:
                game.Get<LootBoxManager>().ConsumeOldestLootBox();
                break;
            case Payment.Mission:
                Array.ForEach([0, 1, 2], game.Get<IMissionManager>().Claim);
                break;
            case Payment.HeroLevel:
                game.Get<HeroUpgradeSystem>().Upgrade(Hero);
                break;
            case Payment.GunLevel:
                game.Get<WeaponUpgradeSystem>().TryToUpgradeWeapon(Gun);
                break;
        }
    }

    static Tournament Cup(TestGame game) => game.Get<TournamentManager>().Tournaments[0];

    static void AddTickets(TestGame game, int count) =>
        game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = count });

    static void AddFame(TestGame game)
    {
        game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new() { Fame = 5000 }, combineExisitng: true);
        game.Get<LocalDataStatisticsUpdater>().SaveStats();
    }

    static string Belongings(TestGame game) => Json.Write(new
    {
        game.Get<UserDataService>().Coins,
        Fame = game.Get<FameTimelineManager>().GetFame(),
        Tickets = game.Get<TicketController>().Balance,
        Boxes = game.Get<LootBoxManager>().LootBoxes.Count,
        Look = game.Get<HeroSkinsManager>().SkinUnlocked("kite", "jetstream"),
        Hero = game.Get<HeroUpgradeSystem>().Get(Hero),
        Gun = game.Get<WeaponLevelDataService>().Get(Gun),
        Missions = game.Get<IMissionManager>().ByDuration().Select(slot => slot.Mission.DisplayedName).ToArray(),
        FromTheTrack = game.Get<FameTimelineManager>().ItemUnlocked(0),
        Results = game.Get<TournamentEndDataProvider>().Data.Data.Count,
        Entered = game.Get<TournamentManager>().Tournaments.Select(cup => cup.Entered).ToArray(),
        DayEnded = game.Get<LeagueCycleTracker>().Data.Data is not null,
    });
}
