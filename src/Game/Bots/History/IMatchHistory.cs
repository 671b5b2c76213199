namespace Zarvel.Game.Bots;

/// <summary>The record of the matches played on this device.</summary>
public interface IMatchHistory
{
    MatchHistoryState State { get; }

    void AddMatchResults(int points, int opponentPoints);

    void AddAttempt(int attempt);
}
