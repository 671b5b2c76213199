using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Combat;

/// <summary>A person's weapons on his own client: turns what the controls ask for into shots, and tells the display.</summary>
public sealed partial class LocalPlayerWeaponController : PlayerWeaponController, IFrameStep
{
    [Inject] LocalPlayerShootingController _localPlayerShootingController = null!;
    [Inject] LocalPlayerCoverCornerSnapping _coverCornerSnapping = null!;
    [Inject] LocalPlayerSight _sight = null!;
    [Inject] LocalPlayerMovementController _movementController = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;
    [Inject(ForOwner = true)] WeaponLevelDataService _weaponLevelDataService = null!;

    bool _fullAutoEnabled;
    bool _canShoot = true;
    bool _autoReloadEnabled = true;
    bool _weaponActivatedInCover;

    // None until the first aim input: a shot before it goes through the middle of the screen.
    Vector2? _aimPosition;

    // Once a burst is asked for, every frame fires until the burst is over.
    bool _staticBurstShooting;

    public bool AimingFingerDown { get; private set; }

    bool BlindShooting => _localPlayerShootingController.BlindShooting;
    bool AutoFireAtEnemy => _localPlayerShootingController.AutoFireOnEnemyEnabled;

    // The mouse always aims through the middle, also when the window has changed its size since its last move.
    Vector2 AimPosition => _aimPosition is { } position && !NavigationManager.IsPhysical ? position : Screen.Size / 2;

    protected override void OnStartAuthority()
    {
        Register(this);
        WeaponFiredEvent += OnWeaponFired;
        ResetAllWeapons();

        // Carried until the inventory names the real weapons.
        Post(new SetEquippedWeaponsEvent([Weapons.Count - 1]));
    }

    [Subscribe]
    public void OnShootRequest(ShootRequestEvent e)
    {
        if (CurrentWeapon is not { } weapon)
            return;

        var burstAsked = _staticBurstShooting || weapon is { Ready: true, FireMode: FireMode.Burst };
        _staticBurstShooting = burstAsked && weapon.UsingStaticFireMode;
        if (!_staticBurstShooting)
            Shoot(autoFire: false, checkIfFingerIsDown: false);
    }

    [Subscribe]
    public void OnWeaponReady(WeaponReadyEvent e)
    {
        _weaponActivatedInCover = Stance.IsInCover();
        CurrentWeapon?.ReadyWeapon();
    }

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e)
    {
        if (CurrentWeapon is { UsingStaticFireMode: false } && !_staticBurstShooting && !BlindShooting)
            CurrentWeapon.DeactivateWeapon();
    }

    [Subscribe]
    public void OnDeactivateWeapon(DeactivateWeaponEvent e)
    {
        if (CurrentWeapon?.FireMode != FireMode.Burst && !BlindShooting)
            DeactivateWeapon();
    }

    [Subscribe]
    public void OnBlindShootStarted(BlindShootStartedEvent e) => CurrentWeapon?.ReadyWeapon();

    [Subscribe]
    public void OnBlindShootEnded(BlindShootEndedEvent e) => DeactivateWeapon();

    [Subscribe]
    public void OnLocalPlayerKilled(LocalPlayerKilledEvent e) => CurrentWeapon?.DeactivateWeapon();

    [Subscribe]
    public void OnAimingFingerDown(AimingFingerDownEvent e) => AimingFingerDown = true;

    [Subscribe]
    public void OnAimingFingerUp(AimingFingerUpEvent e) => AimingFingerDown = false;

    [Subscribe]
    public void OnEnableFullAuto(EnableFullAutoEvent e) => _fullAutoEnabled = true;

    [Subscribe]
    public void OnAim(AimEvent e) => _aimPosition = e.CrosshairPosition;

    [Subscribe]
    public void OnRequestReloadWeapon(RequestReloadWeaponEvent e) => StartReload();

    public void FrameStep()
    {
        if (!HasAuthority || CurrentWeapon is not { } weapon)
            return;

        UpdateWeapons();
        if (_canShoot)
            KeepFiring(weapon);
        DetectStopShootingInCover(weapon);
        PostStatus(weapon);
    }

    public void Shoot(bool autoFire, bool checkIfFingerIsDown)
    {
        if (CurrentWeapon is not { } weapon || !_canShoot || (checkIfFingerIsDown && !AimingFingerDown))
            return;
        if (autoFire && weapon.FireMode == FireMode.FullAuto && (!_fullAutoEnabled || _coverCornerSnapping.MovingToCornerOrCenter))
            return;
        if (Stance.CurrentStance.Has(PlayerStance.Stance.Dead))
            return;
        if (!BlindShooting && !weapon.BurstUnderWay && _sight.ComesOut)
            return;

        var allowed = TouchMayFire(weapon, autoFire);
        if (autoFire && weapon.FireMode == FireMode.Burst)
            _staticBurstShooting |= AutoFireAtEnemy;
        if (allowed || NavigationManager.IsPhysical)
            TryToShoot(autoFire);
    }

    public void SetShootingStatus(bool canShoot) => _canShoot = canShoot;

    public void SetAutoReloadEnabled(bool enabled) => _autoReloadEnabled = enabled;

    public bool ShootOnlyWhenAimingOnEnemy() => !_staticBurstShooting && CurrentWeapon?.FireMode == FireMode.FullAutoWithAutoFire;

    public override void DeactivateWeapon()
    {
        base.DeactivateWeapon();
        _fullAutoEnabled = false;
    }

    protected override int GetWeaponLevel(WeaponType type) => _weaponLevelDataService.LevelOf(new WeaponIdentifier(type));

    void KeepFiring(Weapon weapon)
    {
        if (!_fullAutoEnabled && AutoFireAtEnemy)
            Post(new EnableFullAutoEvent());

        if (!_staticBurstShooting)
        {
            Shoot(autoFire: true, checkIfFingerIsDown: !BlindShooting);
        }
        else if (weapon.UsingStaticFireMode)
        {
            Shoot(autoFire: true, checkIfFingerIsDown: false);

            // Without a reserve neither a pause nor a reload comes, and a refill would fire the burst that is still owed.
            _staticBurstShooting = weapon is { TimeToStartBurstFire: <= 0, Reloading: false, Bullets: > 0 };
        }
        else
        {
            _staticBurstShooting = false;
            weapon.DeactivateWeapon();
        }
    }

    // A resting finger fires a single-shot weapon only at an enemy, or blind; a mouse button needs no such help.
    bool TouchMayFire(Weapon weapon, bool autoFire)
    {
        if (weapon.UsingFullAutoFireMode || BlindShooting)
            return true;
        if (autoFire)
            return _staticBurstShooting || AutoFireAtEnemy;
        return weapon.UsingPrimaryFireMode || !weapon.CanUseFullAutoInAltFire || _localPlayerShootingController.CrosshairOnEnemy;
    }

    void OnWeaponFired()
    {
        var weapon = CurrentWeapon!;
        Post(new ShootEvent(AimPosition, weapon.AimSize, weapon.Settings, GetBulletExitPosition()));
        if (weapon.Bullets == 0 && _autoReloadEnabled)
            StartReload();
    }

    void StartReload()
    {
        if (CurrentWeapon?.RequestReload() == true)
            Post(new ReloadStartedEvent());
    }

    void DetectStopShootingInCover(Weapon weapon)
    {
        if (!_debugOptionsManager.GetValue(DebugOption.StopShootingInCover))
            return;

        if (!Stance.CurrentStance.Has(PlayerStance.Stance.StandingInCover))
            _weaponActivatedInCover = false;
        else if (weapon.Ready && !_weaponActivatedInCover && !_movementController.Moving)
            Post(new RequestStopShootingEvent());
    }

    static void PostStatus(Weapon weapon) => Post(new WeaponStatusEvent
    {
        Bullets = weapon.Bullets,
        BulletsMax = weapon.Settings.AutoFireShots,
        AvailableBullets = weapon.AvailableAmmo,
        AimSize = weapon.AimSize,
        ReloadTimeRemaining = weapon.ReloadTime,
        ReloadTime = weapon.Settings.ReloadTime,
        FireRateTime = weapon.Settings.AutoFireShotsDelaySeconds,
        FireRateTimeRemaining = weapon.FireRateTime,
        AutoFireTime = weapon.Settings.TimeToAutoFireSeconds,
        AutoFireTimeRemaining = weapon.TimeToStartAutoFire,
    });
}
