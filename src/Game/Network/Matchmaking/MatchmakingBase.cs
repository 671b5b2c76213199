/*
 * Holds the matchmaking state and raises the events through which screens follow a search.
 * Subclasses do the searching: they assign State and call the Report methods.
 */
namespace Zarvel.Game.Network;

/// <summary>The state and the notifications that both kinds of matchmaking have.</summary>
public abstract class MatchmakingBase : Component, IMatchmaking
{
    public event Action<MatchmakingState, MatchmakingState>? OnStateChanged;
    public event Action? OnMatchmakingCanceled;
    public event Action<MatchResult?>? OnMatchFound;
    public event Action<BackendError?>? OnMatchmakingError;

    public MatchmakingState State
    {
        get;
        protected set
        {
            // The new value is stored before the event is raised, so handlers that read State see
            // it. Assigning the same value again is silent.
            var old = field;
            field = value;
            if (old == value)
                return;

            if (Device.DevelopmentBuild)
                Log.Info($"Matchmaking {old} -> {value}");
            OnStateChanged?.Invoke(old, value);
        }
    }

    public bool CanCancel => State == MatchmakingState.LookingForMatch;

    public abstract void FindMatch(string queue);

    public abstract void FindLeagueMatch(SubLeagueIdentifier subLeagueIdentifier);

    public abstract void FindTournamentMatch(TournamentMetadata tournamentMetadata);

    public abstract void CancelMatchmaking();

    public abstract void LaunchGame(MatchResult? matchResult);

    /// <summary>
    /// C# lets only the declaring class raise an event, so subclasses go through this method and
    /// the two below.
    /// </summary>
    protected void ReportCanceled() => OnMatchmakingCanceled?.Invoke();

    protected void ReportFound(MatchResult? result) => OnMatchFound?.Invoke(result);

    protected void ReportError(BackendError? error) => OnMatchmakingError?.Invoke(error);
}
