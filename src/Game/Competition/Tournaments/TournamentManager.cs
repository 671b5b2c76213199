namespace Zarvel.Game.Competition;

/// <summary>The menus' front of the tournaments: which there are, and which of them the menu shows in place of the league.</summary>
public sealed class TournamentManager(
    UserRepresentation userRepresentation,
    ITournamentProvider tournamentProvider,
    TournamentActivityTracker tournamentTracker,
    TournamentRankUpTracker rankUpTracker)
    : IInitialize, IDisposable
{
    bool _initialized;

    public event Action? OnChanged;

    public IReadOnlyList<TournamentTicket> Tickets { get; private set; } = [];
    public IReadOnlyList<Tournament> Tournaments { get; private set; } = [];
    public Tournament? CurrentlySelectedTournament { get; private set; }
    public bool IsAvailable => Tournaments.Count > 0;
    public bool IsSet => CurrentlySelectedTournament is not null;

    public void Initialize()
    {
        userRepresentation.OnUserSet += ForceUpdate;
        tournamentProvider.OnChanged += ForceUpdate;
        if (userRepresentation.IsSet)
            ForceUpdate();
    }

    public void Dispose()
    {
        userRepresentation.OnUserSet -= ForceUpdate;
        tournamentProvider.OnChanged -= ForceUpdate;
    }

    public void ForceUpdate() => tournamentProvider.RequestTournamentData(OnTournamentDataUpdated);

    /// <summary>Selecting none leads back to the league, and an entered tournament stays followed.</summary>
    public void SelectTournament(string? tournamentId)
    {
        CurrentlySelectedTournament = GetTournamentById(tournamentId);
        FollowIfEntered(CurrentlySelectedTournament ?? tournamentTracker.SelectedTournament);
        OnChanged?.Invoke();
    }

    /// <summary>In this order: while a tournament that has ended is selected, a row that is shown gets no Play button.</summary>
    public void BackToLeague()
    {
        SelectTournament(null);
        Post(new BackToLeagueViewEvent());
    }

    /// <summary>Pays the entry unless it is paid, and selects the tournament. An unknown id gets no answer.</summary>
    public void EnterTournament(string tournamentId, Action<bool>? onDone)
    {
        Log.Info($"<color=yellow> TournamentManager -> EnterTournament : {tournamentId} ");
        if (GetTournamentById(tournamentId) is not { } tournament)
            return;

        if (tournament.Entered)
        {
            SelectTournament(tournamentId);
            onDone?.Invoke(true);
            return;
        }

        tournamentProvider.EnterTournament(tournamentId, entered =>
        {
            if (entered)
            {
                Analytics.Event(AnalyticsEvent.TournamentEntered);
                SelectTournament(tournamentId);
                RememberWhereHeBegins();
            }

            Log.Info($"TournamentManager -> Tournament {tournamentId} Entered : {entered} ");
            onDone?.Invoke(entered);
        });
    }

    public Tournament? GetTournamentById(string? id) => Tournaments.FirstOrDefault(tournament => tournament.Id == id);

    public Tournament? FindTournamentOfType(TournamentType type) =>
        Tournaments.FirstOrDefault(tournament => tournament.TournamentType == type);

    public bool ParticipatesInEliminations() => FindTournamentOfType(TournamentType.LeagueEliminations) is not null;

    public bool HasTicketOfType(TicketType type) =>
        type == TicketType.None || Tickets.Any(ticket => ticket.TicketType == type && ticket.Count >= 1);

    public void DebugTournaments() =>
        Log.Info($"<color=green> TournamentManager -> Tournaments Count: {Tournaments.Count} \n{string.Concat(Tournaments)} </color>");

    /// <summary>Whoever plays at once is back in the menu for the first time with his first climb.</summary>
    void RememberWhereHeBegins()
    {
        if (CurrentlySelectedTournament is { } tournament && tournament.GetRankForPlayer(userRepresentation.User.Id) is { } row)
            rankUpTracker.TryAddLastRank(tournament.Id, row.DeepCopy());
    }

    void OnTournamentDataUpdated(List<TournamentTicket> tickets, List<Tournament> tournaments, bool success)
    {
        (Tickets, Tournaments) = (tickets, tournaments);
        LoadSaveTournament();
        EvaluateTournaments();
        OnChanged?.Invoke();
    }

    /// <summary>Only the following is restored: after a restart the menu shows the league.</summary>
    void LoadSaveTournament()
    {
        if (!_initialized)
            FollowIfEntered(GetTournamentById(tournamentTracker.GetSavedTrackedTournamentId()));
        _initialized = true;
    }

    /// <summary>A cycle that has ended and begun anew is no longer followed.</summary>
    void EvaluateTournaments()
    {
        if (!IsSet && tournamentTracker.SelectedTournament is { Entered: false })
            tournamentTracker.SetTournament(null);
    }

    void FollowIfEntered(Tournament? tournament) => tournamentTracker.SetTournament(tournament is { Entered: true } ? tournament : null);
}
