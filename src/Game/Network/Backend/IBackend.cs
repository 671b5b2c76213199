namespace Zarvel.Game.Network;

/// <summary>
/// The online service behind login and matchmaking. Each call answers once, on the main thread, through one of its two callbacks.
/// </summary>
public interface IBackend
{
    bool IsLoggedIn { get; }

    /// <summary>Also asks for the player's profile.</summary>
    void LoginWithDeviceId(LoginRequest request, Action<LoginResult> onSuccess, Action<BackendError> onError);

    /// <summary>Answers with the ticket's id.</summary>
    void CreateTicket(TicketRequest request, Action<string> onSuccess, Action<BackendError> onError);

    void GetTicket(string queueName, string ticketId, Action<TicketStatus> onSuccess, Action<BackendError> onError);

    /// <summary>Has no answer: the ticket's status tells.</summary>
    void CancelTicket(string queueName, string ticketId);

    void GetMatch(string queueName, string matchId, Action<MatchResult> onSuccess, Action<BackendError> onError);
}

/// <summary>The backend's numbers of the errors that the game tells apart.</summary>
public enum BackendErrorCode { Unknown, ConnectionError = 2, MatchmakingTicketMembershipLimitExceeded = 2055 }

/// <summary>Why the backend refused a call.</summary>
public sealed record BackendError(string Message, BackendErrorCode Code = BackendErrorCode.Unknown)
{
    /// <summary>How long a caller waits for an answer before he takes the call for failed.</summary>
    public const float SecondsOfSilence = 20;

    /// <summary>What a caller tells himself when he has waited long enough.</summary>
    public static BackendError Silence { get; } = new("The backend does not answer.", BackendErrorCode.ConnectionError);
}

/// <summary>Asks to log in as the player of a device.</summary>
public sealed record LoginRequest(string DeviceId, bool CreateAccount);

/// <summary>Who the backend says the player is.</summary>
public sealed record LoginResult(string PlayerId, EntityKey Entity, string? DisplayName);

/// <param name="Attributes">JSON that the queue's rules match players by.</param>
public sealed record TicketRequest(EntityKey? Creator, string Attributes, int GiveUpAfterSeconds, string QueueName);

/// <summary>How a search stands, with its match once one is found.</summary>
public sealed record TicketStatus(string Status, string QueueName, string? MatchId);

/// <summary>One port on which a match's server listens.</summary>
public sealed record ServerPort(string Name, ushort Number, string Protocol);

/// <summary>Where the server of a found match listens.</summary>
public sealed record MatchResult(string IPv4Address, IReadOnlyList<ServerPort> Ports);
