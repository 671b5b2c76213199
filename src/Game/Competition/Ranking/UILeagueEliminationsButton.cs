namespace Zarvel.Game.Competition;

/// <summary>The ways between the league and the tournaments, of which at most one is shown.</summary>
public sealed class UILeagueEliminationsButton : Component
{
    const int TournamentDays = 4;

    public required UIRanking _ranking;
    public required UIActiveLeague _activeLeague;
    public required Button _showTournamentButton;
    public required Button _backToLeagueButton;
    public required Button _selectedTournamentButton;

    [Inject] ActivityManager _activityManager = null!;
    [Inject] TournamentManager _tournamentManager = null!;
    [Inject] TournamentActivityTracker _activityTracker = null!;
    [Inject] TournamentEndDataProvider _results = null!;
    [Inject] TicketController _ticketController = null!;
    [Inject] UserRepresentation _userRepresentation = null!;

    LeagueEliminations? Eliminations => _tournamentManager.Tournaments.OfType<LeagueEliminations>().FirstOrDefault();

    protected override void OnStarted()
    {
        _selectedTournamentButton.Clicked += () => _tournamentManager.SelectTournament(_activityTracker.SelectedTournament?.Id);
        _showTournamentButton.Clicked += () => _activityManager.Create(TournamentListActivity.Path);
        _backToLeagueButton.Clicked += _tournamentManager.BackToLeague;
        _tournamentManager.OnChanged += OnTournamentsChanged;
        _ticketController.OnChange += Refresh;
        _results.OnTournamentRewardConsumed += OnResultTold;
        Refresh();
    }

    protected override void OnDestroyed()
    {
        _tournamentManager.OnChanged -= OnTournamentsChanged;
        _ticketController.OnChange -= Refresh;
        _results.OnTournamentRewardConsumed -= OnResultTold;
    }

    public void ShowEliminations()
    {
        if (Eliminations is { } eliminations)
            _ranking.ShowEliminationsTournament(eliminations);
        Refresh();
    }

    public void EnterEliminations()
    {
        if (Eliminations is not { } eliminations)
            return;

        _tournamentManager.EnterTournament(eliminations.Id, _ =>
        {
            if (eliminations.Entered)
                ShowEliminations();
        });
    }

    void OnTournamentsChanged()
    {
        Refresh();
        if (_results.Data.Data.Count == 0)
            LeaveEndedTournament();
    }

    void OnResultTold(TournamentPrize? _) => LeaveEndedTournament();

    /// <summary>The next cycle is not entered: its card would show the old place under a new first day, and no Play button.</summary>
    void LeaveEndedTournament()
    {
        if (_tournamentManager.CurrentlySelectedTournament is { Entered: false })
            _tournamentManager.BackToLeague();
    }

    void Refresh()
    {
        var followed = _activityTracker.SelectedTournament;
        var canChoose = _tournamentManager.IsAvailable && !_tournamentManager.IsSet;
        _showTournamentButton.Active = canChoose && followed is null;
        _selectedTournamentButton.Active = canChoose && followed is not null;
        _backToLeagueButton.Active = _tournamentManager.IsSet;

        // After the last day's midnight no day is current, and the last one stands for the tournament.
        if (followed is null || (followed.GetCurrentDay() ?? followed.DayData.LastOrDefault()) is not { } day)
            return;

        _activeLeague.SetDay(day.DayIndex + 1, TournamentDays);
        _activeLeague.SetMatchNumber(day.SpentMatches, day.MaxMatchesPerDay);
        _activeLeague.SetPlace(followed.GetRankForPlayer(_userRepresentation.User.Id)?.Ranking.Rank ?? 0);
    }
}
