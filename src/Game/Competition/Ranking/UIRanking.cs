namespace Zarvel.Game.Competition;

/// <summary>The menu's ranking area: shows the league or the selected tournament, and tells which row is in view.</summary>
public sealed class UIRanking : BusComponent
{
    public required Widget[] _elementsActiveOnlyForMyPlayer;
    public required Button _previousButton;
    public required Button _nextButton;

    [Inject] ActivityManager _activityManager = null!;
    [Inject] LeagueManager _leagueManager = null!;
    [Inject] TournamentManager _tournamentManager = null!;
    [Inject] UserRepresentation _userRepresentation = null!;

    /// <summary>The row that is shown now, and whether it is the player's own.</summary>
    public event Action<PlayerRankingData, bool>? OnVisibleRankChanged;

    public required UITournament TournamentUI { get; init; }
    public required UILeague LeagueUI { get; init; }

    UIRankingView View => IsShowingTournament() ? TournamentUI : LeagueUI;
    bool CanBrowse => _leagueManager.IsSet && !_activityManager.HasActivity();

    protected override void OnStarted()
    {
        _previousButton.Clicked += Previous;
        _nextButton.Clicked += Next;
        LeagueUI.OnVisibleRankChanged += OnRowShown;
        TournamentUI.OnVisibleRankChanged += OnRowShown;
        Switch(toTournament: false);
        if (_leagueManager.IsSet)
        {
            _leagueManager.ForceUpdate();
            ShowLeagueOrEliminations();
        }

        _leagueManager.OnChanged += ShowLeagueOrEliminations;
        _tournamentManager.OnChanged += OnTournamentChanged;
        _userRepresentation.OnNameUpdated += ShowLeagueOrEliminations;
    }

    protected override void OnDestroyed()
    {
        LeagueUI.OnVisibleRankChanged -= OnRowShown;
        TournamentUI.OnVisibleRankChanged -= OnRowShown;
        _leagueManager.OnChanged -= ShowLeagueOrEliminations;
        _tournamentManager.OnChanged -= OnTournamentChanged;
        _userRepresentation.OnNameUpdated -= ShowLeagueOrEliminations;
        base.OnDestroyed();
    }

    [Subscribe]
    public void OnBackToLeagueView(BackToLeagueViewEvent _) => ShowLeague();

    public bool IsShowingTournament() => TournamentUI.SceneObject.Active;

    public bool IsShowingLeague() => !IsShowingTournament();

    public void ShowLeagueOrEliminations()
    {
        Log.Info("UIRanking ->ShowLeagueOrEliminations");
        if (_tournamentManager.CurrentlySelectedTournament is not LeagueEliminations eliminations)
        {
            ShowLeague();
            return;
        }

        Log.Info($"<color=yellow>UIRanking ->TryGetEliminations : {eliminations.Id}</color>");
        ShowEliminationsTournament(eliminations);
    }

    public void ShowLeague()
    {
        if (_leagueManager.IsSet)
            ShowLeague(_leagueManager.UserLeagueData);
    }

    public void ShowLeague(UserLeague userLeague)
    {
        Switch(toTournament: false);
        LeagueUI.SetLeague(userLeague);
    }

    public void ShowEliminationsTournament(LeagueEliminations eliminations)
    {
        Switch(toTournament: true);
        TournamentUI.Set(eliminations);
    }

    public void BackToPlayerCharacter() => View.GoToMyUserRank();

    public void Previous()
    {
        if (CanBrowse)
            View.Previous();
    }

    public void Next()
    {
        if (CanBrowse)
            View.Next();
    }

    void Switch(bool toTournament)
    {
        LeagueUI.SceneObject.Active = !toTournament;
        TournamentUI.SceneObject.Active = toTournament;
    }

    void OnTournamentChanged()
    {
        if (_tournamentManager.IsSet)
            ShowLeagueOrEliminations();
    }

    void OnRowShown(PlayerRankingData row, bool isOwn)
    {
        foreach (var element in _elementsActiveOnlyForMyPlayer)
            element.Active = isOwn;
        OnVisibleRankChanged?.Invoke(row, isOwn);
    }
}
