namespace Zarvel.Game.Input;

// What a finger does on the panel: the drag that raises the weapon or leans out, and the lift that shoots.
public sealed partial class UIShootingInputPanel
{
    // A downward flick this young is the start of a reload gesture, not a lean.
    const float ReloadFlickSeconds = 0.1f;

    [Inject] UIBlindShootInput _blindShootInput = null!;
    [Inject] InventoryWheelSettingsSO _inventoryWheelSettings = null!;

    int _aimReadyDragDirection;
    bool _aimDragDirectionLocked;
    float? _maxLeanOut;
    Routine? _staticAimShootDelayCoroutine;

    /// <summary>The share of a full lean that the drag in cover has reached.</summary>
    public float LeanOutProgress { get; private set; }

    public bool StaticAimShootDelayed => _staticAimShootDelayCoroutine is { IsDone: false };

    protected override bool CanHolster => true;

    bool InShotSeries => _shootRequestsInSerie > 0;

    bool IgnoresDownwardDrag => InShotSeries && _aimReadyDragDirection < 0 && Weapon is { UsingFullAutoFireMode: true }
        && !Option(DebugOption.ActiveFullAutoWithSwipeDown);

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        var own = e.SceneObjectId == LocalPlayerTeamController.LocalPlayerSceneObjectId;
        if (own && LeanOutProgress != 0 && !_playerStanceInformer.CanShowLeanOutIndicators())
            ResetDragLeanOut();
    }

    [Subscribe]
    public void OnRequestLeanOutInput(RequestLeanOutInputEvent e)
    {
        if (!PlayerCanLeanOut())
            return;

        AimReadyDragDistance = e.LeanOutNormalized * ShortLeanOutScreenDistancePx() * Maths.Sign(_aimReadyDragDirection);
        LeanOut(Math.Abs(e.LeanOutNormalized));
    }

    /// <summary>Caps the lean of a drag in cover, which then no longer raises the weapon.</summary>
    public void SetMaxLeanOut(float maxLeanOut, bool useMaxLeanOut) => _maxLeanOut = useMaxLeanOut ? maxLeanOut : null;

    public bool PlayerCanLeanOut() => !Crosshair.RetractingCrosshair && _playerStanceInformer.CanShowLeanOutIndicators();

    public void StopStaticAimShootDelay() => _staticAimShootDelayCoroutine?.Stop();

    protected override void OnFingerDown(Finger finger)
    {
        base.OnFingerDown(finger);
        if (finger == Finger && !ShootButtonActive)
            Crosshair.OnFingerDown(finger);
    }

    protected override void OnFingerUpdate(Finger finger)
    {
        base.OnFingerUpdate(finger);
        if (ShootButtonActive || finger != Finger || _fullAutoEnabled || Weapon?.FireMode != WeaponSettingsSO.FireMode.FullAuto)
            return;

        if (InSecondaryFireMode || Crosshair.GetNormalizedCrosshairPositionY() >= Weapon.Settings.CrosshairPositionToStartAutoFire)
            Post(new EnableFullAutoEvent());
    }

    protected override void OnFingerUp(Finger finger)
    {
        if (ShootButtonActive || finger != Finger)
        {
            base.OnFingerUp(finger);
            return;
        }

        if (!_autoFireOnEnemyEnabled)
            HolsterDetector.OnFingerUp(finger);
        Crosshair.OnFingerUp(finger);
        AimModesController.OnFingerUp(finger);

        StaticAimEnabled = AimReady && Weapon is { UsingStaticFireMode: true };
        if (StaticAimEnabled)
            ShootAndStayRaised();
        else if (AimReady)
            ShootAndRetract();
        else
            Crosshair.ResetCrosshairPosition();

        if (!FingerDown)
            return;

        ReleaseFinger();
        AimReadyDragDistance = 0;
        _aimReadyDragDirection = 0;
        _aimDragDirectionLocked = false;
        if (!AimReady)
            ResetDragLeanOut();
    }

    protected override void ReadyWeapon(Finger finger)
    {
        var readiesByItself = Option(DebugOption.AutoFireReadyWeapon);
        if (AutoFireOnEnemyEnabled() && (readiesByItself || Weapon?.FireMode == WeaponSettingsSO.FireMode.Single))
        {
            _stopAimingWhenAutoFireAtEnemyEnds |= readiesByItself;
            AimReadyDragDistance = ShortLeanOutScreenDistancePx();
            ReadyAim();
        }
        else if (PlayerCanLeanOut())
        {
            DragOutOfCover(finger);
        }
        else
        {
            DragInTheOpen(finger);
        }
    }

    protected override void OnHolsterSwipeDetected()
    {
        if (!InSecondaryFireMode && Crosshair.RetractingCrosshair)
        {
            Crosshair.FinishRetractingCrosshair();
        }
        else if (!InSecondaryFireMode)
        {
            StopAiming(fingerUp: false, clearFinger: false);
            Crosshair.ResetCrosshairPosition();
        }

        Post(new ShootingInputPanelHolsterEvent());
    }

    protected override bool CanMoveCrosshair() =>
        AimReady || IgnoresDownwardDrag || (PlayerCanLeanOut() && Option(DebugOption.MoveCrosshairWhenLeaningOut));

    protected override void ApplyCrosshairPosition(Vector2 position)
    {
        var start = Crosshair.GetCrosshairStartingPosition().Y;
        if (_aimDragDirectionLocked && (position.Y - start) * _aimReadyDragDirection < 0)
            position.Y = start;
        base.ApplyCrosshairPosition(position);
    }

    // In cover the drag distance is the lean, which must last.
    protected override void ResetDragValues()
    {
        if (!PlayerCanLeanOut())
            base.ResetDragValues();
    }

    void DragInTheOpen(Finger finger)
    {
        if (Crosshair.RetractingCrosshair && Option(DebugOption.ReadyWeaponWhenHoldingCrosshair))
        {
            ReadyAim();
            return;
        }

        var dy = finger.Delta.Y;
        if (dy != 0)
            _aimReadyDragDirection = Math.Sign(dy);
        if (dy < 0)
            UpdateHolster(finger);

        var heldLongEnough = Time.Now - FingerDownTime > _inputSettings.HoldDownTimeToReadySingleFireWeapons;
        if (InShotSeries && heldLongEnough && Weapon?.FireMode == WeaponSettingsSO.FireMode.Single)
        {
            ReadyAim();
            return;
        }

        if (dy == 0 || IgnoresDownwardDrag)
            return;

        // A downward drag may yet turn out to be a holster swipe, so the weapon rises a moment later.
        AimReadyDragDistance += VerticalDrag(finger);
        if (Math.Abs(AimReadyDragDistance) >= DragDistanceToStartAimPx())
            ReadyAim(dy < 0 && !AutoFireOnEnemyEnabled() ? _inputSettings.WeaponReadyDelayOnDragDown : 0);
    }

    void DragOutOfCover(Finger finger)
    {
        var dy = finger.Delta.Y;
        if (dy < 0 && finger.Age < ReloadFlickSeconds && Option(DebugOption.ReloadWithSwipeTap))
        {
            UpdateHolster(finger);
            return;
        }

        if (dy == 0)
            return;

        if (!_aimDragDirectionLocked)
            _aimReadyDragDirection = Math.Sign(dy);
        if (_blindShootInput.InputInUse)
        {
            if (AimReadyDragDistance != 0)
                Post(new SetDragLeanOutEvent(0));
            AimReadyDragDistance = 0;
            return;
        }

        DragInCover(finger, _aimReadyDragDirection);
        LeanOut(Math.Min(Math.Abs(AimReadyDragDistance) / ShortLeanOutScreenDistancePx(), _maxLeanOut ?? 1));
        _aimDragDirectionLocked |= LeanOutProgress > CommittedLean;
        if (LeanOutProgress >= 1 && _maxLeanOut is null)
            ReadyAim();
    }

    void ShootAndStayRaised()
    {
        Post(new WeaponReadyEvent(0));
        _staticAimAutoHolsterTimer = _inputSettings.StaticAimAutoHolsterTimer;
        if (Crosshair.RetractingCrosshair && Option(DebugOption.OpenInventoryDuringRetraction))
            _staticAimShootDelayCoroutine = Run(ShootLater());
        else
            ShootOnLift();

        IEnumerator<Wait> ShootLater()
        {
            yield return Wait.Seconds(_inventoryWheelSettings.StaticAimShootDelay);
            ShootRequest();
            Crosshair.StopRetractingCrosshair(resetPosition: false);
        }
    }

    void ShootAndRetract()
    {
        ShootOnLift();
        if (InSecondaryFireMode)
            return;

        Crosshair.StartRetractingCrosshair(GetAimEndDelayTime());
        StopAiming(fingerUp: true, clearFinger: true);
    }

    // The lift that ends the gesture of a fire-mode change fires only at an enemy.
    void ShootOnLift()
    {
        if (CrosshairOnEnemy || _secondaryFireModeEnabledFrame != Time.Frame)
            ShootRequest();
    }

    void ResetDragLeanOut() => LeanOut(0);

    void LeanOut(float progress)
    {
        LeanOutProgress = progress;
        Post(new SetDragLeanOutEvent(progress));
    }
}
