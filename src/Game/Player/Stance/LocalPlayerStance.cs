namespace Zarvel.Game.Player;

/// <summary>The stance of a person's fighter, which follows that person's input.</summary>
public sealed class LocalPlayerStance : PlayerStance
{
    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject(ForOwner = true)] PlayerCameraModeController _playerCameraModeController = null!;

    LocalPlayerCameraController _cameraController = null!;
    LocalPlayerMovementController _localPlayerMovementController = null!;
    PlayerModelContainer? _playerModelContainer;
    float? _raisedAt;
    float _shownUntil;
    float _gunShownUntil;

    public override bool ShowsHimself => StaysShown(_shownUntil);

    public override bool ShowsHisGun => StaysShown(_gunShownUntil);

    [Subscribe]
    public void OnAim(AimEvent e)
    {
        if (!LifeEnded && e.WeaponReady != Aiming)
            SetAiming(e.WeaponReady);
    }

    [Subscribe]
    public void OnWeaponReady(WeaponReadyEvent e)
    {
        _raisedAt = Time.Now;
        AimStartInputDragDirection = e.InputDragDirection;
        SetAiming(true);
    }

    [Subscribe]
    public void OnShoot(ShootEvent e)
    {
        // Whoever has aimed for long has been seen by then.
        var shows = _raisedAt is { } raised && Time.Now < raised + _inputSettings.AutoHideDelaySeconds;
        _raisedAt = null;
        if (!shows)
            return;

        var until = Time.Now + _inputSettings.AutoHideDelaySeconds;
        if (CurrentStance.Has(Stance.BlindShooting))
            _gunShownUntil = until;
        else
            _shownUntil = until;
    }

    // Whom he has shot at from the last cover need not see him behind the next one.
    [Subscribe]
    public void OnSlideStartedEvent(SlideStartedEvent e)
    {
        if (IsOwn(e.SceneObjectId))
            _shownUntil = _gunShownUntil = 0;
    }

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e) => SetAiming(false);

    [Subscribe]
    public void OnSetAimWithoutWeaponReady(SetAimWithoutWeaponReadyEvent e) => SetAiming(e.Aim);

    [Subscribe]
    public void OnChangeShoulder(ChangeShoulderEvent e) => SetLeanOutDirection(e.Direction);

    // Or he would run across his high cover, and come out of its other side too.
    [Subscribe]
    public void OnLeanOutDirectionChanged(LeanOutDirectionChangedEvent e)
    {
        if (IsOwn(e.SceneObjectId) && CurrentStance.Has(Stance.StandingInCover))
            _shownUntil = 0;
    }

    [Subscribe]
    public void OnSwipeDownHide(SwipeDownHideEvent e) => AutoHideTime = 0;

    [Subscribe]
    public void OnBlindShootStarted(BlindShootStartedEvent e)
    {
        _raisedAt = Time.Now;
        Switch(Stance.BlindShooting, true);
    }

    [Subscribe]
    public void OnBlindShootEnded(BlindShootEndedEvent e) => Switch(Stance.BlindShooting, false);

    [Subscribe]
    public void OnSetThrowerStatus(SetThrowerStatus e) => Switch(Stance.Throwing, e.Status);

    [Subscribe]
    public void OnStartedFreeRun(StartedFreeRunEvent e)
    {
        if (!ObstacleFound || CurrentStance.Has(Stance.AnySlide))
            ResetStance();
    }

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e)
    {
        if (IsOwn(e.SceneObjectId))
            _playerModelContainer = e.Model;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _cameraController = SceneObject.Need<LocalPlayerCameraController>();
        _localPlayerMovementController = SceneObject.Need<LocalPlayerMovementController>();
    }

    protected override void OnObstacleDataUpdated()
    {
        if (_playerCameraModeController.UsingFppCamera)
            _cameraController.SetShoulderWithCamera();
        else if (_localPlayerMovementController.FreeRunning)
            SetCoverMovementShoulder();
    }

    protected override void RotateCharacterModel()
    {
        if (_playerModelContainer is null)
            return;
        if (_playerModelContainer.UsingTppContainer())
            CharacterContainer.TppRotation();
        else
            CharacterContainer.Rotate(CameraContainer.Rotation);
    }

    bool StaysShown(float until) =>
        Time.Now < until && IsInCover() && !MovementController.Moving && !CurrentStance.HasAny(Stance.Dead | Stance.Throwing);
}
