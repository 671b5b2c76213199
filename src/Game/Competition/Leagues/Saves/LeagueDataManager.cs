namespace Zarvel.Game.Competition;

/// <summary>Saves the leagues, and puts them together again from their members' ids.</summary>
public sealed class LeagueDataManager(
    LocalLeagueGenerator leagueGenerator,
    LocalDataStatisticsUpdater statistics,
    LocalBotProfileManager botProfileManager,
    UserRepresentation userRepresentation)
{
    const string SaveKey = "LocalLegues";

    public void SaveLeagueData(IReadOnlyList<League>? leagues, int participatedLeagueDays, DateTime lastSimulationUtc)
    {
        if (leagues is null or [])
        {
            Log.Warning("League Save -> No data to save");
            return;
        }

        var data = new LeaguData
        {
            ParticipatedLeagueDays = participatedLeagueDays,
            LasSimulationTime = $"{lastSimulationUtc.ToFileTimeUtc()}",
            Leagues = [.. leagues.Select(ToModel)],
        };
        SavesManager.SaveJson(data, SaveKey, indented: true);
    }

    public SimulatedLeagueData LoadLeagueData(User player)
    {
        var nothing = new SimulatedLeagueData(null, 0, App.Current.UtcNow);
        if (SavesManager.TryLoadJson<LeaguData>(SaveKey) is not { } data)
            return nothing;

        try
        {
            if (LocalUserInLeagueData(data))
            {
                var lastSimulation = DateTime.FromFileTimeUtc(long.TryParse(data.LasSimulationTime, out var fileTime) ? fileTime : 0);
                return new([.. data.Leagues.Select(model => Rebuild(model, player))], data.ParticipatedLeagueDays, lastSimulation);
            }

            SavesManager.KeepAside(SaveKey, new InvalidDataException("Local user not found in league, creating new league data"));
        }
        catch (ArgumentException error)
        {
            // A date out of range or a missing list: the start-up waits for a league, so new ones are better than none.
            SavesManager.KeepAside(SaveKey, error);
        }

        return nothing;
    }

    public bool LocalUserInLeagueData(LeaguData data) => data.Leagues
        .SelectMany(league => league.SubLeagues)
        .Any(table => table.MembersId.Any(member => member.MemberId == userRepresentation.LocalId));

    public LeagueModel[]? GetSavedLeaguesData() => SavesManager.TryLoadJson<LeaguData>(SaveKey)?.Leagues;

    LeagueModel ToModel(League league) => new()
    {
        StartTimeUTC = league.StartDateUtc.ToFileTimeUtc(),
        EndTimeUTC = league.EndDateUtc.ToFileTimeUtc(),
        LeagueId = league.LeagueId,
        LeagueType = league.LeagueType,
        SubLeagues = [.. league.SubLeagues.Select(ToModel)],
    };

    SubLeagueModel ToModel(SubLeague table) => new()
    {
        SubLeagueId = table.LeageuId,
        Attemtps = table.Attemtps,
        MatchNumber = table.MatchNumber,
        MembersId = [.. table.RankingList.Select(ToModel)],
    };

    LeagueMember ToModel(PlayerRankingData row) => new()
    {
        MemberId = row.User.Id == userRepresentation.User.Id ? userRepresentation.LocalId : row.User.Id,
        RankChange = row.Ranking.RankChange,
        PreviousFame = row.Ranking.PreviousFame,
    };

    League Rebuild(LeagueModel model, User player)
    {
        var league = leagueGenerator.GenerateLeague(model.LeagueType, model.SubLeagues.Length);
        league.UpdateTime(DateTime.FromFileTimeUtc(model.StartTimeUTC), DateTime.FromFileTimeUtc(model.EndTimeUTC));
        foreach (var (table, saved) in league.SubLeagues.Zip(model.SubLeagues))
        {
            table.PopulateLeague(RebuildRows(saved, player));
            table.Attemtps = saved.Attemtps;
            table.MatchNumber = saved.MatchNumber;
        }

        return league;
    }

    IEnumerable<PlayerRankingData> RebuildRows(SubLeagueModel saved, User player)
    {
        var rank = 0;
        foreach (var id in saved.MembersId.Select(member => member.MemberId))
        {
            var user = id == userRepresentation.LocalId ? player : botProfileManager.GetUserProfile(id) ?? botProfileManager.StandIn(id);
            if (user is null)
                continue;

            var row = PlayerRankingDataConstructor.ConstructRankingData(user, statistics.GetStats(id));
            row.Ranking.Rank = ++rank;
            yield return row;
        }
    }
}
