namespace Zarvel.Game.Network;

/// <summary>Stands in for the backend of a dedicated server. A match may have one ticket at a time, and a full one is cancelled.</summary>
public sealed class LocalServerBackend(LocalMatch match) : LocalService<LocalServerBackend.Calls>, IServerBackend
{
    [Flags]
    public enum Calls { None = 0, GetEntityToken = 1, GetMatch = 2, CreateTicket = 4, GetTicket = 8, CancelTicket = 16, CancelAll = 32 }

    const string Canceled = PlayFabMatchmaking.TicketStateCanceled;

    double _giveUpAt;

    public string TitleId => "local-title";

    public int TicketsCreated { get; private set; }

    public void GetEntityToken(EntityKey entity, Action<string> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.GetEntityToken, onError, () => onSuccess($"token-of-{entity.Id}"));

    public void GetMatch(MatchRequest request, Action<MatchInfo> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.GetMatch, onError, () => onSuccess(new MatchInfo([.. match.Members], match.Server)));

    public void CreateServerBackfillTicket(BackfillRequest request, Action<string> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.CreateTicket, onError, () =>
        {
            if (match.BackfillStatus == LocalMatch.Waiting)
            {
                onError(new("The members are in another ticket.", BackendErrorCode.MatchmakingTicketMembershipLimitExceeded));
                return;
            }

            match.BackfillStatus = request.Members.Count < match.Seats ? LocalMatch.Waiting : Canceled;
            _giveUpAt = Time.RealNow + request.GiveUpAfterSeconds;
            onSuccess($"backfill-{++TicketsCreated}");
        });

    public void GetServerBackfillTicket(TicketKey ticket, Action<TicketStatus> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.GetTicket, onError, () =>
        {
            if (match.BackfillStatus == LocalMatch.Waiting && Time.RealNow >= _giveUpAt)
                match.BackfillStatus = Canceled;
            onSuccess(new TicketStatus(match.BackfillStatus ?? Canceled, ticket.QueueName, LocalMatch.Id));
        });

    public void CancelServerBackfillTicket(TicketKey ticket, Action<CancelResult> onSuccess, Action<BackendError> onError) =>
        Cancel(Calls.CancelTicket, onSuccess, onError);

    public void CancelAllServerBackfillTicketsForPlayer(TicketOwner owner, Action<CancelResult> onSuccess, Action<BackendError> onError) =>
        Cancel(Calls.CancelAll, onSuccess, onError);

    void Cancel(Calls call, Action<CancelResult> onSuccess, Action<BackendError> onError) => Answer(call, onError, () =>
    {
        match.BackfillStatus = Canceled;
        onSuccess(default);
    });
}
