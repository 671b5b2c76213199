namespace Zarvel.Engine;

/// <summary>Puts the main camera where the newest virtual camera wants it, once a frame.</summary>
sealed class CameraDirector
{
    /// <summary>To somebody further off than this the camera cuts: a blend would be a dash through the scene.</summary>
    public const float LongestBlend = 3;

    readonly CameraArm _arm = new();
    readonly CameraCrane _crane = new();
    Camera? _directed;
    CameraState _wanted, _shown;
    float _distance;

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
            Release(camera);

        Updated?.Invoke();
    }

    void Drive(Camera camera, VirtualCamera driver)
    {
        var (wanted, isNew) = (driver.State, camera.Driver != driver || camera != _directed);
        if (driver is { FacesFollowed: true, Follow: not null })
            wanted = _crane.Swung(wanted, driver, atOnce: isNew);
        if (isNew)
            BeginBlend(camera, driver, wanted);
        else if (driver.Distance != _distance)
            BeginApproach(driver, wanted);

        (_wanted, _distance) = (wanted, driver.Distance);
        _blendLeft = MathF.Max(0, _blendLeft - Time.RealDelta);
        camera.Blend = _blendLeft > 0 ? 1 - Maths.SmoothStep(0, driver.BlendSeconds, _blendLeft) : 1;
        _shown = Blended(wanted, camera.Blend);
        camera.State = driver.Shaken(_arm.AmongWalls(_shown, driver, camera.Cutaway), Time.Delta);
    }

    static void Release(Camera camera)
    {
        if (camera.Driver is null)
            return;

        camera.State = camera.State with { Setback = 0 };
        camera.Cutaway.Clear();
        (camera.Driver, camera.Blend) = (null, 1);
    }

    void BeginBlend(Camera camera, VirtualCamera driver, in CameraState wanted)
    {
        var before = camera == _directed ? camera.Driver : null;

        // What is followed has moved and turned since the last frame was shown, and the blend must begin from there.
        if (before?.Follow is not null && before.Follow == driver.Follow)
            _shown = Blended(before.State, camera.Blend);

        var intoFrame = wanted.Rotation.Inverted;
        _lag = new(intoFrame * (_shown.Position - wanted.Position), intoFrame * _shown.Rotation, _shown.Fov, default);
        var farOff = driver.Follow is not null && Vector3.Distance(_shown.Pivot, wanted.Pivot) > LongestBlend;
        _blendLeft = before is null || farOff ? 0 : driver.BlendSeconds;
        (_directed, camera.DriverBefore, camera.Driver) = (camera, before, driver);
    }

    /// <summary>A gun through which one looks more closely draws its own camera nearer.</summary>
    void BeginApproach(VirtualCamera driver, in CameraState wanted)
    {
        var intoFrame = _wanted.Rotation.Inverted;
        var nearer = intoFrame * (_shown.Position - _shown.Pivot) - wanted.Rotation.Inverted * (wanted.Position - wanted.Pivot);
        _lag = new(nearer, intoFrame * _shown.Rotation, _shown.Fov, default);
        _blendLeft = driver.BlendSeconds;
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
