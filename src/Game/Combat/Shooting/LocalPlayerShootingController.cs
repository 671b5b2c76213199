namespace Zarvel.Game.Combat;

/// <summary>A person's aim on his own client: turns the camera, and sends each shot from it through the crosshair.</summary>
public sealed partial class LocalPlayerShootingController : PlayerShootingController, ILateStep
{
    public required LayerMask _ignoreSelfShootRaycastMask;

    /// <summary>What the aim turns; blind fire goes along its forward.</summary>
    public required SceneObject _cameraContainer;

    [Inject] BlindShootSettingsSO _blindShootSettings = null!;
    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject(ForOwner = true)] AimAssist _aimAssist = null!;
    [Inject("MainCamera", ForOwner = true)] Camera _camera = null!;

    readonly List<Vector3> _raysOfThisFrame = [];

    public bool IsAiming { get; private set; }

    bool Dead => Stance.CurrentStance.Has(PlayerStance.Stance.Dead);

    protected override void OnStartAuthority()
    {
        _aimAssist.Initialize(Vitals.TeamController, _camera);
        WeaponController.WeaponFiredEvent += OnWeaponFired;
        Register(this);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnAim(AimEvent e)
    {
        if (Dead || !e.RotateToCrosshair)
            return;

        IsAiming = e.WeaponReady;
        var yaw = _inputSettings.YawDegrees(e.CrosshairMoveDelta.X);
        if (_aimAssist.IsActive)
            yaw = _aimAssist.Assist(Time.RealDelta, new Vector2(yaw, 0)).X;
        _cameraContainer.LocalAngles += new Vector3(0, yaw, 0);
    }

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e) => IsAiming &= Dead;

    [Subscribe]
    public void OnShoot(ShootEvent e)
    {
        Animation.Kick();
        var pellets = Ballistics.Pellets(e.WeaponSettings);
        var scatter = pellets.Length > 1 ? _blindShootSettings.ScatterOfPellets : _blindShootSettings.Scatter;
        var stray = BlindShooting ? App.Current.Random.InsideUnitCircle * scatter : Vector2.Zero;
        for (var i = 0; i < pellets.Length; i++)
        {
            var end = RaycastHitPosition(e.ScreenPosition, out var hit, applyRecoil: true, pellets[i] + stray, _ignoreSelfShootRaycastMask);
            if (FindHidingPlace(end) is { Found: true } corner)
                (end, hit) = (corner.Point, corner);
            _raysOfThisFrame.Add(end);
            if (hit.Found)
                Post(new BulletHitRegisteredEvent(hit.Point, hit.Normal));
            Shoot(GetBulletSpawnPosition(), end, e.ScreenPosition, playAnimation: i == 0, incrementShotsInSerie: i == pellets.Length - 1);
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

    // By now the shot has jerked the gun up, so flash and tracers leave from where its muzzle is drawn.
    public void LateStep()
    {
        if (_raysOfThisFrame.Count == 0)
            return;

        WeaponController.PlayShootSound(_raysOfThisFrame[0]);
        foreach (var end in _raysOfThisFrame)
            ShowTracer(end);
        _raysOfThisFrame.Clear();
    }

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

    /// <summary>
    /// The corner that hides him from the place that he shoots at. His camera sees past it, but nobody could answer shots from there, so it
    /// takes them. One in the farther half of the way hides the other side, and who is in cover comes out of it to shoot.
    /// </summary>
    Hit FindHidingPlace(Vector3 end)
    {
        if (BlindShooting || Stance.IsInCover())
            return default;

        var (eye, body) = (_camera.SceneObject.Position, _cameraContainer.Position);
        var neck = body with { Y = eye.Y + (end - eye).Normalized.Y * (body - eye).Flat.Length() };

        // Whoever is shot in the legs still looks from above them, over anything low.
        var way = end with { Y = Math.Max(end.Y, neck.Y) } - neck;
        var hit = Physics.Cast(neck, way, way.Length() / 2, _ignoreSelfShootRaycastMask);
        return LocalPlayerSight.IsFighter(hit) ? default : hit;
    }

    public Vector3 GetBulletSpawnPosition() =>
        _camera.SceneObject.Position + new Vector3(0, BlindShooting ? _blindShootSettings.ShootingYOffset : 0, 0);

    public override void ResetShotsInSerie()
    {
        base.ResetShotsInSerie();
        Post(new ResetShotsInSerieEvent());
    }

    Vector3 Recoil(Vector3 origin, Vector3 direction, Vector2 pattern)
    {
        if (WeaponController.CurrentSettings?.RecoilData is not { Recoil.Length: > 0 } recoil)
            return direction;

        var distance = WeaponController.GetWeaponTargetRecoil();
        var turned = Ballistics.OffsetDirectionWithRecoilAndPattern(direction, ShotsInSerie, distance, recoil, BlindShooting, pattern);
        Post(new RecoilAppliedEvent(origin + direction * Ballistics.Range, origin + turned * distance));
        return turned;
    }
}
