namespace Zarvel.Game.Match;

/// <summary>
/// A point to capture. The living fighters in its volume push its timer towards their team's bound, up for team 1 and down for team 2;
/// at a bound it changes hands, and scores for as long as it stays there.
/// </summary>
public abstract class PillarBase(PillarBase.Setup setup) : NetworkComponent, IFrameStep, ITriggerEnter, ITriggerExit
{
    readonly List<PlayerTeamController> _playersColliding = [];
    PillarsDisplay? _pillarsDisplay;
    PillarSettings _pillarSettings = null!;
    bool _initialized;
    float _earnPointsTimer;
    float _regainTimer;

    [Synced(nameof(SyncTimer))] public float Timer { get; private set => Set(ref field, value); } = -1;

    [Synced(nameof(SyncOwnership))]
    public Ownership Ownership { get; protected set => Set(ref field, value); } = setup.InitialOwnership;

    public string PillarName => setup.PillarName;
    public float Height => setup.Height;
    public DominationPillarProgress ProgressBar => setup.Progress;
    public Ownership InitialOwnership => setup.InitialOwnership;

    /// <summary>From -1 at team 2's bound to 1 at team 1's.</summary>
    public float Progress => Timer / MaxTimer;

    public virtual bool CountsFighters => true;

    float MaxTimer => _pillarSettings.SecondsToTakeoverPillar;

    [Subscribe]
    public virtual void OnResetRound(ResetRoundEvent e)
    {
        if (IsServer)
            ServerResetData();
    }

    public void TriggerEnter(Collider other)
    {
        if (IsServer && other.Get<PlayerTeamController>(In.Parents, inactive: true) is { } fighter && !_playersColliding.Contains(fighter))
            _playersColliding.Add(fighter);
    }

    public void TriggerExit(Collider other)
    {
        if (other.Get<PlayerTeamController>(In.Parents, inactive: true) is { } fighter)
            _playersColliding.Remove(fighter);
    }

    public void FrameStep()
    {
        if (!IsServer || !CountsFighters)
            return;
        var (timer, attended) = (Timer, false);
        foreach (var fighter in _playersColliding)
        {
            if (!fighter.HoldsGround)
                continue;
            timer += PushOf(fighter, timer) * Time.Delta;
            attended = true;
        }

        Timer = Math.Clamp(timer, -MaxTimer, MaxTimer);
        if (attended)
            _regainTimer = 0;
        else
            RegaingOwnership();
        EvaluateOwnership();
        EvaluatePoints();
    }

    public static int GetPillarsTakenCount(Ownership owner, PillarBase[] pillars) => pillars.Count(pillar => pillar.Ownership == owner);

    public bool IsFullFor(Ownership team) => Ownership == team && Timer == BoundOf(team);

    public void EnsureInit()
    {
        if (_initialized)
            return;
        _initialized = true;
        _pillarSettings = SetSettings();
        Register(this);
        _pillarsDisplay = Scenes.Find<PillarsDisplay>();
        UpdateMaterials();
    }

    public void ServerChangeOwnership(Ownership ownership)
    {
        if (NotServer())
            return;
        SyncOwnership(Ownership, ownership);
    }

    public void ServerResetTime() => SyncTimer(Timer, 0);

    protected override void OnCreated() => EnsureInit();

    protected override void OnStarted() => UpdateProgress();

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    /// <summary>Where a kind of pillar hands in its tuning.</summary>
    protected abstract PillarSettings SetSettings();

    /// <summary>Left alone for a while, a pillar drifts back to its owner's bound, or without one to the middle.</summary>
    protected virtual void RegaingOwnership()
    {
        if (_regainTimer < _pillarSettings.SecondsToStartRegain)
            _regainTimer += Time.Delta;
        else
            Timer = Maths.MoveTowards(Timer, BoundOf(Ownership), _pillarSettings.PillarRegainSpeed * Time.Delta);
    }

    protected virtual void EvaluateOwnership()
    {
        var owner = Timer > 0 ? Ownership.Team1 : Ownership.Team2;
        if (Math.Abs(Timer) == MaxTimer && owner != Ownership)
            SyncOwnership(Ownership, owner);
    }

    protected void EvaluatePoints()
    {
        _earnPointsTimer = Math.Abs(Timer) == MaxTimer ? _earnPointsTimer + Time.Delta : 0;
        if (_earnPointsTimer < _pillarSettings.SecondsToEarnScore)
            return;
        _earnPointsTimer = 0;
        Post(new PillarFullServerEvent(Timer < 0 ? 2 : 1));
    }

    protected virtual void ServerResetData()
    {
        _earnPointsTimer = 0;
        SetInitialOwnership();
        _playersColliding.Clear();
    }

    protected virtual void SetInitialOwnership()
    {
        ServerChangeOwnership(InitialOwnership);
        SyncTimer(Timer, BoundOf(InitialOwnership));
    }

    protected virtual void OnOwnershipChanged()
    {
    }

    /// <summary>A client has stored the new owner already, so there it changes only the look.</summary>
    protected virtual void SyncOwnership(Ownership oldValue, Ownership newValue)
    {
        EnsureInit();
        if (newValue != Ownership)
        {
            Ownership = newValue;
            OnOwnershipChanged();
            Post(new PillarChangeOwnershipEvent(this));
        }

        UpdateMaterials();
    }

    protected void SyncTimer(float oldValue, float newValue)
    {
        EnsureInit();
        Timer = newValue;
        UpdateProgress();
    }

    protected virtual void UpdateProgress()
    {
        ProgressBar.SetProgress(Progress);
        _pillarsDisplay?.SetPogress(PillarName, Progress);
    }

    void UpdateMaterials() =>
        SceneObject.Need<Renderer>().Material = Ownership.Pick(setup.Team1Material, setup.Team2Material, setup.NeutralMaterial);

    /// <summary>A team that has the volume to itself undoes the other's progress faster; even a fallen enemy prevents that.</summary>
    float PushOf(PlayerTeamController fighter, float timer)
    {
        var direction = fighter.Team == Ownership.Team1 ? 1 : -1;
        var undoes = timer * direction < 0 && _playersColliding.IndexWith(fighter.Team.Opposite(), other => other.Team) < 0;
        return direction * (undoes ? MaxTimer / _pillarSettings.SecondsToMakePillarNeutral : 1);
    }

    float BoundOf(Ownership owner) => owner.Pick(MaxTimer, -MaxTimer, 0);

    /// <summary>What the scene gives a pillar. It has its initial owner again at every round's start.</summary>
    public sealed record Setup(
        string PillarName, float Height, Ownership InitialOwnership,
        Material Team1Material, Material Team2Material, Material NeutralMaterial, DominationPillarProgress Progress);

    /// <summary>How fast a pillar is taken, scores and recovers.</summary>
    public sealed record PillarSettings
    {
        /// <summary>For one fighter, from the middle to a bound.</summary>
        public float SecondsToTakeoverPillar { get; init; } = 5;

        /// <summary>For one fighter alone, from the enemy's bound to the middle.</summary>
        public float SecondsToMakePillarNeutral { get; init; } = 2.5f;

        public float SecondsToEarnScore { get; init; } = 5;
        public int ScoreEarnedForPillar { get; init; } = 10;

        /// <summary>As a share of one fighter's push.</summary>
        public float PillarRegainSpeed { get; init; } = 0.5f;

        public float SecondsToStartRegain { get; init; } = 5;
    }
}
