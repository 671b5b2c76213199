namespace Zarvel.Game.Player;

/// <summary>
/// Sums up in one set of bits what the fighter is doing in this frame. It is decided where he is steered and not synchronised:
/// any other copy stays standing on the right shoulder.
/// </summary>
public abstract partial class PlayerStance : SteeredComponent, IFrameStep, ILateStep
{
    const float MoveToWallRaycastTimeNeeded = 1;

    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject] ObstacleDetectionSO _obstacleDetectionSettings = null!;

    ObstacleDetection _obstacleDetection = null!;
    PlayerLeanOutController _playerLeanOutController = null!;
    PlayerWeaponController? _weaponController;
    PlayerStateController? _playerStateController;
    LocalPlayerThrower? _thrower;
    bool _dead;
    bool _changeShoulderEnabled = true;
    float _moveToWallRaycastTimer;

    /// <summary>The pivot whose forward is the direction in which the fighter looks.</summary>
    public required SceneObject CameraContainer { protected get; init; }

    /// <summary>A point of the fighter that is kept facing the obstacle.</summary>
    public required SceneObject WallCheckTransform { get; init; }

    public required PlayerCharacterContainer CharacterContainer { protected get; init; }
    public required LayerMask WallRaycastMask { private get; init; }

    public Stance CurrentStance { get; private set; } = Stance.Standing;
    public bool Aiming { get; private set; }
    public bool Dead => CurrentStance.Has(Stance.Dead);

    /// <summary>He has stopped aiming, and stays out of his cover a moment longer.</summary>
    public bool WaitingForHide => AutoHideTime > 0 && !Aiming;

    /// <summary>A click is over before he has come out of his cover. He stays out for a while: whom he shoots at must see him.</summary>
    public virtual bool ShowsHimself => false;

    /// <summary>The same after a blind shot, for gun and arms alone.</summary>
    public virtual bool ShowsHisGun => false;

    public bool StaysOut => Aiming || ShowsHimself;

    /// <summary>1 is right, -1 left.</summary>
    public int LeanOutDirection { get; private set; }

    public float ObstacleHeight { get; private set; }

    /// <summary>Zero without an obstacle.</summary>
    public Vector3 ObstacleNormal { get; private set; }

    // Hardly anybody asks for these, so they are looked up only then.
    public bool WallOnLeft => DetectSideWalls(-CameraContainer.Right);
    public bool WallOnRight => DetectSideWalls(CameraContainer.Right);

    public bool HasCover => _obstacleDetection.HasCover;
    public bool LeftCornerAvailable => _obstacleDetection.LeftCornerAvailable;
    public bool RightCornerAvailable => _obstacleDetection.RightCornerAvailable;
    public CoverFace ObstacleCoverFace => _obstacleDetection.CoverFace;

    protected PlayerMovementController MovementController { get; private set; } = null!;
    protected bool ObstacleFound => _obstacleDetection.ObstacleFound;
    protected bool LifeEnded => _dead;
    protected float AutoHideTime { get; set; }

    /// <summary>1 when the weapon was readied by a drag upwards, which makes a crouching fighter stand.</summary>
    protected int AimStartInputDragDirection { get; set; }

    [Subscribe]
    public void OnDodgeStarted(DodgeStartedEvent e) => SwitchIfOwn(e.SceneObjectId, Stance.Dodging, true);

    [Subscribe]
    public void OnDodgeEnded(DodgeEndedEvent e) => SwitchIfOwn(e.SceneObjectId, Stance.Dodging, false);

    [Subscribe]
    public void OnShieldPickedUp(ShieldPickedUpEvent e) => SwitchIfOwn(e.SceneObjectId, Stance.CarryingShield, true);

    [Subscribe]
    public void OnShieldDropped(ShieldDroppedEvent e) => SwitchIfOwn(e.SceneObjectId, Stance.CarryingShield, false);

    [Subscribe]
    public void OnSlideUpdated(SlideUpdatedEvent e) => SwitchIfOwn(e.SceneObjectId, Stance.RunningDuringSlide, e.Running);

    [Subscribe]
    public void OnPlayerReachedPosition(PlayerReachedPositionEvent e)
    {
        if (!IsOwn(e.SceneObjectId))
            return;
        ResetSlideStance();
        _moveToWallRaycastTimer = MoveToWallRaycastTimeNeeded;
    }

    [Subscribe]
    public void OnFollowPathCancelled(FollowPathCancelledEvent e)
    {
        if (IsOwn(e.SceneObjectId) && CurrentStance.Has(Stance.AnySlide))
            ResetSlideStance();
    }

    [Subscribe]
    public void OnPlayerStateUpdated(PlayerStateUpdatedEvent e)
    {
        if (!IsOwn(e.SceneObjectId) || e.CurrentState == PlayerTeamController.PlayerState.FirstRespawn)
            return;
        _dead = e.CurrentState == PlayerTeamController.PlayerState.Dead;
        Aiming &= !_dead;
        UpdateStance(CurrentStance.With(Stance.Aiming, Aiming));
    }

    public bool IsInCover() => CurrentStance.Has(Stance.CanLeanOut);

    /// <summary>Whether who looks that way keeps his high cover.</summary>
    public bool IsTowardsObstacle(Vector3 way) => 180 - Vector3.Angle(ObstacleNormal, way) < _inputSettings.MaxAngleToCover;

    public static bool CanCover(Stance stance) => !stance.HasAny(Stance.AnySlide | Stance.CarryingShield);

    public void SetStance(Stance stance)
    {
        if (stance == CurrentStance)
            return;
        var previous = CurrentStance;
        CurrentStance = stance;
        Post(new StanceChangedEvent(SceneObject.Id, stance, previous));
    }

    public void SetAiming(bool enabled)
    {
        Aiming = enabled;
        Switch(Stance.Aiming, enabled);
    }

    public void SetShoulderStance()
    {
        if (!_dead)
            SetStance((CurrentStance & ~StanceBits.Shoulders) | (LeanOutDirection == 1 ? Stance.RightShoulder : Stance.LeftShoulder));
    }

    public void SetLeanOutDirection(int direction)
    {
        if (!_changeShoulderEnabled || direction == LeanOutDirection)
            return;
        LeanOutDirection = direction;
        SetShoulderStance();
        Post(new LeanOutDirectionChangedEvent(SceneObject.Id, direction));
    }

    public void SetChangeShoulderEnabled(bool enabled) => _changeShoulderEnabled = enabled;

    public void ResetStance() => SetStance(CurrentStance & ~StanceBits.ClearedByReset);

    public void ResetSlideStance() => UpdateStance(CurrentStance & ~StanceBits.OfSlides);

    public void OnSlideStarted(CoverMoveData moveDestination, bool noEnergySlide)
    {
        if (noEnergySlide || moveDestination.MoveType == CoverMoveType.None)
            return;
        var slide = StanceBits.Of(moveDestination.MoveType) | Stance.AnySlide | Stance.RunningDuringSlide;
        SetStance((CurrentStance & ~StanceBits.ClearedBySlideStart) | slide);
    }

    protected override void OnCreated()
    {
        _obstacleDetection = SceneObject.Need<ObstacleDetection>();
        _playerLeanOutController = SceneObject.Need<PlayerLeanOutController>();
        MovementController = SceneObject.Need<PlayerMovementController>();
        _weaponController = Get<PlayerWeaponController>();
        _playerStateController = Get<PlayerStateController>();
        _thrower = Get<LocalPlayerThrower>();
    }

    protected override void OnStarted() => SetLeanOutDirection(1);

    void IFrameStep.FrameStep()
    {
        if (SteeredHere)
            RunStanceLogic();
    }

    void ILateStep.LateStep()
    {
        if (SteeredHere)
            RotateCharacterModel();
    }

    protected abstract void OnObstacleDataUpdated();

    protected abstract void RotateCharacterModel();

    protected virtual bool CrouchEnabled() => true;

    protected virtual bool CanCrouchCover() =>
        _playerStateController?.IsAffectedBy(PlayerStateType.Paralyzed) != true &&
        (!MovementController.Sprinting || CurrentStance.Has(Stance.Crouching));

    protected virtual bool CanStandCover() => !MovementController.Sprinting || CurrentStance.Has(Stance.StandingInCover);

    protected void Switch(Stance bits, bool on) => SetStance(CurrentStance.With(bits, on));

    /// <summary>A fighter who moves along his cover turns the shoulder that way.</summary>
    protected void SetCoverMovementShoulder()
    {
        if (Aiming || !CurrentStance.HasAny(Stance.Crouching | Stance.StandingInCover))
            return;
        var sideways = Vector3.Dot(MovementController.Velocity, WallCheckTransform.Right);
        var forwards = Vector3.Dot(MovementController.Velocity, WallCheckTransform.Forward);
        if (sideways != 0 && MathF.Abs(sideways) >= MathF.Abs(forwards))
            SetLeanOutDirection(MathF.Sign(sideways));
    }

    void SwitchIfOwn(int sceneObjectId, Stance bits, bool on)
    {
        if (IsOwn(sceneObjectId))
            Switch(bits, on);
    }
}
