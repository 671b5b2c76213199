namespace Zarvel.Game.Competition;

/// <summary>The source of the player's tournaments.</summary>
public interface ITournamentProvider
{
    event Action? OnChanged;

    /// <summary>The callback gets the player's tickets, the tournaments, and whether they could be fetched.</summary>
    void RequestTournamentData(Action<List<TournamentTicket>, List<Tournament>, bool>? callback);

    /// <summary>Pays the entry; the callback learns whether the tickets were enough.</summary>
    void EnterTournament(string tournamentId, Action<bool>? callback);

    void IncrementAttempt(string tournamentId, int day);
}
