namespace Zarvel.Game.Competition;

/// <summary>Where a match sends what counts beyond it.</summary>
public interface IGameReporter
{
    void ReportMatchData(MatchData matchData, MatchMetadata matchMetadata);

    /// <summary>Reports a change of fame, not a total.</summary>
    void ReportRoundData(string userId, int fame, MatchMetadata meta);

    void RaportAttempt(string userId, MatchMetadata matchMetadata);
}
