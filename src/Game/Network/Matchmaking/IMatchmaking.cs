namespace Zarvel.Game.Network;

/// <summary>How far the search for a match has come.</summary>
public enum MatchmakingState { NotStarted, CreatingTicket, LookingForMatch, Matched, MatchStarted, Error, Canceled }

/// <summary>Finds a match and launches it.</summary>
public interface IMatchmaking
{
    /// <summary>With the old state and the new one.</summary>
    event Action<MatchmakingState, MatchmakingState>? OnStateChanged;

    event Action? OnMatchmakingCanceled;

    /// <summary>With the backend's result; an offline match has none.</summary>
    event Action<MatchResult?>? OnMatchFound;

    /// <summary>With the backend's error, or with none when the failure was found on this device.</summary>
    event Action<BackendError?>? OnMatchmakingError;

    MatchmakingState State { get; }
    bool CanCancel { get; }

    void FindMatch(string queue);
    void FindLeagueMatch(SubLeagueIdentifier subLeagueIdentifier);
    void FindTournamentMatch(TournamentMetadata tournamentMetadata);
    void CancelMatchmaking();
    void LaunchGame(MatchResult? matchResult);
}
