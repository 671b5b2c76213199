namespace Zarvel.Game.Network;

/// <summary>A server's calls to the backend, each of which returns at once with the call to wait for.</summary>
public static class PlayFabMultiplayerAPIWrapper
{
    static IServerBackend Backend => OutsideServices.Current.ServerBackend;

    public static PlayFabCall<string> GetEntityToken(EntityKey entity) => Call<EntityKey, string>(Backend.GetEntityToken, entity);

    public static PlayFabCall<MatchInfo> GetMatch(MatchRequest request) => Call<MatchRequest, MatchInfo>(Backend.GetMatch, request);

    public static PlayFabCall<string> CreateServerBackfillTicket(BackfillRequest request) =>
        Call<BackfillRequest, string>(Backend.CreateServerBackfillTicket, request);

    public static PlayFabCall<TicketStatus> GetServerBackfillTicket(TicketKey ticket) =>
        Call<TicketKey, TicketStatus>(Backend.GetServerBackfillTicket, ticket);

    public static PlayFabCall<CancelResult> CancelServerBackfillTicket(TicketKey ticket) =>
        Call<TicketKey, CancelResult>(Backend.CancelServerBackfillTicket, ticket);

    public static PlayFabCall<CancelResult> CancelAllServerBackfillTicketsForPlayer(TicketOwner owner) =>
        Call<TicketOwner, CancelResult>(Backend.CancelAllServerBackfillTicketsForPlayer, owner);

    static PlayFabCall<TResult> Call<TRequest, TResult>(Action<TRequest, Action<TResult>, Action<BackendError>> issue, TRequest request)
    {
        var call = new PlayFabCall<TResult>();
        issue(request, call.SetResult, call.SetError);
        return call;
    }
}
