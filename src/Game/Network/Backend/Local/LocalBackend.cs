namespace Zarvel.Game.Network;

/// <summary>Stands in for the backend of a player, so that the online road can be tried without one.</summary>
public sealed class LocalBackend : LocalService<LocalBackend.Calls>, IBackend
{
    [Flags]
    public enum Calls { None = 0, Login = 1, CreateTicket = 2, GetTicket = 4, GetMatch = 8 }

    readonly Dictionary<string, (TicketRequest Request, double Created, bool Canceled)> _tickets = [];

    /// <summary>Real seconds that a ticket waits for its match.</summary>
    public float SecondsToMatch { get; set; }

    /// <summary>Where every ticket leads. Games in one process can share it with each other and with their server.</summary>
    public LocalMatch Match { get; set; } = new();

    public bool IsLoggedIn { get; private set; }

    public void LoginWithDeviceId(LoginRequest request, Action<LoginResult> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.Login, onError, () =>
        {
            IsLoggedIn = true;
            var playerId = $"{Wire.Hash(request.DeviceId):X8}";
            onSuccess(new LoginResult(playerId, new EntityKey { Id = playerId, Type = "player" }, DisplayName: null));
        });

    public void CreateTicket(TicketRequest request, Action<string> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.CreateTicket, onError, () =>
        {
            var id = $"ticket-{_tickets.Count + 1}";
            _tickets[id] = (request, Time.RealNow, false);
            onSuccess(id);
        });

    public void GetTicket(string queueName, string ticketId, Action<TicketStatus> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.GetTicket, onError, () => onSuccess(new TicketStatus(StatusOf(ticketId), queueName, LocalMatch.Id)));

    public void CancelTicket(string queueName, string ticketId) => _tickets[ticketId] = _tickets[ticketId] with { Canceled = true };

    public void GetMatch(string queueName, string matchId, Action<MatchResult> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.GetMatch, onError, () => onSuccess(Match.Server));

    string StatusOf(string ticketId)
    {
        var (request, created, canceled) = _tickets[ticketId];
        var waited = Time.RealNow - created;
        if (canceled || waited >= request.GiveUpAfterSeconds)
            return PlayFabMatchmaking.TicketStateCanceled;

        var admitted = waited >= SecondsToMatch && Match.Admit(request.Creator?.Id ?? "");
        return admitted ? PlayFabMatchmaking.TicketStateMatched : LocalMatch.Waiting;
    }
}
