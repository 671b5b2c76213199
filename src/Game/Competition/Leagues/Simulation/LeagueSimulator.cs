namespace Zarvel.Game.Competition;

/// <summary>Plays the rivals of one league: draws their fame around the player's, and moves rows between its tables.</summary>
public sealed class LeagueSimulator : ILeagueSimulation
{
    /// <summary>How many places the player is steered among where the settings say nothing.</summary>
    const int DefaultPlaces = 3;

    /// <summary>How many places he loses at once when the rivals strike back.</summary>
    const int MostPlacesLost = 3;

    /// <summary>Added at random to the leaders' margins, so that they do not look evenly spaced.</summary>
    const int MarginScatter = 145;

    LeagueSimulationSettings _settings = null!;

    public League League { get; private set; } = null!;

    List<SubLeague> Tables => League.SubLeagues;

    public void RegisterLeagueToSimulate(League league, LeagueSimulationSettings settings) => (League, _settings) = (league, settings);

    public void StartLeagues(DateTime startUtc, DateTime endUtc) => League.UpdateTime(startUtc, endUtc);

    /// <summary>Nothing is left to do: a league goes on from day to day.</summary>
    public void FinishLeague()
    {
    }

    /// <summary>Draws anew the fame of every rival in every table, except those whose ids are to stay unchanged.</summary>
    /// <param name="ahead">How many rivals are to be ahead of the player in his table, where it is not for the script to say.</param>
    public void SimulateNewStats(
        PlayerRankingData player, int playerSubLeagueIndex, ICollection<string>? unchangedIds, int? ahead = null)
    {
        for (var i = 0; i < Tables.Count; i++)
        {
            var (minPlace, maxPlace) = RivalsAbove(i, player, playerSubLeagueIndex, ahead);
            SimulateSubLeagueNewStats(Tables[i].RankingList, minPlace, maxPlace, _settings, player, unchangedIds);
        }
    }

    /// <summary>A draw with the leagues' own margins.</summary>
    public static void SimulateSubLeagueNewStats(
        List<PlayerRankingData> rows, int minPlace, int maxPlace, LeagueSimulationSettings margins, PlayerRankingData bestStats,
        ICollection<string>? unchangedIds) => SimulateSubLeagueNewStats(
            rows, minPlace, maxPlace, margins.MinAdditionalPointsAboveLocalPlayer, margins.MaxAdditionalPointsAboveLocalPlayer,
            margins.MinPointsBelowLocalPlayer, margins.MaxPointsBelowLocalPlayer, bestStats, unchangedIds);

    /// <summary>
    /// Puts from <paramref name="minPlace"/> up to below <paramref name="maxPlace"/> rivals above the reference row. The rivals keep
    /// their order, and nobody's fame falls unless the reference row overtakes him.
    /// </summary>
    public static void SimulateSubLeagueNewStats(
        List<PlayerRankingData> rows,
        int minPlace,
        int maxPlace,
        int minAdditionalPointsAboveLocalPlayer,
        int maxAdditionalPointsAboveLocalPlayer,
        int minPointsBelowPlayer,
        int maxPointsBelowPlayer,
        PlayerRankingData bestStats,
        ICollection<string>? unchangedIds)
    {
        var dice = App.Current.Random;
        var fame = bestStats.Ranking.Stats.Fame;
        var rivals = rows.Where(row => row.User.Id != bestStats.User.Id).OrderByDescending(row => row.Ranking.Stats.Fame).ToList();
        var count = dice.Range(Math.Clamp(minPlace, 0, rivals.Count), Math.Clamp(maxPlace, 0, rivals.Count));

        // In a table without the reference row nobody can be overtaken.
        var isInTable = rivals.Count < rows.Count;
        var (minLead, maxLead) = (minAdditionalPointsAboveLocalPlayer, maxAdditionalPointsAboveLocalPlayer);
        HandOut(rivals[..count], isOvertaken: false, FameAhead);
        HandOut(rivals[count..], isOvertaken: isInTable, FameBehind);

        // One of those ahead leads by no more than he must.
        int FameAhead(int index) => fame + (index == 0 ? minLead : dice.Range(minLead, maxLead) + dice.Range(0, MarginScatter));

        int FameBehind(int index) => dice.Range(fame - minPointsBelowPlayer, fame - maxPointsBelowPlayer);

        // From the last one up, so that whoever is overtaken stays ahead of those behind him.
        void HandOut(List<PlayerRankingData> group, bool isOvertaken, Func<int, int> draw)
        {
            group.RemoveAll(row => unchangedIds?.Contains(row.User.Id!) == true);
            int[] drawn = [.. group.Select((_, i) => Math.Max(0, draw(i))).Order()];
            var behind = int.MinValue;
            foreach (var (row, value) in Enumerable.Reverse(group).Zip(drawn))
            {
                var old = row.Ranking.Stats.Fame;
                var falls = isOvertaken && old >= fame;
                var next = falls ? value : Math.Max(old, value);
                if (next < behind)
                    next = dice.Range(behind, fame);
                SetFame(row, next);
                behind = next;
            }
        }
    }

    /// <summary>Takes that many rows out of the list, or all that there are.</summary>
    public static List<PlayerRankingData> TakeAtRandom(List<PlayerRankingData> rows, int count)
    {
        var taken = new List<PlayerRankingData>();
        while (taken.Count < count && rows.Count > 0)
        {
            var index = App.Current.Random.Range(0, rows.Count);
            taken.Add(rows[index]);
            rows.RemoveAt(index);
        }

        return taken;
    }

    public SubLeague? GetSubLeagueWithPlayer(string? userId)
    {
        var index = League.IndexOfSubLeagueWith(userId);
        if (index >= 0)
            return Tables[index];

        Log.Info($"No player with id {userId} found in any subLeague");
        return null;
    }

    public PlayerRankingData? GetPlayerRankingData(string? userId) => GetSubLeagueWithPlayer(userId)?.GetPlayerRankingData(userId);

    public List<PlayerRankingData> FirstPlayersFromSubLeague(int subLeagueIndex, int count) =>
        [.. Tables[subLeagueIndex].RankingList.Take(count)];

    /// <summary>The rows just before the last one.</summary>
    public List<PlayerRankingData> LastPlayersFromSubLeague(int subLeagueIndex, int count)
    {
        var rows = Tables[subLeagueIndex].RankingList;
        return [.. rows.Skip(rows.Count - count - 1).Take(count)];
    }

    /// <summary>The end of a day: the last of each ordered table move down, then the first move up.</summary>
    public void TransferPlayersInSubleagues()
    {
        var count = _settings.TransferMaxPlayerCount;
        foreach (var table in Tables)
            TransferPlayersToPreviousSubLeague([.. table.RankingList.TakeLast(count).Select(row => row.User.Id)]);
        foreach (var table in Tables)
            TransferPlayersToNextSubLeague([.. table.RankingList.Take(count).Select(row => row.User.Id)]);
    }

    public void TransferPlayersToNextSubLeague(List<string?> userIds) => userIds.ForEach(id => TransferPlayerToNextSubLeague(id));

    public void TransferPlayersToPreviousSubLeague(List<string?> userIds) => userIds.ForEach(TransferPlayerToPreviousSubLeague);

    public bool TransferPlayerToNextSubLeague(string? userId)
    {
        var next = League.IndexOfSubLeagueWith(userId) + 1;
        if (next < Tables.Count)
            return TransferPlayerToSubLeague(userId, next);

        Log.Warning($"Cannot Transfer user with id {userId}. No more subeLeagues Avaialble");
        return false;
    }

    public void TransferPlayerToPreviousSubLeague(string? userId)
    {
        var previous = League.IndexOfSubLeagueWith(userId) - 1;
        if (previous >= 0)
            TransferPlayerToSubLeague(userId, previous);
        else
            Log.Warning($"Cannot Transfer user with id {userId} to lower league. No more subeLeaguesAvaialble");
    }

    public bool TransferPlayerToSubLeague(string? userId, int subLeagueIndex)
    {
        if (RemovePlayerFromLeague(userId) is not { } row)
        {
            Log.Warning($"There is no player '{userId}' in  league {League.LeagueType}");
            return false;
        }

        AddNewPlayerToLeague(row, subLeagueIndex);
        return true;
    }

    public PlayerRankingData? RemovePlayerFromLeague(string? userId)
    {
        var table = GetSubLeagueWithPlayer(userId);
        if (table?.GetPlayerRankingData(userId) is not { } row)
            return null;

        table.RankingList.Remove(row);
        return row;
    }

    public void AddNewPlayerToLeague(PlayerRankingData row, int subLeagueIndex) => Tables[subLeagueIndex].RankingList.Add(row);

    /// <summary>How many rivals in a table are to have more fame than the player, the second number excluded.</summary>
    (int Min, int Max) RivalsAbove(int index, PlayerRankingData player, int playerIndex, int? ahead)
    {
        var table = Tables[index];
        if (table.GetPlayerRankingData(player.User.Id) is null)
            return RivalsAboveInTableWithoutHim(table.RankingList.Count, index, playerIndex);
        if (ahead is { } kept)
            return (kept, kept);
        if (table.Attemtps == 0)
            return Scripted(index, attempts: 0);

        // The script lifts him, and leaves him where the fame of a prize has put him. Only where it steps down does it cost him places.
        var (min, max) = Scripted(index, table.Attemtps);
        var stepsDown = min >= Scripted(index, table.Attemtps - 1).Max;
        var aheadNow = table.RankingList.Count(row => row.Ranking.Stats.Fame > player.Ranking.Stats.Fame);
        var most = aheadNow + (stepsDown ? MostPlacesLost : 0);
        return (Math.Min(min, most), Math.Min(max, most + 1));
    }

    /// <summary>Nobody in a lower one than his, nearly all in one as high, and all in a higher one.</summary>
    static (int Min, int Max) RivalsAboveInTableWithoutHim(int size, int index, int playerIndex) => index.CompareTo(playerIndex) switch
    {
        < 0 => (0, 0),
        0 => (size - DefaultPlaces, size),
        > 0 => (size, size),
    };

    /// <summary>The rivals ahead of the player, the second number excluded, after so many matches in a table.</summary>
    (int Min, int Max) Scripted(int index, int attempts)
    {
        var match = Array.Find(_settings.LeagueSettings, data => data.LeagueType == League.LeagueType)
            ?.SubLeagues.ElementAtOrDefault(index)
            ?.MatchSettings.FirstOrDefault(match => match.MatchNumber == attempts);
        if (match is not null)
            return (match.MinPlace - 1, match.MaxPlace);

        var size = Tables[index].RankingList.Count;
        return attempts == 0 ? (size - DefaultPlaces, size) : (0, DefaultPlaces);
    }

    static void SetFame(PlayerRankingData row, int fame)
    {
        row.Ranking.PreviousFame = row.Ranking.Stats.Fame;
        row.Ranking.Stats.Fame = fame;
    }
}
