namespace Zarvel.Game.Match;

/// <summary>
/// The course of a match, decided by the server: introduction, rounds with one overtime each, breaks, the end.
/// Clients follow its variables, and its remote calls post there what the server posted, so that a host hears each event once.
/// </summary>
public abstract partial class GameModeBase : NetworkComponent, IFrameStep
{
    [Inject] readonly GameStartSequence _gameStartSequence = null!;

    readonly List<PlayerTeamController> _teamPlayers = [];
    GameModeTacticsSettingsBase? _tacticsSettings;
    bool _initialized;

    [Synced(nameof(SyncRoundTimer))] public float RoundTimer { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncBreakTimer))] public float BreakTimer { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncTeam1Score))] public int Team1Score { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncTeam2Score))] public int Team2Score { get; private set => Set(ref field, value); }
    [Synced] public int Team1RoundsWon { get; private set => Set(ref field, value); }
    [Synced] public int Team2RoundsWon { get; private set => Set(ref field, value); }
    [Synced] public bool GameInProgress { get; protected set => Set(ref field, value); }
    [Synced] public bool RoundInProgress { get; protected set => Set(ref field, value); }
    [Synced] public int CurrentRound { get; protected set => Set(ref field, value); }
    [Synced(nameof(SyncOverTime))] public bool OverTimer { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncTimerAvailbility))] public bool TimerOn { get; private set => Set(ref field, value); }
    [Synced(nameof(SyncRespawnTimeAdjustment))] public float RespawnTimeAdjustment { get; private set => Set(ref field, value); }

    /// <summary>Seconds since respawns were last made longer.</summary>
    [Synced(nameof(SyncRespawnTime))] float _respawnTimer { get; set => Set(ref field, value); }

    public GameModeType GameModeType { get; protected set; }

    public GameModeSettingsBase GameModeSettings { get; private set; } = null!;

    /// <summary>The fighters in the game, as the server knows them.</summary>
    public IReadOnlyList<PlayerTeamController> TeamPlayers => _teamPlayers;

    /// <summary>A mode without phases of its own attacks for as long as a round lasts.</summary>
    public virtual GamePhase CurrentPhase => RoundInProgress ? GamePhase.Attack : GamePhase.Warmup;

    /// <summary>Whether the players leave for the summary when the game is over; otherwise a new one starts by itself.</summary>
    public virtual bool EndsWithSummary => false;

    protected List<RoundResultBase> RoundsResults { get; private set; } = [];

    [Subscribe]
    public void OnPlayerJoinedGame(PlayerJoinedGameEvent e)
    {
        if (!IsServer)
            return;

        if (!_teamPlayers.Contains(e.PlayerTeamController))
            _teamPlayers.Add(e.PlayerTeamController);
        if (!GameInProgress)
            StartGame();
        OnPlayerJoinedGame(e.PlayerTeamController);
    }

    [Subscribe]
    public virtual void OnPlayerLeftGame(PlayerLeftGameEvent e)
    {
        var player = e.PlayerTeamController;
        _teamPlayers.Remove(player);
        if (IsServer && player.JoinedTeam)
            _departures[player.Identity.MappedNetId] = Departure.Of(player.Vitals, _respawnQueue.GetValueOrDefault(player));
        CancelRespawn(player);
    }

    [Subscribe]
    public virtual void OnPlayerKilled(ServerPlayerKilledEvent e)
    {
        if (!RoundInProgress)
            return;

        if (e.TeamId == 2)
            AddTeam1Score(GameModeSettings.ScorePerKill);
        else
            AddTeam2Score(GameModeSettings.ScorePerKill);
    }

    public void FrameStep()
    {
        if (IsServer)
            ServerStep();
    }

    public void Initialize()
    {
        if (_initialized)
            return;
        _initialized = true;

        Register(this);
        OnInitialize();
        if (GameModeSettings is null)
            Log.Error("Mode settings are null, make sure to call SetSettings from OnInitialize", this);
    }

    public void SetSettings(GameModeSettingsBase settings) => GameModeSettings = settings;

    public void SetTacticsSettings(GameModeTacticsSettingsBase? settings) => _tacticsSettings = settings;

    public void SetTimerAvailbility(bool timer) => SyncTimerAvailbility(TimerOn, timer);

    public void AddTeam1Score(int valueToAdd)
    {
        SyncTeam1Score(Team1Score, Team1Score + valueToAdd);
        CheckEndRoundByScore();
    }

    public void AddTeam2Score(int valueToAdd)
    {
        SyncTeam2Score(Team2Score, Team2Score + valueToAdd);
        CheckEndRoundByScore();
    }

    public virtual bool CanApplyDamage() => true;

    public virtual ZoneBase? GetZoneAtPosition(Vector3 position) => null;

    public virtual ZoneBase? GetClosestRespawnZone(Vector3 position, Ownership team) => null;

    /// <summary>How well things stand for a bot.</summary>
    public virtual int GetTacticsScoreForPlayer(PlayerTeamController player)
    {
        if (_tacticsSettings is not { } weights)
            return 0;

        var score = weights.ScoreOfVitals(player.Vitals) + weights.ScoreOfWeapon(player.WeaponController.CurrentSettings);
        foreach (var fighter in _teamPlayers)
            score += weights.ScoreOfFighter(fighter, player);
        return score;
    }

    public virtual void SkipGameTime()
    {
    }

    public virtual void DebugWin(int teamId) => Log.Info("Override this for debug win option.");

    protected override void OnCreated() => Initialize();

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    /// <summary>Where a mode hands in its settings.</summary>
    protected virtual void OnInitialize()
    {
    }

    protected virtual void OnPlayerJoinedGame(PlayerTeamController player)
    {
    }

    protected void AddPillarScore(int teamId, int score)
    {
        if (!IsServer || !RoundInProgress)
            return;
        if (teamId == 1)
            AddTeam1Score(score);
        else
            AddTeam2Score(score);
    }

    protected virtual void SyncRoundTimer(float oldValue, float newValue) => RoundTimer = newValue;

    protected virtual void SyncBreakTimer(float oldValue, float newValue) => BreakTimer = newValue;

    protected virtual void SyncTeam1Score(int oldValue, int newValue)
    {
        Initialize();
        Team1Score = newValue;
        if (oldValue != newValue)
            Post(new TeamScoreUpdatedEvent(Team1Score, Team2Score, Ownership.Team1));
    }

    protected virtual void SyncTeam2Score(int oldValue, int newValue)
    {
        Initialize();
        Team2Score = newValue;
        if (oldValue != newValue)
            Post(new TeamScoreUpdatedEvent(Team1Score, Team2Score, Ownership.Team2));
    }

    protected virtual void SyncOverTime(bool oldValue, bool newValue)
    {
        OverTimer = newValue;
        Log.Info("SyncOverTime");
    }

    protected virtual void SyncTimerAvailbility(bool oldValue, bool newValue) => TimerOn = newValue;
}
