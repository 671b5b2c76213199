/*
 * Lists showings of the league and tournament screens, each with the data it needs. A Prepare step
 * alters the game's stored cups before the screen is made, while a Fill step hands made-up rows,
 * prizes and times to the opened screen. OfferThreeCups and PlayUpToThirdDay do the preparing, and
 * both work on FirstCup, which is looked up anew in the provider's data at each use. Those changes
 * outlast the sample, so later samples start from what earlier ones left.
 */
namespace Zarvel.Testing;

/// <summary>The screens of leagues and tournaments with the longest names, the biggest numbers and every kind of day.</summary>
public static class CompetitionSamples
{
    /// <summary>
    /// The order matters because prepared state stays: the empty tournament list comes before the
    /// cups are added, and the third day with 2 matches comes before the one with 4, since attempts
    /// are only ever added here.
    /// </summary>
    public static IEnumerable<ScreenSample> All =>
    [
        new(LeagueRankListActivity.Path, "league")
        {
            Fill = screen => screen.Need<LeagueRankListActivity>().SetLeagueView(
                Table(), Values.Get<LeagueLootBoxSchemaList>().GetReward(LeagueType.StreetBraggers, 0),
                "Street Braggers", 1, "5", Tomorrow),
        },
        new(LeagueRankListActivity.Path, "cup")
        {
            Fill = screen => screen.Need<LeagueRankListActivity>().SetTournamentView(Prizes, Table(), "Floodlight Cup", "2", Tomorrow),
        },
        new(LeagueRankListActivity.Path, "empty"),
        new(LeagueFinishedActivity.Path)
        {
            Fill = screen =>
            {
                screen.Need<LeagueFinishedActivity>().SetData("Street Braggers", 2, Row(1));
                screen.Need<LeagueFinishedActivity>().SetLootBoxRarity(LootBoxRarity.Gold);
                screen.Need<LeagueFinishedActivity>().SetNewLeague("Master League");
            },
        },
        new(LeagueFinishedFailedActivity.Path, "place")
        {
            Fill = screen => screen.Need<LeagueFinishedFailedActivity>().SetData(Row(13), Tomorrow),
        },
        new(LeagueFinishedFailedActivity.Path, "outlook")
        {
            Fill = screen =>
            {
                screen.Need<LeagueFinishedFailedActivity>().SetData(Row(13), Tomorrow);
                screen.Need<LeagueFinishedFailedActivity>().OnClick();
            },
        },
        new(TournamentFinishedActivity.Path)
        {
            Fill = screen => screen.Need<TournamentFinishedActivity>().Initialize(Prizes.Prizes[0], Row(1)),
        },
        new(TournamentListActivity.Path, "empty"),
        new(TournamentListActivity.Path, "full") { Prepare = OfferThreeCups },
        new(TournamentActivity.Path, "third-day")
        {
            Prepare = game => PlayUpToThirdDay(game, today: 2),
            Fill = screen => screen.Need<TournamentActivity>().Set(FirstCup),
        },
        new(TournamentActivity.Path, "full-day")
        {
            Prepare = game => PlayUpToThirdDay(game, today: 4),
            Fill = screen => screen.Need<TournamentActivity>().Set(FirstCup),
        },
    ];

    /// <summary>
    /// Lies 23 hours and 42 minutes ahead of the app's own clock, and is worked out again at each
    /// read.
    /// </summary>
    static DateTime Tomorrow => App.Current.UtcNow.AddHours(23.7);
    static TournamentPrizeBundle Prizes => Values.Get<TournamentPrizesSettings>().TournamentPrizes[^1];
    static LeagueEliminations FirstCup => App.Current.Context.Get<TournamentDataProvider>().Data.LeagueTournaments[0];

    static List<PlayerRankingData> Table() => [.. Enumerable.Range(1, 20).Select(Row)];

    /// <summary>
    /// Ranks 1, 5, 9, 13 and 17 get the longest name. Fame falls by integer division: 1,250,000 at
    /// rank 1, 312,500 at rank 2 and 3,125 at rank 20. The rank must not be 0, which would divide
    /// by zero. The nested initializers fill the User, Ranking and Stats objects that the new row
    /// already holds, rather than creating them.
    /// </summary>
    static PlayerRankingData Row(int rank) => new()
    {
        User = { Id = $"{rank}", AvatarId = rank, UserName = rank % 4 == 1 ? ScreenSamples.LongestName : $"Marlow{rank}" },
        Ranking = { Rank = rank, Stats = { Fame = 1_250_000 / rank / rank } },
    };

    static void OfferThreeCups(TestGame game)
    {
        game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 1 });
        game.Get<TournamentDataProvider>().Modify(data =>
        {
            // Skips as many league types as there are cups, which takes the present cups to be
            // those of the first types. With one cup the slice starts at index 1; once each type
            // has its cup it is empty, so a second call adds none.
            foreach (var type in Enum.GetValues<LeagueType>()[data.LeagueTournaments.Count..])
            {
                // Writing to JSON and reading back gives a separate copy, so that matches played
                // in the first cup do not show up in the others.
                var cup = Json.Read<LeagueEliminations>(Json.Write(FirstCup));
                (cup.LeagueType, cup.Id) = (type, TournamentId.GetID(type));
                data.LeagueTournaments.Add(cup);
            }
        });
        // Set after the copying, so that the new cups do not take over the mark.
        FirstCup.Entered = true;
        game.Get<TournamentManager>().ForceUpdate();
    }

    /// <summary>A full day, a missed one, and so many matches today.</summary>
    static void PlayUpToThirdDay(TestGame game, int today)
    {
        OfferThreeCups(game);
        Preferences.Set("FirstTimeRulesDone", 1);
        var cups = game.Get<TournamentSimulationManager>();
        // Day indexes count from 0, so 2 is the third day. The argument is the distance to it: 2
        // from the first day, and 0 if the third is already running.
        cups.FinishDay(2 - FirstCup.GetCurrentDay()!.DayIndex);
        game.Get<TournamentActivityTracker>().SetTournament(FirstCup);
        // Pairs the first three days with their number of matches: 4, then 1, then the given
        // number for today.
        foreach (var (day, matches) in FirstCup.DayData.Zip([4, 1, today]))
        {
            // Tops the day up to its target, so attempts from an earlier sample count: going from
            // 2 to 4 adds two. The loop relies on the calls below to raise Attempts. Results fall
            // from 1180 through 910 and 640 to 370 for the first four attempts.
            while (day.Attempts < matches)
            {
                cups.TryToAddMatchData(FirstCup.Id, 1180 - 270 * day.Attempts, day.DayIndex, combineFame: false);
                cups.RaportAttempt();
            }
        }
    }
}
