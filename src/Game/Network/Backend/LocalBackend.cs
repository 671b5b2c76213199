namespace Zarvel.Game.Network;

/// <summary>Stands in for the backend, so that the online road can be tried without one. It can be told to delay, refuse or fail.</summary>
public sealed class LocalBackend : IBackend
{
    [Flags]
    public enum Calls { None = 0, Login = 1, CreateTicket = 2, GetTicket = 4, GetMatch = 8 }

    readonly List<(double Due, Action Deliver)> _answers = [];
    readonly Dictionary<string, (double Created, int GiveUpAfter, bool Canceled)> _tickets = [];

    public LocalBackend() => App.Current.On(Stage.Tasks, DeliverDueAnswers);

    /// <summary>Real seconds until an answer comes; with infinity none ever does.</summary>
    public float Delay { get; set; } = 0.1f;

    /// <summary>The calls that answer with an error.</summary>
    public Calls Failing { get; set; }

    /// <summary>Real seconds that a ticket waits for its match.</summary>
    public float SecondsToMatch { get; set; }

    /// <summary>The server that every match is played on; without one, tickets wait until they are given up.</summary>
    public MatchResult? Server { get; set; } = new(GameLauncher.LocalAddress, [new("game", GameLauncher.DefaultPort, "UDP")]);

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
            _tickets[id] = (Time.RealNow, request.GiveUpAfterSeconds, false);
            onSuccess(id);
        });

    public void GetTicket(string queueName, string ticketId, Action<TicketStatus> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.GetTicket, onError, () => onSuccess(new TicketStatus(StatusOf(ticketId), queueName, $"match-of-{ticketId}")));

    public void CancelTicket(string queueName, string ticketId) => _tickets[ticketId] = _tickets[ticketId] with { Canceled = true };

    public void GetMatch(string queueName, string matchId, Action<MatchResult> onSuccess, Action<BackendError> onError) =>
        Answer(Calls.GetMatch, onError, () => onSuccess(Server!));

    string StatusOf(string ticketId)
    {
        var (created, giveUpAfter, canceled) = _tickets[ticketId];
        var waited = Time.RealNow - created;
        if (canceled || waited >= giveUpAfter)
            return PlayFabMatchmaking.TicketStateCanceled;
        return Server is not null && waited >= SecondsToMatch ? PlayFabMatchmaking.TicketStateMatched : "WaitingForMatch";
    }

    void Answer(Calls call, Action<BackendError> onError, Action succeed)
    {
        _answers.Add((Time.RealNow + Delay, Failing.HasFlag(call) ? Refuse : succeed));

        void Refuse() => onError(new BackendError($"The backend refused {call}."));
    }

    void DeliverDueAnswers()
    {
        for (var i = 0; i < _answers.Count; i++)
        {
            if (_answers[i].Due > Time.RealNow)
                continue;

            var deliver = _answers[i].Deliver;
            _answers.RemoveAt(i--);
            deliver();
        }
    }
}
