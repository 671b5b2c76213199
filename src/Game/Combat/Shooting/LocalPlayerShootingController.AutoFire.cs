namespace Zarvel.Game.Combat;

// Under the touch schemes: whether the crosshair rests on an enemy, and the delay after which the weapon then fires by itself.
public sealed partial class LocalPlayerShootingController : IFrameStep
{
    const int MostProbes = 8;

    public required LayerMask _autoFireRaycastMask;

    [Inject] AutoFireAtEnemySettingsSO _autoFireSettings = null!;
    [Inject] UICrosshairTracker? _crosshairTracker = null;

    readonly CastCommand[] _commands = new CastCommand[MostProbes];
    readonly Hit[] _results = new Hit[MostProbes];
    Collider? _jobResultCollider;
    int _probesUnderWay;
    float _previousAutoFireProgress;
    float _aimedAtEnemyTimer;
    float _resetTimer;
    float _stopShootingTimer;

    public bool CrosshairOnEnemy { get; private set; }

    public bool AutoFireOnEnemyEnabled => _stopShootingTimer > 0 || (_aimedAtEnemyTimer >= TimeToAutoFire && _resetTimer <= 0);

    public float AutoFireProgress => AutoFireOnEnemyEnabled ? 1 : Maths.InverseLerp(0, TimeToAutoFire, _aimedAtEnemyTimer);

    public Vector2 CrosshairPosition => _crosshairTracker?.GetCrosshairPosition() ?? Screen.Size / 2;

    LocalPlayerWeaponController LocalWeapons => (LocalPlayerWeaponController)WeaponController;
    float TimeToAutoFire => WeaponController.CurrentWeapon?.TimeToAutoFire ?? float.MaxValue;

    [Subscribe]
    public void OnSetAutoFireAtEnemyProgressFull(SetAutoFireAtEnemyProgressFullEvent e) => _aimedAtEnemyTimer = TimeToAutoFire;

    public void FrameStep()
    {
        if (HasAuthority && !Dead && WeaponController.CurrentWeapon != null)
            AutoFireAtEnemy();
    }

    public bool CheckIfCrosshairIsOnEnemy()
    {
        if (AutoFireRaycast() is not { } collider || FindHidingPlace(collider.Bounds.Centre).Found)
            return false;

        return collider.Get<BodyPart>() is { } part
            ? part.PlayerTeamController is { } owner && owner.IsEnemy(Vitals.TeamController)
            : collider.Get<AutoFireTarget>() != null;
    }

    public Collider? AutoFireRaycast() =>
        WeaponController.CurrentSettings is { AutoFireRaycasts.Length: > 0 } ? MultipleRaycasts() : SingleRaycast();

    public Collider? SingleRaycast()
    {
        RaycastHitPosition(CrosshairPosition, out var hit, applyRecoil: false, Vector2.Zero, _autoFireRaycastMask);
        return OnFighter(hit);
    }

    /// <summary>Casts in one frame and looks at the hits in the next, so its answer is a frame or two old.</summary>
    public Collider? MultipleRaycasts()
    {
        if (_probesUnderWay == 0)
        {
            CastProbes(WeaponController.CurrentSettings!.AutoFireRaycasts);
            return _jobResultCollider;
        }

        _jobResultCollider = null;
        for (var i = 0; i < _probesUnderWay; i++)
            _jobResultCollider ??= OnFighter(_results[i]);
        _probesUnderWay = 0;
        return _jobResultCollider;
    }

    void CastProbes(Vector2[] points)
    {
        var (origin, direction) = _camera.Ray(CrosshairPosition);
        _probesUnderWay = Math.Min(points.Length, MostProbes);
        for (var i = 0; i < _probesUnderWay; i++)
        {
            var from = origin + _camera.SceneObject.Right * points[i].X + _camera.SceneObject.Up * points[i].Y;
            _commands[i] = new CastCommand(from, direction, Ballistics.Range, _autoFireRaycastMask);
        }

        Physics.CastBatch(_commands.AsSpan(0, _probesUnderWay), _results);
    }

    static Collider? OnFighter(in Hit hit) => hit.Collider?.SceneObject.Root.Tag == Tags.Player ? hit.Collider : null;

    void AutoFireAtEnemy()
    {
        SetCrosshairOnEnemy(!NavigationManager.IsPhysical && CheckIfCrosshairIsOnEnemy());
        if (CrosshairOnEnemy && LocalWeapons.AimingFingerDown)
            StayOnEnemy();
        else
            StayOffEnemy();

        if (Maths.Approximately(AutoFireProgress, _previousAutoFireProgress))
            return;

        _previousAutoFireProgress = AutoFireProgress;
        Post(new AutoFireProgressChangedEvent(AutoFireProgress));
    }

    void SetCrosshairOnEnemy(bool onEnemy)
    {
        if (onEnemy == CrosshairOnEnemy)
            return;

        CrosshairOnEnemy = onEnemy;
        if (onEnemy)
            Post(new CrosshairOnEnemyStartedEvent());
        else
            Post(new CrosshairOnEnemyStoppedEvent());
    }

    void StayOnEnemy()
    {
        _aimedAtEnemyTimer += Time.Delta;
        _resetTimer = 0;
        if (_aimedAtEnemyTimer < TimeToAutoFire || _stopShootingTimer > 0)
            return;

        _stopShootingTimer = _autoFireSettings.StopShootingTime;
        Post(new AutoFireAtEnemyStartedEvent());
    }

    void StayOffEnemy()
    {
        if (_stopShootingTimer > 0 && (_stopShootingTimer -= Time.Delta) <= 0)
            Post(new AutoFireAtEnemyStoppedEvent());
        if ((_resetTimer += Time.Delta) >= _autoFireSettings.ResetStartShootingTime)
            _aimedAtEnemyTimer = 0;
    }

    // Each shot of a weapon that fires singly waits out the whole delay again.
    void OnWeaponFired()
    {
        if (WeaponController.CurrentWeapon is not { UsingFullAutoFireMode: false, CanUseFullAutoInAltFire: false })
            return;

        if (AutoFireOnEnemyEnabled)
            Post(new AutoFireAtEnemyStoppedEvent());
        _aimedAtEnemyTimer = _resetTimer = _stopShootingTimer = 0;
    }
}
