namespace Zarvel.Game.Competition;

/// <summary>Owns the player's leagues: loads or creates them at the login, steps them when he plays, and saves them.</summary>
public sealed partial class SimulationManager(
    LeagueSimulationSettings settings,
    LocalLeagueGenerator leagueGenerator,
    UserRepresentation userRepresentation,
    LeagueDataManager leagueDataManager,
    LocalDataStatisticsUpdater statistics,
    LeagueLootBoxCreator leagueLootBoxCreator,
    LeagueCycleTracker leagueCycleTracker) : BusService, ILeagueProvider, ITick
{
    const float CheckCurrentLeagueTimerInterval = 1;
    const string SimulationMatchKey = "SimulationMatch";

    /// <summary>The least by which the rivals ahead of a new player lead.</summary>
    const int FirstLead = 100;

    List<League> _simulatedLeagues = [];
    List<LeagueSimulator> _leagueSimulators = [];
    UserLeague? _userLeague;

    /// <summary>The places at the last match's start, or at the day's if that came later.</summary>
    KeptRanks? _keptRanks;
    DateTime _lastSimulationTimeUTC;
    Interval _checkCurrentLeagueTimer;

    public event Action? OnLeagueUpdatedEvent;

    public int ParticipatedLeagueDays { get; private set; }
    public IReadOnlyList<League> Leagues => _simulatedLeagues;

    static DateTime Now => App.Current.UtcNow;
    string UserId => userRepresentation.User.Id!;
    IEnumerable<PlayerRankingData> Rows => _simulatedLeagues.SelectMany(league => league.Rows);
    PlayerRankingData UserRow => Rows.First(row => row.User.Id == UserId);

    public override void Initialize()
    {
        Log.Info("SimulationManager -> Initialize");
        userRepresentation.OnUserSet += OnUserSet;
        base.Initialize();
        if (userRepresentation.IsSet)
            OnUserSet();
    }

    public override void Dispose()
    {
        userRepresentation.OnUserSet -= OnUserSet;
        base.Dispose();
    }

    public void Tick()
    {
        if (!_checkCurrentLeagueTimer.IsDue(every: CheckCurrentLeagueTimerInterval))
            return;

        if (PullBackDistantEnds())
            SaveAndNotify();
        if (IsLeagueOutOfTime())
            LeagueUpdate();
    }

    /// <summary>Fame from outside a match moves the player in his table; the rivals stand still.</summary>
    [Subscribe]
    public void OnRewardClaimedEvent(OnRewardClaimedEvent e) => LeagueUpdate();

    public void AddListener(Action listener) => OnLeagueUpdatedEvent += listener;

    public void RemoveListener(Action listener) => OnLeagueUpdatedEvent -= listener;

    public UserLeague? GetUserLeague() => _userLeague;

    public void RequestUserLeague(string userId, Action<UserLeague?, bool>? callback) => callback?.Invoke(_userLeague, true);

    public int GetParticipatedDays() => ParticipatedLeagueDays;

    /// <summary>From now on the arrows tell what the new match changes.</summary>
    public void BeginMatch() => _keptRanks = new(Rows);

    /// <summary>Takes in the player's new fame, and ends the day when it is over.</summary>
    public void LeagueUpdate()
    {
        if (_userLeague is null)
            return;

        RefreshRows();
        if (IsLeagueOutOfTime())
            EndDay(_userLeague);
        else
            OrderLeagues();
        _keptRanks?.NoteChanges();
        SaveAndNotify();
    }

    /// <summary>A match has been played in that table: the rivals have played theirs meanwhile.</summary>
    public void AddAttempt(string? subLeagueId)
    {
        Log.Info($"<color=yellow>SimulationManager - > AddAttempt {subLeagueId} </color>");
        if (GetSubLeague(subLeagueId) is not { } table)
            return;

        table.Attemtps++;
        RefreshRows();
        Simulate();
        SaveData();
    }

    public void AddMatchAttempt(string? subLeagueId)
    {
        Log.Info("<color=yellow>SimulationManager - > AddMatchAttempt leagueId </color>");
        if (GetSubLeague(subLeagueId) is not { } table)
            return;

        table.MatchNumber++;
        Log.Info("<color=yellow>SimulationManager - > MatchNumberAdded </color>");
        SaveData();
    }

    /// <summary>Attempts at a tournament do not count in the leagues.</summary>
    public void IncrementAttempt(string tournamentId, int day)
    {
    }

    public SubLeague? GetSubLeague(string? subLeagueId)
    {
        var found = _simulatedLeagues.SelectMany(league => league.SubLeagues).FirstOrDefault(table => table.LeageuId == subLeagueId);
        if (found is null)
            Log.Info($"<color=red>Simulation Manager -> no League with id {subLeagueId} was found </color>");
        return found;
    }

    public SimulationMatchData GetLastMatchData() =>
        Preferences.GetJson<SimulationMatchData>(SimulationMatchKey) is { userIds: not null } data ? data : new();

    public void SaveMatchData(Stats bestStats, bool available) =>
        Preferences.Set(SimulationMatchKey, Json.Write(new SimulationMatchData { MatchDataAvailable = available, BestStats = bestStats }));

    void OnUserSet()
    {
        if (UserLeague.Find(_simulatedLeagues, UserId) is null)
        {
            (var saved, ParticipatedLeagueDays, _lastSimulationTimeUTC) = leagueDataManager.LoadLeagueData(userRepresentation.User);
            _simulatedLeagues = saved ?? CreateLeagues();
            PullBackDistantEnds();
        }

        InitUserLeagueData();
        _leagueSimulators = _simulatedLeagues.ConvertAll(CreateSimulator);
        MarkPastTransfers();
        Log.Info($"ParticipatedLeagueDays: {ParticipatedLeagueDays}");
        TryToMakeSecondTimeTransfer();
        OrderLeagues();
        SaveAndNotify();
    }

    List<League> CreateLeagues()
    {
        // A player whose leagues were lost keeps what he has earned, and his new rivals are spread around that.
        var stats = statistics.GetStats(UserId);
        if (stats == default)
            stats.Fame = settings.InitFameForLocalPlayer;
        var earned = stats.Fame - settings.InitFameForLocalPlayer;

        var dice = App.Current.Random;
        var leagues = leagueGenerator.GenerateInitialLeagues(userRepresentation.User, stats);
        statistics.UpdateStats(UserId, stats, combineExisitng: false);
        foreach (var table in leagues.SelectMany(league => league.SubLeagues))
        {
            var rivals = table.RankingList.FindAll(row => row.User.Id != UserId);
            foreach (var ahead in LeagueSimulator.TakeAtRandom(rivals, settings.InitPlaceForLocalPlayer - 1))
                ahead.Ranking.Stats.Fame = dice.Range(stats.Fame + FirstLead, earned + settings.InitMaxFameForFakePlayers);
            foreach (var behind in rivals)
                behind.Ranking.Stats.Fame = dice.Range(earned, stats.Fame);

            // Taking one's first seat is no move.
            table.UpdateOrder();
            table.ResetRankChange();
        }

        return leagues;
    }

    LeagueSimulator CreateSimulator(League league)
    {
        var simulator = new LeagueSimulator();
        simulator.RegisterLeagueToSimulate(league, settings);
        return simulator;
    }

    void InitUserLeagueData() => _userLeague = UserLeague.Find(_simulatedLeagues, UserId);

    void RefreshRows()
    {
        foreach (var row in Rows)
        {
            row.Ranking.PreviousFame = row.Ranking.Stats.Fame;
            row.Ranking.Stats = statistics.GetStats(row.User.Id);
        }
    }

    /// <summary>Draws the rivals of all tables anew around the player.</summary>
    /// <param name="ahead">How many of them are to be ahead of him in his own, where that is not for its script to say.</param>
    void Simulate(int? ahead = null)
    {
        var unchangedIds = GetLastMatchData().userIds;
        foreach (var simulator in _leagueSimulators)
            simulator.SimulateNewStats(UserRow, _userLeague!.UserSubLeagueIndex, unchangedIds, ahead);
        SaveMatchData(default, available: false);
        _lastSimulationTimeUTC = Now;
        OrderLeagues();
    }

    void OrderLeagues() => _simulatedLeagues.ForEach(league => league.UpdateOrderOfRankings());

    void SaveAndNotify()
    {
        SaveData();
        OnLeagueUpdatedEvent?.Invoke();
    }

    void SaveData()
    {
        leagueDataManager.SaveLeagueData(_simulatedLeagues, ParticipatedLeagueDays, _lastSimulationTimeUTC);

        // The store owns the player's statistics: his row does not know of a prize paid since the last step.
        UserRow.Ranking.Stats = statistics.GetStats(UserId);
        statistics.UpdateStats(userRepresentation.LocalId, UserRow.Ranking.Stats, combineExisitng: false);
        statistics.UpdateGroupStats(Rows.Where(row => row.User.Id != UserId), combineExisitng: false);
        statistics.SaveStats();
    }
}
