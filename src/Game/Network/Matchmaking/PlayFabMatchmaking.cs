/*
 * Takes a search through ticket, polling and match details, each step started by the answer to the
 * one before. FindMatch asks for a ticket, WaitForMatch polls it, OnTicket reacts to its status,
 * and OnMatchDetails reports the match, which LaunchGame then joins. State and _searches together
 * mark the current step, and IfStillDue drops answers that belong to another. One silence timer
 * runs alongside and turns a missing answer into an error.
 */
namespace Zarvel.Game.Network;

/// <summary>Online matchmaking: a ticket in the backend's queue, polled until it is matched or given up.</summary>
public sealed class PlayFabMatchmaking : MatchmakingBase
{
    public const string TicketStateCanceled = "Canceled";
    public const string TicketStateMatched = "Matched";
    /// <summary>
    /// Sent with the ticket; at one poll every 6 seconds this allows about 20 polls.
    /// </summary>
    public const int MathmakingGiveUpAfterSeconds = 120;
    public const float MatchmakingStatePollInterval = 6;

    const string Attributes = """{"Latencies": [{"region": "NorthEurope", "latency": 1}, {"region": "WestEurope", "latency": 1}]}""";

    [Inject] IAuthenticationManager _authenticationManager = null!;
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] GameLauncher _gameLauncher = null!;
    string _queue = "";
    string? _matchmakingTicketId;
    Routine? _silence;
    /// <summary>
    /// Tells two searches apart when both are in the same state, so that an answer to the first
    /// cannot act on the second.
    /// </summary>
    int _searches;

    static IBackend Backend => OutsideServices.Current.Backend;

    public override void FindMatch(string queue)
    {
        if (_authenticationManager.State != AuthenticationState.Authenticated || !Backend.IsLoggedIn)
        {
            Log.Error("Login before creating matchmaking ticket", this);
            OnError(null);
            return;
        }

        // After NotStarted, Error or Canceled a new search may begin.
        if (State is MatchmakingState.CreatingTicket or MatchmakingState.LookingForMatch or MatchmakingState.Matched)
        {
            Log.Error("Matchmaking in progress", this);
            return;
        }

        // The count and the state must both be set before IfStillDue is called below, because it
        // captures them; otherwise the ticket's answer would be taken for a late one.
        _searches++;
        _queue = queue;
        _matchmakingTicketId = null;
        State = MatchmakingState.CreatingTicket;
        var request = new TicketRequest(_userRepresentation.User.PlayFabEntityKey, Attributes, MathmakingGiveUpAfterSeconds, queue);
        ExpectAnAnswer();
        Backend.CreateTicket(request, IfStillDue<string>(OnTicketCreated), IfStillDue<BackendError>(OnError));
    }

    /// <summary>
    /// The league plays no part online: league and tournament searches share the default queue.
    /// </summary>
    public override void FindLeagueMatch(SubLeagueIdentifier subLeagueIdentifier) => FindMatch(MatchmakingSettings.DefaultQueue);

    public override void FindTournamentMatch(TournamentMetadata tournamentMetadata) => FindMatch(MatchmakingSettings.DefaultQueue);

    /// <summary>Only asks the backend; the search ends when a poll finds the ticket canceled.</summary>
    public override void CancelMatchmaking()
    {
        // CanCancel holds only in LookingForMatch, so a request made while the ticket is being
        // created, or after a match, does nothing.
        if (!CanCancel || _matchmakingTicketId is null)
            return;

        Log.Info("Matchmaking cancel requested");
        Backend.CancelTicket(_queue, _matchmakingTicketId);
    }

    public override void LaunchGame(MatchResult? matchResult)
    {
        // Needs at least one port; a null result or an empty list becomes an error. Only the first
        // port is used to connect.
        if (matchResult is not { Ports: [ServerPort first, ..] })
        {
            OnError(new BackendError("The match has no server to join."));
            return;
        }

        foreach (var port in matchResult.Ports)
            Log.Info($"port:{port.Name}, num: {port.Number}, protocol: {port.Protocol}");

        // The search is over; left as matched, it would refuse the next one.
        State = MatchmakingState.NotStarted;
        _gameLauncher.StartClient(matchResult.IPv4Address, first.Number);
    }

    void OnTicketCreated(string ticketId)
    {
        _matchmakingTicketId = ticketId;
        Run(WaitForMatch(ticketId));
    }

    IEnumerator<Wait> WaitForMatch(string ticketId)
    {
        // Set before the first poll, so that its answer is tied to this state. That poll goes out
        // at once, the next after the interval.
        State = MatchmakingState.LookingForMatch;
        while (State == MatchmakingState.LookingForMatch)
        {
            Log.Info($"GetMatchmakingTicket for ticket: {ticketId}");
            Backend.GetTicket(_queue, ticketId, IfStillDue<TicketStatus>(OnTicket), IfStillDue<BackendError>(OnError));
            yield return Wait.Seconds(MatchmakingStatePollInterval);
        }
    }

    void OnTicket(TicketStatus ticket)
    {
        switch (ticket.Status)
        {
            case TicketStateCanceled:
                _matchmakingTicketId = null;
                // Ends both the polling and the silence timer, which would otherwise report an
                // error after the search is over.
                StopRoutines();
                State = MatchmakingState.Canceled;
                ReportCanceled();
                break;
            case TicketStateMatched:
                Log.Info($"Match with id {ticket.MatchId} in queue {ticket.QueueName} found, retrieving detailed information");
                // Changing the state first ends the polling loop, makes answers to earlier polls
                // stale, and ties the two handlers below to the Matched step.
                State = MatchmakingState.Matched;
                Backend.GetMatch(
                    ticket.QueueName, ticket.MatchId ?? "", IfStillDue<MatchResult>(OnMatchDetails), IfStillDue<BackendError>(OnError));
                break;
            default:
                Log.Info($"Current ticket status: {ticket.Status}");
                break;
        }
    }

    void OnMatchDetails(MatchResult details)
    {
        Log.Info("Match information retrieved");
        StopRoutines();
        ReportFound(details);
    }

    void OnError(BackendError? error)
    {
        Log.Error(error?.Message ?? "Matchmaking error", this);
        StopRoutines();
        // Must come before the state becomes Error, since only LookingForMatch allows cancelling;
        // a ticket still in the queue is thus withdrawn.
        CancelMatchmaking();
        State = MatchmakingState.Error;
        ReportError(error);
    }

    /// <summary>An answer counts only for the step of the search that asked: a late one must not launch or end a match.</summary>
    Action<T> IfStillDue<T>(Action<T> handle)
    {
        // Fixed at the time of asking. A poll asked in (1, LookingForMatch) is ignored once the
        // pair is (1, Matched) or (2, LookingForMatch).
        var askedIn = (_searches, State);
        return answer =>
        {
            if (askedIn != (_searches, State))
                return;

            // Restarted before the handler runs, so that a handler which ends the search stops
            // this timer too. In the other order it would outlive the search.
            ExpectAnAnswer();
            handle(answer);
        };
    }

    /// <summary>Even cancelling takes an answer, so a backend that has fallen silent would keep the player here for good.</summary>
    void ExpectAnAnswer()
    {
        // Only one timer runs at a time, and answers that are still due restart it; sending
        // another poll does not.
        _silence?.Stop();
        _silence = this.RunAfter(BackendError.SecondsOfSilence, () => OnError(BackendError.Silence));
    }
}
