namespace Zarvel.Game.Competition;

/// <summary>Books a match's reports on this device: into the league or the tournament that it was played for.</summary>
public sealed class LocalGameReporter(
    SimulationManager leagues,
    TournamentSimulationManager tournaments,
    LocalDataStatisticsUpdater statistics,
    LeagueLootBoxCreator lootBoxCreator,
    UserRepresentation userRepresentation,
    MatchRewardsTracker matchRewards,
    IMatchHistory matchHistory) : IGameReporter
{
    MatchMetadata _lastReportedMeta;

    public void RaportAttempt(string userId, MatchMetadata matchMetadata)
    {
        Log.Info("<color=yellow>LocalGameReporter - > RaportAttempt 1 </color>");
        if (userId != userRepresentation.User.Id)
            return;

        Log.Info("<color=yellow>LocalGameReporter - > RaportAttempt 2 </color>");
        switch (matchMetadata.MatchType)
        {
            case MatchType.Tournament:
                matchRewards.AddEarnedFame(tournaments.RaportAttempt());
                break;
            case MatchType.League:
                leagues.AddAttempt(leagues.GetUserLeague()?.CurrentSubLeague.LeageuId);
                matchHistory.AddAttempt(1);
                leagues.LeagueUpdate();
                lootBoxCreator.RequestLootBox(matchHistory.State.TotalAttempts);
                break;
        }
    }

    public void ReportRoundData(string userId, int fame, MatchMetadata meta)
    {
        var isFirst = meta != _lastReportedMeta;
        switch (meta.MatchType)
        {
            case MatchType.Tournament:
                tournaments.TryToAddMatchData(meta.Id, fame, meta.TournamentDay, combineFame: !isFirst);
                break;
            case MatchType.League:
                if (isFirst)
                    leagues.BeginMatch();
                statistics.UpdateStats(userId, new Stats { Fame = fame }, combineExisitng: true);
                statistics.SaveStats();
                leagues.LeagueUpdate();
                matchRewards.AddEarnedFame(fame);
                break;
        }

        _lastReportedMeta = meta;
    }

    public void ReportMatchData(MatchData matchData, MatchMetadata matchMetadata)
    {
        Log.Info($"<color=yellow>LocalGameReporter - > ReportMatchData {matchMetadata.MatchType} </color>");
        if (matchMetadata.MatchType != MatchType.League || !userRepresentation.IsSet)
            return;

        leagues.AddMatchAttempt(matchMetadata.Id);
        Analytics.FameAccrual(matchData.GetUserData(userRepresentation.User.Id).Stats.Fame, "Match", false);
    }
}
