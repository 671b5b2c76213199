namespace Zarvel.Game.Player;

/// <summary>Gives a camera that draws over another the same reach and field of view.</summary>
public sealed class CameraSynchronizer : Component, IFrameStep
{
    public required Camera _cameraRefTarget;
    public required Camera _camera;

    public void FrameStep() => (_camera.Far, _camera.Fov) = (_cameraRefTarget.Far, _cameraRefTarget.Fov);
}
