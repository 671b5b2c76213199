/*
 * OnCreated gathers the child cameras once and sorts them by name and marker into aim cameras and
 * two kinds of lean-out cameras; the event handlers then write to these lists. Weapon, stance and
 * fire mode lead to UpdateAimingCamerasSettings, which does nothing until both a target and a
 * weapon are known. SetCamera changes the active camera and turns the model to suit it. Shots and
 * sprinting start a shake, which the frame step plays on all the cameras, so it carries on across
 * a switch.
 */
using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Keeps the cameras over the local fighter's shoulder in step with his weapon, his aim and his lean-out.</summary>
public sealed class TPPSubCameraController : PlayerSubCameraController, IFrameStep
{
    const float ShotShakeFrequency = 0.1f;

    [Inject] CameraSettingsSO _cameraSettings = null!;
    [Inject] ClassicNavigationSettingsSO _classicNavigationSettings = null!;
    [Inject] SprintPerkSettingsSO _sprintPerkSettings = null!;

    readonly List<VirtualCamera> _cameras = [];
    readonly List<VirtualCamera> _aimCameras = [];
    readonly List<VirtualCamera> _verticalLeanOutOffsets = [];
    readonly List<VirtualCamera> _horizontalLeanOutOffsets = [];
    Weapon? _currentWeapon;
    SceneObject? _cameraTarget;
    PlayerModelRoot? _tppModelRoot;
    PlayerStance? _playerStance;
    PlayerMovementController? _movementController;
    PlayerSprintPerkController? _sprintPerkController;
    /// <summary>
    /// A struct that Advance changes in place: a readonly field or a local copy would lose the
    /// elapsed time.
    /// </summary>
    CameraShake _shake;
    float _cameraVerticalRotation;
    bool _rotateCameraVertically;

    public VirtualCamera? CurrentCamera { get; private set; }

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitialized(LocalPlayerTeamControllerInitializedEvent e)
    {
        _playerStance = e.LocalPlayerTeamController.Get<PlayerStance>();
        _movementController = e.LocalPlayerTeamController.Get<PlayerMovementController>();
        _sprintPerkController = e.LocalPlayerTeamController.Get<PlayerSprintPerkController>();
    }

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e)
    {
        if (!IsLocal(e.SceneObjectId))
            return;

        // The turn belongs to the camera but is applied to the model, so a newly loaded model
        // needs it again.
        _tppModelRoot = e.Model.Get<PlayerModelRoot>(In.Children, inactive: true);
        UpdateModelRotation();
    }

    [Subscribe]
    public void OnLocalPlayerWeaponChanged(LocalPlayerWeaponChangedEvent e)
    {
        _currentWeapon = e.Weapon;
        UpdateAimingCamerasSettings();
    }

    [Subscribe]
    public void OnStanceChanged(StanceChangedEvent e)
    {
        // Only the start of aiming counts; the lens then takes up a fire mode that was changed in
        // the meantime.
        if (IsLocal(e.SceneObjectId) && e.Stance.Has(Stance.Aiming) && !e.PreviousStance.Has(Stance.Aiming))
            UpdateAimingCamerasSettings();
    }

    [Subscribe]
    public void OnWeaponFireModeChanged(WeaponFireModeChangedEvent e)
    {
        if (IsLocal(e.SceneObjectId) && _currentWeapon is { Settings.AlwaysChangeFOVOnFireModeChange: true })
            UpdateAimingCamerasSettings();
    }

    [Subscribe]
    public void OnCurrentLeanOutChanged(CurrentLeanOutChangedEvent e)
    {
        if (!IsLocal(e.SceneObjectId) || _currentWeapon is null)
            return;

        // The configured offset stops growing at full lean-out, while the pull backwards follows
        // the unclamped value. At 0.5 with a BodyDistance of 2, half the offset is applied and the
        // camera goes back by 1.
        var share = Maths.Clamp01(e.NormalizedLeanOut);
        var back = Vector3.Back * (_currentWeapon.Settings.CamerasSettings.BodyDistance * e.NormalizedLeanOut);
        // Mirrors x only: an outward offset of 0.4 becomes -0.4 when he leans left. Without a
        // stance the right side is assumed.
        var side = new Vector3(_playerStance?.LeanOutDirection ?? 1, 1, 1);
        foreach (var camera in _verticalLeanOutOffsets)
            camera.Offset = _cameraSettings.VerticalLeanOutCameraOffset * share + back;
        foreach (var camera in _horizontalLeanOutOffsets)
            camera.Offset = _cameraSettings.HorizontalLeanOutCameraOffset * side * share + back;
    }

    [Subscribe]
    public void OnNavigationTypeChanged(NavigationTypeChangedEvent e) => SetRotateCameraVertically(e.NavigationType);

    [Subscribe]
    public void OnAim(AimEvent e)
    {
        if (!_rotateCameraVertically)
            return;
        var limits = _classicNavigationSettings;
        // Counted from the stored pitch, which is kept even while there is no target to turn.
        SetPitch(Maths.Clamp(_cameraVerticalRotation - e.CrosshairMoveDelta.Y, -limits.UpLookAngle, limits.DownLookAngle));
    }

    [Subscribe]
    public void OnApplyShootWeaponEffects(ApplyShootWeaponEffectsEvent e)
    {
        // A new shot replaces the running shake instead of adding to it. A weapon without shake
        // strength leaves the running one alone.
        if (_currentWeapon?.Settings is { TppCameraShakeStrength: > 0 } weapon)
            _shake = new CameraShake(weapon.TppCameraShakeStrength, weapon.TppCameraShakeDuration, ShotShakeFrequency);
    }

    /// <summary>
    /// Goes by the scene object's name, case included, so renaming a camera can change both its
    /// lens settings and whether it is held while aiming.
    /// </summary>
    public static bool IsAimCamera(VirtualCamera camera) => camera.SceneObject.Name.Contains("Aim", StringComparison.Ordinal);

    public void SetCamera(VirtualCamera camera)
    {
        CurrentCamera?.SceneObject.Active = false;
        CurrentCamera = camera;
        camera.SceneObject.Active = true;
        // Reads CurrentCamera, so it has to come after the assignment.
        UpdateModelRotation();
    }

    public override void SetCameraTarget(SceneObject target)
    {
        _cameraTarget = target;
        foreach (var camera in _cameras)
            camera.Follow = camera.LookAt = target;
        // A weapon may have arrived before the target, when its lens settings could not be applied
        // yet.
        UpdateAimingCamerasSettings();
    }

    /// <summary>A fighter who stands beside a plain wall takes the shoulder that is away from it.</summary>
    public void SetShoulderNextToWall()
    {
        // Equal flags mean a wall on both sides or on neither, and then no shoulder is better than
        // the other.
        if (_playerStance is not { HasCover: false } stance || stance.WallOnLeft == stance.WallOnRight)
            return;
        var away = stance.WallOnLeft ? 1 : -1;
        // A wall on the left gives 1, the right shoulder. Without a movement controller the
        // comparison with null is false and nothing is posted.
        if (_movementController?.MovementMagnitude <= _cameraSettings.MaxMagnitudeNearWall && stance.LeanOutDirection != away)
            Post(new ChangeShoulderEvent(away));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Inactive cameras are included because SetCamera keeps those not in use switched off;
        // they still need their target and lens.
        SceneObject.GetAll(_cameras, In.Children, inactive: true);
        _aimCameras.AddRange(_cameras.Where(IsAimCamera));
        foreach (var camera in _cameras.Where(camera => camera.Get<LeanOutCameraOffset>() is not null))
        {
            var crouched = camera.SceneObject.Name.Contains("Crouch", StringComparison.Ordinal);
            (crouched ? _verticalLeanOutOffsets : _horizontalLeanOutOffsets).Add(camera);
        }

        // The camera left active in the scene is the starting one, so that the first SetCamera
        // switches it off. It is null if none is active.
        CurrentCamera = _cameras.Find(camera => camera.SceneObject.Active);
        SetRotateCameraVertically(NavigationManager.CurrentNavigationType);
    }

    void IFrameStep.FrameStep()
    {
        // Begun anew in each step of a sprint, so the shake stays near full strength: after 0.02
        // seconds it is 1 - 0.02 / 0.98, about 0.98 of it. Once the sprint ends, it fades in about
        // half a second.
        if (_sprintPerkController is { IsUsingSprint: true })
            _shake = new CameraShake(_sprintPerkSettings.CameraShakeStrength, duration: 1, _sprintPerkSettings.CameraShakeFrequency);
        if (!_shake.Running)
            return;

        // The step in which the shake runs out returns 0, and writing that to the cameras is what
        // brings them to rest; later steps return early.
        var amplitude = _shake.Advance(Time.Delta);
        foreach (var camera in _cameras)
            (camera.Shake, camera.ShakeFrequency) = (amplitude, _shake.Frequency);
    }

    /// <summary>
    /// A camera without the component sets the turn to 0, which also undoes the one left by the
    /// camera before it.
    /// </summary>
    void UpdateModelRotation() => _tppModelRoot?.Rotate(CurrentCamera?.Get<TPPCameraModelRotation>()?.Rotation ?? 0);

    void UpdateAimingCamerasSettings()
    {
        if (_cameraTarget is null || _currentWeapon is null)
            return;

        var lens = _currentWeapon.Settings.CamerasSettings;
        var (fov, distance) = _currentWeapon.UsingSecondaryFireMode
            ? (lens.SecondaryFov, lens.SecondaryBodyDistance)
            : (lens.PrimaryFov, lens.BodyDistance);
        foreach (var camera in _aimCameras)
            (camera.Fov, camera.Distance) = (fov, distance);
    }

    // Without buttons it is the crosshair that goes up and down, not the camera.
    void SetRotateCameraVertically(NavigationType scheme)
    {
        _rotateCameraVertically = scheme != NavigationType.Buttonless;
        // Levels the view, since OnAim no longer changes the pitch in this scheme and an earlier
        // tilt would remain.
        if (!_rotateCameraVertically)
            SetPitch(0);
    }

    void SetPitch(float degrees)
    {
        _cameraVerticalRotation = degrees;
        _cameraTarget?.LocalAngles = new Vector3(degrees, 0, 0);
    }
}
