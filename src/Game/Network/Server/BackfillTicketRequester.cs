using Api = Zarvel.Game.Network.PlayFabMultiplayerAPIWrapper;

namespace Zarvel.Game.Network;

/// <summary>Keeps a ticket open in the backend's queue that asks for more players, until the match ends.</summary>
public sealed class BackfillTicketRequester : Component
{
    public const string BackfillOption = "-backfillTickets";
    public const string QueueOption = "-queueName";

    const int GiveUpAfterSeconds = 120;

    public int _createBackfillTicketCallsPerMinute = 5;
    public int _getBackfillTicketCallsPerMinute = 10;

    string _queueName = "";
    bool _backfillTickets;
    bool _matchEnded;
    EntityKey? _titleEntity;
    string? _backfillTicketId;
    MatchInfo? _match;

    static IServerAgent Agent => OutsideServices.Current.Agent;

    /// <summary>A match may end before the agent has called the server active.</summary>
    EntityKey TitleEntity => _titleEntity ??= new() { Id = OutsideServices.Current.ServerBackend.TitleId, Type = "title" };

    protected override void OnCreated()
    {
        ReadCommandLineArgs();
        Log.Info($"Queue: {_queueName}");
        Log.Info($"Backfill Tickets: {_backfillTickets}");
        Enabled = _backfillTickets && _queueName != "";
        Log.Info(Enabled ? "Backfill Enabled" : "Backfill Disabled. Set server start parameters to enable it.");
    }

    protected override void OnEnabled()
    {
        Agent.ServerActive += OnServerActive;
        Register(this);
    }

    protected override void OnDisabled()
    {
        Agent.ServerActive -= OnServerActive;
        UnRegisterIfRegistered(this);
    }

    [Subscribe]
    public void OnMatchEndedEvent(ServerMatchEndedEvent e)
    {
        _matchEnded = true;
        Log.Info("Backfill ticket stopped - match ended.");
        StopRoutines();
        Run(CancelAllServerBackfillTicketsForPlayer());
    }

    void ReadCommandLineArgs()
    {
        var words = new Queue<string>(Device.CommandLine);
        while (words.TryDequeue(out var word))
        {
            _backfillTickets |= word == BackfillOption;
            if (word != QueueOption)
                continue;

            if (words.TryDequeue(out var name))
                _queueName = name;
            else
                Log.Error($"Write the queue's name after {QueueOption}.");
        }
    }

    void OnServerActive() => Run(Answer(Api.GetEntityToken(TitleEntity), OnGetEntityToken));

    void OnGetEntityToken(string token)
    {
        Log.Info("Starting backfill");
        Run(CreateBackfillTicketsRoutine());
    }

    IEnumerator<Wait> CreateBackfillTicketsRoutine()
    {
        while (!_matchEnded)
        {
            yield return Finish(RefreshMatchInfo());
            yield return Finish(CreateOneBackfillTicketRoutine());
            yield return Wait.Seconds(60f / _createBackfillTicketCallsPerMinute);
            while (_backfillTicketId is { } id && !_matchEnded)
            {
                yield return Finish(ValidateBackfillTicketRoutine(new(_queueName, id)));
                yield return Wait.Seconds(60f / _getBackfillTicketCallsPerMinute);
            }
        }
    }

    IEnumerator<Wait> RefreshMatchInfo() =>
        Answer(Api.GetMatch(new(Agent.SessionId, _queueName, ReturnMemberAttributes: true)), StoreMatchDetails);

    IEnumerator<Wait> CreateOneBackfillTicketRoutine()
    {
        if (_match is null)
        {
            Log.Info("Not requesting backfill. Missing match info.");
            yield break;
        }

        Log.Info("Requesting backfill ticket.");
        var call = Api.CreateServerBackfillTicket(new(GiveUpAfterSeconds, _match.Members, _queueName, _match.ServerDetails));
        yield return Finish(Answer(call, StoreBackfillTicket));
        if (call.Error?.Code == BackendErrorCode.MatchmakingTicketMembershipLimitExceeded)
            yield return Finish(CancelAllServerBackfillTicketsForPlayer());
    }

    IEnumerator<Wait> ValidateBackfillTicketRoutine(TicketKey ticket)
    {
        var call = Api.GetServerBackfillTicket(ticket);
        yield return Finish(Answer(call));
        if (call.Success)
            yield return Finish(HandleTicketValidation(ticket, call.Resopnse!));
    }

    IEnumerator<Wait> HandleTicketValidation(TicketKey ticket, TicketStatus result)
    {
        switch (result.Status)
        {
            case PlayFabMatchmaking.TicketStateCanceled:
                Log.Info($"Backfill ticket status: {result.Status}");
                ClearBackfillTicket();
                break;
            case PlayFabMatchmaking.TicketStateMatched:
                Log.Info("Canceling matched ticket.");
                yield return Finish(Answer(Api.CancelServerBackfillTicket(ticket)));
                ClearBackfillTicket();
                break;
        }
    }

    IEnumerator<Wait> CancelAllServerBackfillTicketsForPlayer()
    {
        Log.Info("Clearing all backfill tickets.");
        return Answer(Api.CancelAllServerBackfillTicketsForPlayer(new(_queueName, TitleEntity)), _ =>
        {
            Log.Info("All backfill tickets cleared.");
            ClearBackfillTicket();
        });
    }

    void StoreMatchDetails(MatchInfo result) => _match = result;

    void StoreBackfillTicket(string id)
    {
        _backfillTicketId = id;
        Log.Info("Backfill ticket created.");
    }

    void ClearBackfillTicket()
    {
        if (_backfillTicketId is not null)
            Log.Info("Backfill ticket cleared.");
        _backfillTicketId = null;
    }

    /// <summary>Waits for the call, though not for good, and logs its failure.</summary>
    IEnumerator<Wait> Answer<T>(PlayFabCall<T> call, Action<T>? onSuccess = null)
    {
        var silence = this.RunAfter(BackendError.SecondsOfSilence, () => call.SetError(BackendError.Silence), realtime: true);
        yield return Finish(call.WaitForComplete());
        silence.Stop();
        if (call.Success)
            onSuccess?.Invoke(call.Resopnse!);
        else
            LogPlayFabError(call.Error!);
    }

    Wait Finish(IEnumerator<Wait> steps) => Wait.For(Run(steps));

    static void LogPlayFabError(BackendError error) => Log.Error($"Error {error.Code}: {error.Message}");
}
