namespace Zarvel.Game.Network;

/// <summary>What a dedicated server asks of the backend. Each call answers once, on the main thread, through one callback.</summary>
public interface IServerBackend
{
    string TitleId { get; }

    /// <summary>Signs the server in for the other calls.</summary>
    void GetEntityToken(EntityKey entity, Action<string> onSuccess, Action<BackendError> onError);

    void GetMatch(MatchRequest request, Action<MatchInfo> onSuccess, Action<BackendError> onError);

    /// <summary>Answers with the ticket's id.</summary>
    void CreateServerBackfillTicket(BackfillRequest request, Action<string> onSuccess, Action<BackendError> onError);

    void GetServerBackfillTicket(TicketKey ticket, Action<TicketStatus> onSuccess, Action<BackendError> onError);

    void CancelServerBackfillTicket(TicketKey ticket, Action<CancelResult> onSuccess, Action<BackendError> onError);

    void CancelAllServerBackfillTicketsForPlayer(TicketOwner owner, Action<CancelResult> onSuccess, Action<BackendError> onError);
}

/// <summary>Asks who belongs to a match, and where it is played.</summary>
public sealed record MatchRequest(string MatchId, string QueueName, bool ReturnMemberAttributes);

/// <summary>The players of a match by their ids, and its server.</summary>
public sealed record MatchInfo(IReadOnlyList<string> Members, MatchResult ServerDetails);

/// <summary>Asks for players to join these members on their server.</summary>
public sealed record BackfillRequest(int GiveUpAfterSeconds, IReadOnlyList<string> Members, string QueueName, MatchResult ServerDetails);

/// <summary>Names one ticket.</summary>
public sealed record TicketKey(string QueueName, string TicketId);

/// <summary>Names all tickets that one entity has in a queue.</summary>
public sealed record TicketOwner(string QueueName, EntityKey Entity);

/// <summary>The answer to a cancellation, which says no more than that it is done.</summary>
public readonly record struct CancelResult;
