/*
 * GenerateInitialLeagues makes one league for each entry of the settings, in their order and with
 * the same start and end. The other methods build the empty leagues and tables that it then fills.
 * All tables draw their rivals from one queue, so no profile is dealt out twice, and the later
 * tables run short if there are too few.
 */
namespace Zarvel.Game.Competition;

/// <summary>Builds empty leagues, and the first full set for a new player.</summary>
public sealed class LocalLeagueGenerator(LeagueSimulationSettings settings, LocalBotProfileManager botProfileManager)
{
    public League GenerateLeague(LeagueType leagueType, int subLeagueCount)
    {
        // Ids are built from the type and the index: League_CityOpen has the tables
        // League_CityOpen_0, League_CityOpen_1 and so on.
        var league = GenerateLeague($"League_{leagueType}", leagueType);
        league.UpdateSubLeagues(GenerateSubLeagues(league.LeagueId, subLeagueCount));
        return league;
    }

    public League GenerateLeague(string leagueId, LeagueType leagueType)
    {
        var league = new League(leagueId);
        league.UpdateLeagueType(leagueType);
        return league;
    }

    public List<SubLeague> GenerateSubLeagues(string leagueId, int count)
    {
        var tables = new List<SubLeague>();
        for (var i = 0; i < count; i++)
        {
            tables.Add(new SubLeague());
            tables[i].UpdateLeagueId($"{leagueId}_{i}");
        }

        return tables;
    }

    /// <summary>Fills every table but for one seat. The player takes that of the lowest; the rivals have no fame yet.</summary>
    public List<League> GenerateInitialLeagues(User player, Stats playerStats)
    {
        var start = App.Current.UtcNow;
        var pool = new Queue<PlayerRankingData>(PlayerRankingDataConstructor.ConstructRankingData(botProfileManager.BotProfiles));
        var leagues = new List<League>();
        foreach (var data in settings.LeagueSettings)
        {
            var league = GenerateLeague(data.LeagueType, data.SubLeagues.Length);
            league.UpdateTime(start, start + settings.LeagueTime.Span);
            // The league is added to the list only after this loop, so the count is 0 just for the
            // first one. With a MembersCount of 10 each table gets up to nine rivals.
            for (var i = 0; i < data.SubLeagues.Length; i++)
                Fill(league.SubLeagues[i], data.SubLeagues[i].MembersCount - 1, withPlayer: leagues.Count == 0 && i == 0);
            leagues.Add(league);
        }

        return leagues;

        void Fill(SubLeague table, int rivals, bool withPlayer)
        {
            var rows = new List<PlayerRankingData>();
            // The count is checked first, so a full table does not take a rival out of the pool
            // and lose him.
            while (rows.Count < rivals && pool.TryDequeue(out var rival))
                rows.Add(rival);
            if (withPlayer)
                rows.Add(PlayerRankingDataConstructor.ConstructRankingData(player, playerStats));
            // The player was added last, so he starts at the bottom: tenth behind nine rivals.
            for (var i = 0; i < rows.Count; i++)
                rows[i].Ranking.Rank = i + 1;
            table.PopulateLeague(rows);
        }
    }
}
