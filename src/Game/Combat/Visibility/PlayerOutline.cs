/*
 * Initialize finds the outline controller of the current model, gives it the look for the
 * fighter's side, and then puts his alive status and any running scan on top. Between two calls,
 * events from his visibility component, ball and vitals change only parts of that look. On the
 * local player's own fighter the marks switch the part in view; on an enemy a scan switches the
 * hidden part. Until a model is there the controller is null, and the handlers leave the outline
 * alone.
 */
namespace Zarvel.Game.Combat;

/// <summary>Keeps a fighter's outline in step with his side and with the marks that scans and the ball leave on him.</summary>
public sealed class PlayerOutline : BusComponent
{
    ModelOutlineController? _modelOutlineController;
    /// <summary>
    /// The last WasVisible that was acted on, by which OnWasVisibleChanged tells a real change from
    /// a repeat.
    /// </summary>
    bool _visible;

    public bool SetEnemyAlwaysRedColor { get; private set; } = true;

    /// <summary>The colour slot that he has as an enemy.</summary>
    public int VisibleTeamId { get; private set; }

    public PlayerTeamController TeamController => field ??= SceneObject.Need<PlayerTeamController>();

    PlayerVisibilityComponent PlayerVsibility => field ??= SceneObject.Need<PlayerVisibilityComponent>();
    PlayerBallController? PlayerBallController => field ??= Get<PlayerBallController>();
    bool IsLocalPlayer => TeamController == LocalSide.Player;
    bool IsEnemy => LocalSide.Player is { JoinedTeam: true } local && local.IsEnemy(TeamController);

    /// <summary>He, or the local player, may join a team long after his model is there.</summary>
    [Subscribe]
    public void OnPlayerTeamIdUpdated(PlayerTeamIdUpdatedEvent e)
    {
        if (e.PlayerTeamController == TeamController || e.PlayerTeamController == LocalSide.Player)
            Initialize();
    }

    /// <summary>Called whenever the fighter has a new model.</summary>
    public void Initialize()
    {
        _modelOutlineController = Get<ModelOutlineController>(In.Children, inactive: true);
        if (_modelOutlineController is null)
            return;

        // As an example, an enemy of team 1 gets slot 2 while the flag is on, but slot 1, his own
        // team id, while it is off.
        VisibleTeamId = LocalSide.Player is null || !SetEnemyAlwaysRedColor ? TeamController.TeamId
            : IsEnemy ? ModelOutlineController.Hostile
            : ModelOutlineController.Friendly;
        _modelOutlineController.Initialize(TeamController.TeamId, IsLocalPlayer);
        OnAliveStatusUpdated();
        // A scan that began before this model was loaded raises no new event, so its mark has to
        // be put on here.
        if (PlayerVsibility.Scanned)
            OnScannedChanged();
    }

    public void SetSetEnemyAlwaysRedColor(bool enabled)
    {
        SetEnemyAlwaysRedColor = enabled;
        Initialize();
        // The controller's own set-up gives enemies the Hostile slot; outside a scan, it is this
        // refresh that hands it VisibleTeamId.
        if (IsEnemy)
            RefreshEnemyOutline();
    }

    protected override void OnStarted()
    {
        // Outlines set up while LocalSide.Player was still null took the plain team id as their
        // slot, so they are set up again once he is known.
        if (IsLocalPlayer)
            Scenes.FindAll<PlayerOutline>().ForEach(outline => outline.Initialize());
        PlayerVsibility.WasVisibleChanged += OnWasVisibleChanged;
        PlayerVsibility.OnScannedChanged += OnScannedChanged;
        PlayerBallController?.OnChanged += OnBallChanged;
        TeamController.Vitals.AliveStatusUpdatedEvent += OnAliveStatusUpdated;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PlayerVsibility.WasVisibleChanged -= OnWasVisibleChanged;
        PlayerVsibility.OnScannedChanged -= OnScannedChanged;
        PlayerBallController?.OnChanged -= OnBallChanged;
        TeamController.Vitals.AliveStatusUpdatedEvent -= OnAliveStatusUpdated;
    }

    // A body with an outline would be taken for a fighter, and a newcomer without a team for an enemy.
    void OnAliveStatusUpdated() => _modelOutlineController?.SetShown(TeamController.IsInPlay);

    void OnWasVisibleChanged()
    {
        // On the server the event comes in every frame in which a seen carrier's mark is renewed;
        // without this check the renderers would be gathered again each time.
        if (PlayerVsibility.WasVisible == _visible)
            return;

        _visible = PlayerVsibility.WasVisible;
        OnBallChanged();
    }

    void OnBallChanged()
    {
        if (!IsLocalPlayer)
            return;

        _modelOutlineController?.UpdateRenderers();
        // Both are needed: the mark may still run after he has lost the ball, and then the part in
        // view goes dark.
        _modelOutlineController?.SetBacktOutlieFront(PlayerVsibility.WasVisible && PlayerBallController is { HasBall: true });
    }

    void OnScannedChanged()
    {
        if (IsLocalPlayer)
            _modelOutlineController?.SetBacktOutlieFront(PlayerVsibility.Scanned);
        else if (IsEnemy)
            RefreshEnemyOutline();
    }

    /// <summary>
    /// A scan only adds the hidden part to the present look. Its end applies the whole enemy look
    /// again, which switches the hidden part off.
    /// </summary>
    void RefreshEnemyOutline()
    {
        _modelOutlineController?.UpdateRenderers();
        if (PlayerVsibility.Scanned)
            _modelOutlineController?.SetEnemyAlwaysVisbiletOutlineSettings(VisibleTeamId);
        else
            _modelOutlineController?.SetEnemyOutlineSettings(VisibleTeamId);
    }
}
