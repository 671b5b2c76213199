namespace Zarvel.Engine;

/// <summary>Puts the main camera where the newest virtual camera wants it, once a frame.</summary>
sealed class CameraDirector
{
    readonly CameraArm _arm = new();
    readonly CameraTuck _tuck = new();
    Camera? _directed;
    CameraState _shown;

    /// <summary>
    /// What was shown when the blend began, in the frame of the new camera, so that it moves along with what it follows.
    /// </summary>
    CameraState _lag;

    float _blendLeft;

    public CameraDirector() => App.Current.On(Stage.Cameras, Direct);

    public event Action? Updated;

    public List<Camera> Cameras { get; } = [];

    public List<VirtualCamera> VirtualCameras { get; } = [];

    public Camera? Main => Cameras.Count > 0 ? Cameras[^1] : null;

    void Direct()
    {
        if (Main is not { } camera)
            return;

        if (VirtualCameras.Count > 0)
            Drive(camera, VirtualCameras[^1]);
        else
            (camera.Driver, camera.Blend) = (null, 1);

        Updated?.Invoke();
    }

    void Drive(Camera camera, VirtualCamera driver)
    {
        var wanted = driver.State;
        if (camera.Driver != driver || camera != _directed)
            BeginBlend(camera, driver, wanted);

        _blendLeft = MathF.Max(0, _blendLeft - Time.RealDelta);
        camera.Blend = _blendLeft > 0 ? 1 - Maths.SmoothStep(0, driver.BlendSeconds, _blendLeft) : 1;
        _shown = Blended(wanted, camera.Blend);

        var state = driver.Shaken(_tuck.Tucked(_arm.KeptOutOfWalls(_shown, driver), driver), Time.Delta);
        camera.SceneObject.Pose = new(state.Position, state.Rotation);
        camera.Fov = state.Fov;
    }

    void BeginBlend(Camera camera, VirtualCamera driver, in CameraState wanted)
    {
        var before = camera == _directed ? camera.Driver : null;

        // What is followed has moved and turned since the last frame was shown, and the blend must begin from there.
        if (before?.Follow is not null && before.Follow == driver.Follow)
            _shown = Blended(before.State, camera.Blend);

        var intoFrame = wanted.Rotation.Inverted;
        _lag = new(intoFrame * (_shown.Position - wanted.Position), intoFrame * _shown.Rotation, _shown.Fov, default);
        _blendLeft = before is null ? 0 : driver.BlendSeconds;
        (_directed, camera.DriverBefore, camera.Driver) = (camera, before, driver);
    }

    CameraState Blended(in CameraState wanted, float blend)
    {
        if (blend >= 1)
            return wanted;

        var position = wanted.Position + wanted.Rotation * _lag.Position;
        var lagged = new CameraState(position, wanted.Rotation * _lag.Rotation, _lag.Fov, wanted.Pivot);
        return CameraState.Lerp(lagged, wanted, blend);
    }
}
