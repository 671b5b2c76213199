/*
 * Events keep two facts, the weapon in hand and whether the fighter aims, and UpdateFov works out
 * the field of view from them. A shot sets the shake and a timer, which the frame step counts down
 * to end the shake. The tilt is stored in the virtual camera itself, changed by OnAim or set from
 * outside through SetCameraTilt.
 */
using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>The view through the local fighter's eyes: it narrows while he aims and trembles when he shoots.</summary>
public sealed class FPPSubCameraController : PlayerSubCameraController, IFrameStep
{
    const float StandingCameraHeight = 1.5f;
    const float FovChangeSeconds = 0.1f;

    [Inject] ClassicNavigationSettingsSO _classicNavigationSettings = null!;

    Weapon? _currentWeapon;
    float _defaultFov;
    float _noiseTimer;
    bool _aiming;

    public required VirtualCamera FppCamera { private get; init; }

    public CameraState FPPCameraState => FppCamera.State;
    public float CameraTilt => FppCamera.Tilt;

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e) => _currentWeapon = e.Weapon;

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        if (!IsLocal(e.SceneObjectId) || e.Stance.Has(Stance.Aiming) == _aiming)
            return;
        // The guard above lets through only a real change of aiming, so flipping the flag equals
        // copying it from the stance.
        _aiming = !_aiming;
        UpdateFov();
    }

    [Subscribe]
    public void OnShoot(ShootEvent e)
    {
        if (_currentWeapon is not null)
            (FppCamera.Shake, _noiseTimer) = (_currentWeapon.Settings.NoiseAmplitude, _currentWeapon.Settings.NoiseDuration);
    }

    [Subscribe]
    public void OnAim(AimEvent e)
    {
        var limits = _classicNavigationSettings;
        // Upwards is negative: from a tilt of 10, a move of 15 gives -5 before the limits are
        // applied.
        if (NavigationManager.ButtonIsActive(ClassicNavigationButtonType.Shoot))
            SetCameraTilt(Maths.Clamp(CameraTilt - e.CrosshairMoveDelta.Y, -limits.UpLookAngle, limits.DownLookAngle));
    }

    public override void SetCameraTarget(SceneObject target) => FppCamera.Follow = FppCamera.LookAt = target;

    public void SetCameraTilt(float degrees) => FppCamera.Tilt = degrees;

    /// <summary>
    /// Without a followed target the comparison with null yields false.
    /// </summary>
    public bool IsInStandingHeight() => FppCamera.Follow?.LocalPosition.Y >= StandingCameraHeight;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Has to be read before UpdateFov first overwrites the lens with an aiming value.
        _defaultFov = FppCamera.Fov;
    }

    void IFrameStep.FrameStep()
    {
        _noiseTimer = MathF.Max(0, _noiseTimer - Time.Delta);
        // Max stops the countdown at exactly 0, so the equality test can be relied on.
        if (_noiseTimer == 0)
            FppCamera.Shake = 0;
    }

    void UpdateFov()
    {
        if (_currentWeapon is null)
            return;

        var lens = _currentWeapon.Settings.CamerasSettingsMix;
        var aimingFov = _currentWeapon.UsingSecondaryFireMode ? lens.SecondaryFov : lens.PrimaryFov;
        var fov = _aiming ? aimingFov : _defaultFov;
        // Only a live view changes gradually; otherwise the value is set at once.
        if (!IsLive)
            FppCamera.Fov = fov;
        else if (!Maths.Approximately(FppCamera.Fov, fov))
            FppCamera.DOFov(fov, FovChangeSeconds);
    }
}
