namespace Zarvel.Game.Hud;

/// <summary>Keeps a crosshair where a first-person camera would aim if its target did not swing it.</summary>
public sealed class UINegateCameraOffsets : WorldMarker
{
    public required Widget _target;
    public bool _negateRigPositionCorrection = true;
    public bool _negateRigOrientationCorrection = true;
    public bool _negateCameraTargetRotationX = true;
    public bool _negateCameraTargetRotationY = true;
    public float _zDistance = 100;
    [Inject] PlayerCameraModeController _cameraModeController = null!;
    SceneObject? _cameraTargetTransform;

    /// <summary>Turns a direction by degrees about the line that stands square on it and on the axis.</summary>
    public static Vector3 RotateDirection(Vector3 direction, float angle, Vector3 axis) =>
        Quaternion.AngleAxis(angle, Vector3.Cross(direction, axis).Normalized) * direction;

    [Subscribe]
    public void OnCameraTargetSet(CameraTargetSetEvent e) => _cameraTargetTransform = e.CameraTarget.SceneObject;

    public void NegateOffsets(Camera camera)
    {
        if (NavigationManager.ButtonIsActive(ClassicNavigationButtonType.Shoot))
            return;
        if (!_cameraModeController.UsingFppCamera || !_cameraTargetTransform.Exists())
            return;

        Vector3 swing = _cameraTargetTransform.LocalAngles, direction = camera.SceneObject.Forward;
        if (_negateCameraTargetRotationY)
            direction = Quaternion.Euler(0, -swing.Y, 0) * direction;
        if (_negateCameraTargetRotationX)
            direction = RotateDirection(direction, swing.X, Vector3.Up);

        var position = camera.Lens - (_negateRigPositionCorrection ? camera.PositionCorrection : default);
        if (_negateRigOrientationCorrection)
            direction = RotateDirection(direction, camera.OrientationCorrection.Angles.X, Vector3.Up);
        _target.PlaceAt(camera.ToScreen(position + direction * _zDistance).XY);
    }

    protected override void Follow(Camera camera) => NegateOffsets(camera);
}
