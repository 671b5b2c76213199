namespace Zarvel.Game.Input;

/// <summary>Aims and fires the weapon in hand: a drag raises it and lifting the finger shoots. The mouse aims through it too.</summary>
public sealed partial class UIShootingInputPanel : UIAimInputPanelBase, IFrameStep
{
    [Inject] Context _diContainer = null!;

    float _staticAimAutoHolsterTimer;
    int _secondaryFireModeEnabledFrame;
    bool _fullAutoEnabled;
    bool _stopAimingWhenAutoFireAtEnemyEnds;
    bool _autoFireOnEnemyEnabled;
    int _shootRequestsInSerie;
    Routine? _delayReadyWeaponEventCoroutine;

    public Weapon? Weapon { get; private set; }
    public UIShootingInputPanelAimModesController AimModesController { get; private set; } = null!;

    /// <summary>Whether a static fire mode keeps the weapon raised although the finger has lifted.</summary>
    public bool StaticAimEnabled { get; private set; }

    public bool TriggerHeld { get; private set; }

    /// <summary>Whether the player means to shoot. The mouse raises the weapon without a drag, so its button counts too.</summary>
    public bool IsAiming => AimReady || (NavigationManager.IsPhysical && TriggerHeld && Weapon is { Ready: true });

    public bool CrosshairOnEnemy { get; private set; }
    public float CrosshairOnEnemyProgress { get; private set; }

    UIShootingInputPanelCrosshairController Crosshair => field ??= SceneObject.Need<UIShootingInputPanelCrosshairController>();
    bool InSecondaryFireMode => Weapon is { UsingSecondaryFireMode: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        AimModesController = _diContainer.Make<UIShootingInputPanelAimModesController>(this);
        AimModesController.Initialize();
        Crosshair.OnCrosshairRetracted += OnCrosshairRetracted;
    }

    protected override void OnStarted() => DeactivateWeapon();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        AimReadyDragDistance = 0;
        CrosshairOnEnemyProgress = 0;
        Post(new SetDragLeanOutEvent(0));
    }

    protected override void OnDestroyed()
    {
        AimModesController.Dispose();
        Crosshair.OnCrosshairRetracted -= OnCrosshairRetracted;
        base.OnDestroyed();
    }

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e)
    {
        StaticAimEnabled = false;
        Weapon = e.Weapon;
        Crosshair.FinishRetractingCrosshair();
        Crosshair.InitializeCrosshairForWeapon(e.Weapon.Settings);
        StopAiming(fingerUp: false, clearFinger: false);
    }

    [Subscribe]
    public void OnWeaponFireModeChanged(WeaponFireModeChangedEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;

        if (e.UsingPrimaryFireMode)
        {
            StopAiming(fingerUp: false, clearFinger: true);
            return;
        }

        _secondaryFireModeEnabledFrame = Time.Frame;
        _stopAimingWhenAutoFireAtEnemyEnds = false;
        ReadyAim();
    }

    // The mouse's crosshair rests in the middle, a finger's lower.
    [Subscribe]
    public void OnNavigationTypeChanged(NavigationTypeChangedEvent e)
    {
        StopAiming(fingerUp: false, clearFinger: true);
        Crosshair.FinishRetractingCrosshair();
        Crosshair.ResetCrosshairPosition();
    }

    [Subscribe]
    public void OnEnableFullAuto(EnableFullAutoEvent e) => _fullAutoEnabled = true;

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e) => _shootRequestsInSerie = 0;

    [Subscribe]
    public void OnAimingFingerDown(AimingFingerDownEvent e) => TriggerHeld = true;

    [Subscribe]
    public void OnAimingFingerUp(AimingFingerUpEvent e) => TriggerHeld = false;

    [Subscribe]
    public void OnAutoFireAtEnemyStarted(AutoFireAtEnemyStartedEvent e) => _autoFireOnEnemyEnabled = true;

    [Subscribe]
    public void OnAutoFireAtEnemyStopped(AutoFireAtEnemyStoppedEvent e)
    {
        _autoFireOnEnemyEnabled = false;
        if (_stopAimingWhenAutoFireAtEnemyEnds)
            StopAiming(fingerUp: false, clearFinger: false);
    }

    [Subscribe]
    public void OnAutoFireProgressChanged(AutoFireProgressChangedEvent e) => CrosshairOnEnemyProgress = e.Progress;

    [Subscribe]
    public void OnCrosshairOnEnemyStarted(CrosshairOnEnemyStartedEvent e) => CrosshairOnEnemy = true;

    [Subscribe]
    public void OnCrosshairOnEnemyStopped(CrosshairOnEnemyStoppedEvent e)
    {
        CrosshairOnEnemy = false;
        if (_stopAimingWhenAutoFireAtEnemyEnds && !AutoFireOnEnemyEnabled())
            StopAiming(fingerUp: false, clearFinger: false);
    }

    [Subscribe]
    public void OnInventoryWheelHidden(InventoryWheelHiddenEvent e)
    {
        SceneObject.Active = true;
        if (!e.HiddenOnFingerRelease)
            Crosshair.StopRetractingCrosshair(resetPosition: false);
    }

    public override void OnLocalPlayerKilled(LocalPlayerKilledEvent e)
    {
        base.OnLocalPlayerKilled(e);
        SceneObject.Active = true;
    }

    public void FrameStep()
    {
        HolsterIdleStaticAim();
        AimModesController.Update();
    }

    public void ShootRequest()
    {
        if (_inventoryWheel is { Visible: true, AnyItemSelected: true })
            return;

        _shootRequestsInSerie++;
        Post(new ShootRequestEvent());
    }

    public bool AutoFireOnEnemyEnabled() =>
        Weapon is { UsingFullAutoFireMode: true } or { CanUseFullAutoInAltFire: true } ? _autoFireOnEnemyEnabled : CrosshairOnEnemy;

    protected override void DisablePanelWhenInventoryIsShown() => StopStaticAimShootDelay();

    protected override bool AimEventAimReady() =>
        Weapon != null && (ShootButtonActive ? Weapon.Ready : IsAiming || Crosshair.RetractingCrosshair);

    protected override void StartAiming()
    {
        base.StartAiming();
        if (StaticAimEnabled)
            AimReady = true;
        else
            DeactivateWeapon();
    }

    protected override void ReadyAim() => ReadyAim(delay: 0);

    protected override void StopAiming(bool fingerUp, bool clearFinger)
    {
        StaticAimEnabled = false;
        if (AimReady)
        {
            if (!Crosshair.RetractingCrosshair)
            {
                Post(new AimingEndedEvent());
                if (!_stopAimingWhenAutoFireAtEnemyEnds)
                    Crosshair.ResetCrosshairPosition();
            }

            DeactivateWeapon();
        }

        _stopAimingWhenAutoFireAtEnemyEnds = false;
        base.StopAiming(fingerUp, clearFinger);
    }

    void ReadyAim(float delay)
    {
        var direction = AimReadyDragDistance < 0 ? -1 : 1;
        base.ReadyAim();
        _fullAutoEnabled = false;
        Crosshair.OnReadyAim();
        if (delay > 0)
        {
            _delayReadyWeaponEventCoroutine = Run(AnnounceLater());
            return;
        }

        _aimDragDirectionLocked = false;
        Post(new WeaponReadyEvent(direction));

        IEnumerator<Wait> AnnounceLater()
        {
            yield return Wait.Seconds(delay);
            if (AimReady)
                Post(new WeaponReadyEvent(direction));
        }
    }

    void DeactivateWeapon()
    {
        _delayReadyWeaponEventCoroutine?.Stop();
        Post(new DeactivateWeaponEvent());
    }

    void HolsterIdleStaticAim()
    {
        if (!StaticAimEnabled || InSecondaryFireMode)
            return;

        _staticAimAutoHolsterTimer = FingerDown ? _inputSettings.StaticAimAutoHolsterTimer : _staticAimAutoHolsterTimer - Time.Delta;
        if (_staticAimAutoHolsterTimer > 0)
            return;

        Crosshair.StartRetractingCrosshair(stayInPlaceTime: 0);
        StopAiming(fingerUp: false, clearFinger: false);
    }

    void OnCrosshairRetracted()
    {
        ResetDragLeanOut();
        Post(new AimingEndedEvent());
    }
}
