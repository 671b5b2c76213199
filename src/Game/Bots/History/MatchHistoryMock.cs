namespace Zarvel.Game.Bots;

/// <summary>A server's match history, which stays empty.</summary>
public sealed class MatchHistoryMock : IMatchHistory
{
    public MatchHistoryState State { get; } = new();

    public void AddMatchResults(int points, int opponentPoints) { }

    public void AddAttempt(int attempt) { }
}
