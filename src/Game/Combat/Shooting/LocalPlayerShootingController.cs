namespace Zarvel.Game.Combat;

/// <summary>A person's aim on his own client: turns the camera, and sends each shot from it through the crosshair.</summary>
public sealed class LocalPlayerShootingController : PlayerShootingController
{
    public required LayerMask _ignoreSelfShootRaycastMask;

    /// <summary>What the aim turns; blind fire goes along its forward.</summary>
    public required SceneObject _cameraContainer;

    [Inject] BlindShootSettingsSO _blindShootSettings = null!;
    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject("MainCamera")] Camera _camera = null!;

    int _pelletsUnanswered;
    bool _anyPelletHitPlayer;

    public bool IsAiming { get; private set; }

    /// <summary>Not built yet: the probe for enemies under the crosshair, which only touch controls need. It finds none.</summary>
    public bool CrosshairOnEnemy => false;

    /// <summary>Not built yet: whether the crosshair has rested on an enemy for long enough to fire by itself.</summary>
    public bool AutoFireAtEnemy => false;

    bool Dead => Stance.CurrentStance.Has(PlayerStance.Stance.Dead);

    protected override void OnStartAuthority() => Register(this);

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnAim(AimEvent e)
    {
        if (Dead || !e.RotateToCrosshair)
            return;

        IsAiming = e.WeaponReady;
        _cameraContainer.LocalAngles += new Vector3(0, _inputSettings.YawDegrees(e.CrosshairMoveDelta.X), 0);
    }

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e) => IsAiming &= Dead;

    [Subscribe]
    public void OnShoot(ShootEvent e)
    {
        var pellets = Ballistics.Pellets(e.WeaponSettings);
        _pelletsUnanswered = pellets.Length;
        _anyPelletHitPlayer = false;
        for (int i = 0; i < pellets.Length; i++)
        {
            var aimPoint = RaycastHitPosition(e.ScreenPosition, out _, applyRecoil: true, pellets[i], _ignoreSelfShootRaycastMask);
            Shoot(GetBulletSpawnPosition(), aimPoint, e.ScreenPosition, playAnimation: i == 0, incrementShotsInSerie: i == pellets.Length - 1);
        }
    }

    [Subscribe]
    public void OnAimingFingerDown(AimingFingerDownEvent e) => ResetShotsInSerie();

    [Subscribe]
    public void OnAimingFingerUp(AimingFingerUpEvent e) => ResetShotsInSerie();

    [Subscribe]
    public void OnReloadStarted(ReloadStartedEvent e) => ResetShotsInSerie();

    [Subscribe]
    public void OnBlindShootStartInput(BlindShootStartInputEvent e) => StartBlindShooting();

    [Subscribe]
    public void OnBlindShootEndInput(BlindShootEndInputEvent e) => EndBlindShooting();

    /// <summary>The point that a shot through the screen position would reach.</summary>
    public Vector3 RaycastHitPosition(Vector2 screenPosition, out Hit hit, bool applyRecoil, Vector2 pattern, LayerMask layerMask)
    {
        var (origin, direction) = BlindShooting ? (GetBulletSpawnPosition(), _cameraContainer.Forward) : _camera.Ray(screenPosition);
        if (applyRecoil)
        {
            direction = Recoil(origin, direction, pattern);
            Post(new ApplyShootWeaponEffectsEvent());
        }

        hit = Physics.Cast(origin, direction, Ballistics.Range, layerMask);
        return hit.Found ? hit.Point : origin + direction * Ballistics.Range;
    }

    public Vector3 GetBulletSpawnPosition() =>
        _camera.SceneObject.Position + new Vector3(0, BlindShooting ? _blindShootSettings.ShootingYOffset : 0, 0);

    public override void ResetShotsInSerie()
    {
        base.ResetShotsInSerie();
        Post(new ResetShotsInSerieEvent());
    }

    // A host knows the fate of all his pellets at once, so the last one sounds for them all.
    protected override void ShowProjectile(Vector3 endPos, bool playAnimation, bool bulletHitPlayer)
    {
        if (HasAuthority)
        {
            playAnimation = --_pelletsUnanswered <= 0;
            bulletHitPlayer = _anyPelletHitPlayer |= bulletHitPlayer;
        }

        base.ShowProjectile(endPos, playAnimation, bulletHitPlayer);
    }

    Vector3 Recoil(Vector3 origin, Vector3 direction, Vector2 pattern)
    {
        if (WeaponController.CurrentSettings?.RecoilData is not { Recoil.Length: > 0 } recoil)
            return direction;

        float distance = WeaponController.GetWeaponTargetRecoil();
        var turned = Ballistics.OffsetDirectionWithRecoilAndPattern(direction, ShotsInSerie, distance, recoil, BlindShooting, pattern);
        Post(new RecoilAppliedEvent(origin + direction * Ballistics.Range, origin + turned * distance));
        return turned;
    }
}
