/*
 * Each peer keeps a fighter's synced marks here and hears of changes through the events. On the
 * client with authority, FrameStep also casts from the main camera at the tracked fighters. A
 * changed sight goes through Report and the ChangeVisibilityStatus command, which posts a
 * ServerSetVisibilityEvent with this fighter as the seer. The server's answer comes back through
 * SetVisible, SetScan, SetWasVisible and SetProgress, which do nothing elsewhere; the Sync methods
 * behind them store the value first and then raise the events.
 */
namespace Zarvel.Game.Combat;

/// <summary>Whether a fighter is seen or marked; on its owner's client it also looks out for the enemies.</summary>
public sealed class PlayerVisibilityComponent : NetworkComponent, IFrameStep
{
    [Inject] PlayerVisibilityComponentSO _settings = null!;

    /// <summary>
    /// Holds fighters of both sides, without duplicates and without this one. Sides are told apart
    /// at each look, because a fighter may be tracked before he has a team.
    /// </summary>
    readonly List<PlayerVisibilityComponent> _tracked = [];
    /// <summary>
    /// Not synced, and only added to the server's verdict: clearing it does not hide a fighter whom
    /// _visible still reports.
    /// </summary>
    bool _alwaysVisible;
    Interval _raycastTimer;

    public event Action? OnLocalVisibilityChanged;
    public event Action? OnTimerChanged;
    public event Action? OnVisibilityChanged;
    public event Action? WasVisibleChanged;
    public event Action? OnScannedChanged;

    [Synced(nameof(SyncVisible))] bool _visible { get; set => Set(ref field, value); }
    [Synced(nameof(SyncScan))] public bool Scanned { get; private set => Set(ref field, value); }

    /// <summary>Whether the fighter was seen with the ball a moment ago.</summary>
    [Synced(nameof(SyncWasVisibile))] public bool WasVisible { get; private set => Set(ref field, value); }

    /// <summary>The share that is left of the mark which runs longest.</summary>
    [Synced(nameof(SyncVisibilityProgress))] public float VisibilityProgress { get; private set => Set(ref field, value); }

    /// <summary>Whether any enemy sees the fighter, by the server's verdict.</summary>
    public bool Visible => _alwaysVisible || _visible;

    /// <summary>Whether this client's own camera sees the fighter.</summary>
    public bool LocalVisibility { get; private set; }

    /// <summary>
    /// Whether his team learns whom he sees. A fallen player only watches: what he looks at from elsewhere is given away to nobody.
    /// </summary>
    public bool KeepsWatch => TeamController.HoldsGround;

    public int VisibleEnemyPlayers { get; private set; }
    public int TeamId => TeamController.TeamId;
    public PlayerCollidersController Colliders => field ??= SceneObject.Need<PlayerCollidersController>();

    PlayerTeamController TeamController => field ??= SceneObject.Need<PlayerTeamController>();

    /// <summary>
    /// Picks up the fighters that are already there; later ones come in through
    /// OnCharacterModelLoaded. Only here is the component registered for frame steps, so other
    /// peers cast nothing for it.
    /// </summary>
    protected override void OnStartAuthority()
    {
        var fighters = new List<PlayerVisibilityComponent>();
        Scenes.FindAll(fighters);
        fighters.ForEach(StartTrackingPlayerVisibility);
        RefreshProgress();
        Register(this);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e) =>
        StartTrackingPlayerVisibility(e.PlayerTeamController.Get<PlayerVisibilityComponent>());

    [Subscribe]
    public void OnPlayerLeftGame(PlayerLeftGameEvent e) =>
        _tracked.RemoveAll(fighter => fighter.SceneObject == e.PlayerTeamController.SceneObject);

    public void FrameStep()
    {
        // The timer is asked last, so it is not consulted while the look-out is switched off. It
        // spaces the casts by RaycastTimer instead of running them in every frame.
        if (!HasAuthority || !_settings.VisibilityRaycastEnabled || !_raycastTimer.IsDue(every: _settings.RaycastTimer))
            return;
        if (Camera.Main is { } camera)
            LookForEnemies(camera);
    }

    public static bool PlayerInitialized(PlayerTeamController player) => player is { JoinedTeam: true, CharacterSpawned: true };

    public void StartTrackingPlayerVisibility(PlayerVisibilityComponent? component)
    {
        if (component != null && component != this && !_tracked.Contains(component))
            _tracked.Add(component);
    }

    public void StopTrackingPlayerVisibility(PlayerVisibilityComponent component) => _tracked.Remove(component);

    /// <summary>Makes the fighter count as visible on this peer, whatever the server says.</summary>
    public void ForceVisibility(bool visible)
    {
        _alwaysVisible = visible;
        BroadcastVisibilityChanged();
    }

    public void RefreshProgress() => OnTimerChanged?.Invoke();

    public void BroadcastVisibilityChanged() => OnVisibilityChanged?.Invoke();

    /// <summary>
    /// Calls the sync method directly, so on the server the events are raised at every call, even
    /// when the value stays the same. Listeners that do costly work have to compare for themselves.
    /// </summary>
    public void SetVisible(bool visible)
    {
        if (NotServer())
            return;
        SyncVisible(_visible, visible);
    }

    public void SetScan(bool visible)
    {
        if (NotServer())
            return;
        SyncScan(Scanned, visible);
    }

    public void SetWasVisible(bool wasVisible)
    {
        if (NotServer())
            return;
        SyncWasVisibile(WasVisible, wasVisible);
    }

    public void SetProgress(float progress)
    {
        if (NotServer())
            return;
        SyncVisibilityProgress(VisibilityProgress, progress);
    }

    [Command]
    public void ChangeVisibilityStatus(PlayerVisibilityComponent? seen, bool status)
    {
        if (Sent(seen, status))
            return;
        // The fighter named in the command may be gone by the time it is carried out.
        if (seen.Exists())
            Post(new ServerSetVisibilityEvent(seen, this, status));
    }

    void LookForEnemies(Camera camera)
    {
        // Counted afresh at each look, by NoteLocalSight; with local detection off it stays at 0.
        VisibleEnemyPlayers = 0;
        foreach (var other in _tracked)
        {
            if (other.TeamId == TeamId || !PlayerInitialized(other.TeamController))
                continue;

            var onScreen = CameraSight.Sees(camera, other, _settings.RaycastDistance, _settings.CollissionLayer);
            // Two verdicts come from one cast. The local one also needs a free line between the
            // enemy and the fighter himself; the one for the server needs KeepsWatch instead. An
            // enemy whom only the camera sees round a corner is thus reported to the server, but
            // not counted as seen locally.
            if (_settings.LocalDetectionVisibilityEnabled)
                NoteLocalSight(other, onScreen && !IsViewBlocked(other));

            var seen = onScreen && KeepsWatch;
            // The comparison is with the verdict over all seers, not with this player's last
            // report. While a team-mate already keeps the enemy visible, a second seer sends
            // nothing; once that verdict falls, his next look reports the enemy. A player who does
            // not see a visible enemy reports false at each look, which removes only himself from
            // the seers.
            if (_settings.GlobalDetectionVisibilityEnabled && seen != other.Visible)
                Report(other, seen);
        }
    }

    // The camera looks round corners that the fighter himself stands behind.
    bool IsViewBlocked(PlayerVisibilityComponent enemy) =>
        Physics.Line(enemy.SceneObject.Position, SceneObject.Position, _settings.VisibilityLayer).Found;

    /// <summary>
    /// Writes to the enemy's component on this client alone, and raises its events at each look,
    /// whether or not the sight has changed.
    /// </summary>
    void NoteLocalSight(PlayerVisibilityComponent enemy, bool seen)
    {
        if (seen)
            VisibleEnemyPlayers++;
        enemy.LocalVisibility = seen;
        enemy.OnLocalVisibilityChanged?.Invoke();
        enemy.BroadcastVisibilityChanged();
    }

    void Report(PlayerVisibilityComponent enemy, bool visible)
    {
        ChangeVisibilityStatus(enemy, visible);
        Post(new PlayerVisibilityChangedEvent(this, enemy, visible));
    }

    void SyncVisible(bool old, bool visible)
    {
        _visible = visible;
        BroadcastVisibilityChanged();
    }

    void SyncScan(bool old, bool scanned)
    {
        Scanned = scanned;
        // Only the scanned fighter's owner gets this bus event; the other peers learn of the scan
        // through the two events below.
        if (HasAuthority)
            Post(new LocalPlayerScannedEvent(scanned));
        BroadcastVisibilityChanged();
        OnScannedChanged?.Invoke();
    }

    void SyncWasVisibile(bool old, bool wasVisible)
    {
        WasVisible = wasVisible;
        BroadcastVisibilityChanged();
        WasVisibleChanged?.Invoke();
    }

    void SyncVisibilityProgress(float old, float progress)
    {
        VisibilityProgress = progress;
        RefreshProgress();
    }
}
