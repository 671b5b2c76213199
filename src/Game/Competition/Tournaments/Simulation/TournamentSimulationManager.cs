namespace Zarvel.Game.Competition;

/// <summary>Owns the tournaments on this device: offers one for the player's league, lets him enter, and ends and restarts each.</summary>
public sealed partial class TournamentSimulationManager(
    TournamentDataProvider dataProvider,
    TournamentEndDataProvider endTournamentRecorder,
    TournamentSettings settings,
    TournamentPrizesSettings rewardSettings,
    UserRepresentation userRepresentation,
    LocalBotProfileManager botProfileManager,
    FakeUserGenerator fakeUserGenerator,
    TicketController ticketController,
    LeagueManager leagueManager) : ITournamentProvider, IInitialize, ITick, IDisposable
{
    const float CheckTimerInterval = 1;
    const string FirstTimeTournamentExperianceKey = "FirstTimeTournamentExperianceKey";

    Interval _checkCurrentLeagueTimer;
    DateTime _checkedDay = Now.Date;

    public event Action? OnChanged;

    /// <summary>Whether the player has ever held a ticket; until then there is no tournament.</summary>
    public bool FirstTimeTournamentExperiance
    {
        get => Preferences.IsMarked(FirstTimeTournamentExperianceKey);
        set => Preferences.Mark(FirstTimeTournamentExperianceKey, value);
    }

    static DateTime Now => App.Current.UtcNow;
    List<LeagueEliminations> Tournaments => dataProvider.Data.LeagueTournaments;

    public void Initialize()
    {
        leagueManager.OnChanged += EvaluateAvailabilityofTournaments;
        ticketController.OnChange += EvaluateAvailabilityofTournaments;
        EvaluateAvailabilityofTournaments();
    }

    public void Dispose()
    {
        leagueManager.OnChanged -= EvaluateAvailabilityofTournaments;
        ticketController.OnChange -= EvaluateAvailabilityofTournaments;
    }

    public void Tick()
    {
        if (_checkCurrentLeagueTimer.IsDue(every: CheckTimerInterval))
            EvaluateTournaments();
    }

    public void EvaluateAvailabilityofTournaments()
    {
        if (!userRepresentation.IsSet || leagueManager.UserLeagueData?.CurrentLeague.LeagueType is not { } type)
            return;

        if (!FirstTimeTournamentExperiance)
        {
            if (ticketController.Balance <= 0)
                return;
            FirstTimeTournamentExperiance = true;
        }

        if (!Tournaments.Exists(tournament => tournament.LeagueType == type))
            CreateTournamentForLocalPlayer(type);
        OnChanged?.Invoke();
    }

    public void RequestTournamentData(Action<List<TournamentTicket>, List<Tournament>, bool>? callback)
    {
        EvaluateTournaments();
        ModifyEach(tournament =>
        {
            RefreshSettings(tournament);
            UpdateOrder(tournament);

            // A loaded row holds a copy of the user, which would not follow a change of name or picture.
            OwnRow(tournament).User = userRepresentation.User;
        });
        callback?.Invoke([], [.. Tournaments], true);
    }

    public void EnterTournament(string tournamentId, Action<bool>? callback)
    {
        Log.Info($"<color=yellow> EnterTournament Request id {tournamentId}</color>");
        var tournament = Find(tournamentId);
        if (tournament is { Entered: false }
            && ticketController.UseTicket(new LeagueEliminationsTicket { Count = tournament.TicketsRequiredAmount }))
            dataProvider.Modify(_ => Enter(tournament));

        var entered = tournament is { Entered: true };
        Log.Info($"<color=yellow> EnterTournament Request id {tournamentId}. Success {entered} </color>");
        callback?.Invoke(entered);
    }

    /// <summary>Nothing to do: a prize is paid when its result has been shown.</summary>
    public void GiveReward(TournamentPrize prize)
    {
    }

    void RefreshSettings(LeagueEliminations tournament)
    {
        var type = tournament.LeagueType;
        if (settings.Find(type) is { } rules)
        {
            tournament.TicketsRequiredAmount = rules.TicketsRequired;
            return;
        }

        Log.Info($"<color=red>TournamentSimulationManager -> Cannot Find Tournament Settings for {type}  when refreshinf rules </color>");
    }

    /// <summary>Best first, so that the last match of a full day gives way to a better replay.</summary>
    static void UpdateOrder(Tournament tournament) =>
        tournament.DayData.ForEach(day => day.MatchData = [.. day.MatchData.OrderByDescending(match => match.Fame)]);

    LeagueEliminations? Find(string? id) => Tournaments.Find(tournament => tournament.Id == id);

    /// <summary>A player who has no row, as after a change of his id, gets the last place.</summary>
    PlayerRankingData OwnRow(Tournament tournament)
    {
        if (tournament.GetRankForPlayer(userRepresentation.User.Id) is { } own)
            return own;

        tournament.RankingList.Add(new() { User = userRepresentation.User, Ranking = { Rank = tournament.RankingList.Count + 1 } });
        return tournament.RankingList[^1];
    }

    void ModifyEach(Action<LeagueEliminations> change)
    {
        if (!userRepresentation.IsSet || !dataProvider.Data.TournamentAvailable)
            return;

        dataProvider.Modify(data => data.LeagueTournaments.ForEach(change));
    }
}
