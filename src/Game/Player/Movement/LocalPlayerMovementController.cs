using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Turns a person's movement stick into running, and a flick of it into a slide or a dodge.</summary>
public sealed class LocalPlayerMovementController : PlayerMovementController
{
    [Inject(ForOwner = true)] MovementSensitivitySetup _sensitivity = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;

    readonly FingerTrail _fingerTrail = new();
    CoverSearch _coverSearch = null!;
    PlayerDodgesController _dodgesController = null!;
    PlayerVaultController _vault = null!;
    PlayerShootingController? _shootingController;
    PerkManager? _perksManager;
    Finger? _finger;
    Vector2 _joystickData;
    float _timeSwipe;
    bool _dead;
    bool _running;
    bool _canSlideOnFingerUp;
    bool _movementBlockedDuringSlide;

    // Tutorials switch these off to teach one move at a time.
    public bool SwipeUpEnabled { get; set; } = true;
    public bool SwipeDownEnabled { get; set; } = true;
    public bool SwipeLeftEnabled { get; set; } = true;
    public bool SwipeRightEnabled { get; set; } = true;
    public bool CanMove { get; set; } = true;

    /// <summary>The stick drives the fighter.</summary>
    public bool FreeRunning { get; private set; }

    public override bool Moving => _running || _vault.Vaulting;

    MovementSettingsSO Settings => _sensitivity.Settings;

    // A finger may yet turn out to flick. Keys have a key of their own for that.
    float SecondsBeforeRunning => NavigationManager.IsPhysical ? Settings.KeyThresholdTime : Settings.SwipeThresholdTime;

    bool CarryingShield => PlayerStance.CurrentStance.Has(Stance.CarryingShield);
    bool SprintActivated => SprintPerk is { SprintActivated: true };
    bool CanSwipe => !_dead && !NavigationManager.ButtonIsActive(ClassicNavigationButtonType.Slide);

    /// <summary>The key that asked for a slide or dodge is usually still held; it must not take the fighter back at once.</summary>
    bool StickSilenced =>
        _dead || _finger is null || _vault.Vaulting || _shootingController is { BlindShooting: true } ||
        (_movementBlockedDuringSlide && PlayerStance.CurrentStance.HasAny(Stance.AnySlide | Stance.Dodging));

    [Subscribe]
    public void OnStartAcceptingJoystickMovement(StartAcceptingJoystickMovementEvent e)
    {
        if (_finger is not null)
            return;
        _finger = e.RegisterFinger;
        _timeSwipe = 0;
        _fingerTrail.Clear();
    }

    [Subscribe]
    public void OnMovePointerStick(MovePointerEvent e)
    {
        if (StickSilenced)
            return;

        _movementBlockedDuringSlide = false;
        _joystickData = e.Movement;
        _timeSwipe += Time.Delta;
        CurrentMagnitude = e.Movement.Length();
        if (_timeSwipe >= SecondsBeforeRunning && CanMove)
            RunFreely(e.Movement);
    }

    [Subscribe]
    public void OnStopJoystickMovement(StopJoystickMovementEvent e) => StopMovement();

    /// <summary>The keyboard's make-believe finger is lifted by this event alone.</summary>
    [Subscribe]
    public void OnDebugFingerUp(DebugFingerUpEvent e) => OnFingerUp(e.Touch);

    [Subscribe]
    public void OnMovementSwipe(MovementSwipeEvent e)
    {
        if (_dead || Classify(e.JoystickDirection) is not { } direction)
            return;
        if (Dodges(direction))
            _dodgesController.Dodge(direction);
        else
            _coverSearch.MoveToCover(direction);
    }

    [Subscribe]
    public void OnBlockMovementDuringSlide(BlockMovementDuringSlideEvent e)
    {
        _movementBlockedDuringSlide = true;
        EndFreeRun();
    }

    [Subscribe]
    public void OnDeath(LocalPlayerKilledEvent e) => _dead = true;

    [Subscribe]
    public void OnRespawn(LocalPlayerRespawnedEvent e) => _dead = false;

    [Subscribe]
    public void OnMoveToPosition(MoveToPositionEvent e) => _running = true;

    [Subscribe]
    public void OnMoveCompleted(PlayerReachedPositionEvent e) => _running = false;

    [Subscribe]
    public void OnSprintPerkStatusChanged(SprintPerkStatusChangedEvent e) => _running = e.Enabled || FreeRunning;

    [Subscribe]
    public void OnResetRound(ResetRoundEvent e) => _running = false;

    public void StopMovement()
    {
        _finger = null;
        EndFreeRun();
    }

    public void Vault() => _vault.Vault();

    public void StopVault() => _vault.StopVault();

    public void SetVaulting(bool canVault) => _vault.CanVault = canVault;

    protected override void OnCreated()
    {
        base.OnCreated();
        _coverSearch = SceneObject.Need<CoverSearch>();
        _dodgesController = SceneObject.Need<PlayerDodgesController>();
        _vault = SceneObject.Need<PlayerVaultController>();
        _shootingController = Get<PlayerShootingController>();
        _perksManager = Get<PerkManager>();
    }

    protected override void OnSteeringStarted()
    {
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
    }

    protected override void OnSteeringStopped()
    {
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
    }

    protected override void Step()
    {
        base.Step();
        if (!SprintActivated || _dead)
            return;

        CurrentMagnitude = 1;
        SetMaxMoveSpeed(sprinting: true);
        SetMotion(LookDirectionContainer.Forward * MaxMoveSpeed);
        _running = true;
    }

    void OnFingerDown(Finger finger) => _canSlideOnFingerUp = !CarryingShield;

    void OnFingerUpdate(Finger finger)
    {
        if (finger == _finger && CanSwipe && !CarryingShield)
            _fingerTrail.Add(CanvasUnits(finger.Delta), Settings.FreerunSwipeTime);
    }

    void OnFingerUp(Finger finger)
    {
        if (finger != _finger)
            return;

        var flicked = _timeSwipe <= Settings.SwipeThresholdTime && CanvasUnits(finger.Delta) > Settings.SwipeDistance;
        var dragged = _fingerTrail.Length >= ScreenUtils.InchesToPixels(Settings.FreerunSwipeDistanceInch);
        if (CanSwipe && _canSlideOnFingerUp && (flicked || dragged))
            Post(new MovementSwipeEvent(_joystickData.Normalized));
        StopMovement();
    }

    static float CanvasUnits(Vector2 pixels) => pixels.Length() / Canvas.ScaleFor(Screen.Size);

    void RunFreely(Vector2 stick)
    {
        if (!FreeRunning)
        {
            FreeRunning = true;
            Post(new StartedFreeRunEvent());
        }

        _running = true;
        CurrentMagnitude = MathF.Min(stick.Length() / MaxSpeedStart, 1);
        if (CurrentMagnitude < Settings.MinimumMagnitudeToStartMoving)
            return;

        var direction = (new Vector3(stick.X, 0, stick.Y)).Normalized;
        if (SprintActivated)
        {
            Post(new SprintPerkRotateCharacterEvent(direction.X));
            direction = Vector3.UnitZ;
        }

        SetMaxMoveSpeed(sprinting: CurrentMagnitude >= MinSpeedEnd);
        SetMotion(Vector3.Transform(direction, LookDirectionContainer.Rotation) * (CurrentMagnitude * MaxMoveSpeed));
    }

    void EndFreeRun()
    {
        _running = false;
        if (!FreeRunning)
            return;
        Post(new StoppedFreeRunEvent());
        FreeRunning = false;
    }

    SwipeDirection? Classify(Vector2 swipe)
    {
        if (SwipeUpEnabled && Utilities.VectorAngleInArc(swipe, 0, 90))
            return SwipeDirection.Up;
        if (SwipeRightEnabled && Utilities.VectorAngleInArc(swipe, 90, 90))
            return SwipeDirection.Right;
        if (SwipeLeftEnabled && Utilities.VectorAngleInArc(swipe, 270, 90))
            return SwipeDirection.Left;
        return SwipeDownEnabled && Utilities.VectorAngleInArc(swipe, 180, 90) ? SwipeDirection.Down : null;
    }

    bool Dodges(SwipeDirection direction) =>
        DodgeSettingsSO.DodgeEnabled && _perksManager?.EquippedPerks.Has(Perk.Dodges) == true &&
        (direction is SwipeDirection.Left or SwipeDirection.Right ||
            (direction == SwipeDirection.Down && _debugOptionsManager.GetValue(DebugOption.AllowDodgeBack)));
}
