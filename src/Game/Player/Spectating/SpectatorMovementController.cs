namespace Zarvel.Game.Player;

/// <summary>Flies the spectator over the ground by the move stick.</summary>
public sealed class SpectatorMovementController : SteeredComponent, ILateStep
{
    SpectatorCameraController _cameraController = null!;
    Vector2 _stick;

    public float Speed { get; init; } = 10;

    [Subscribe]
    public void OnMoveJoystick(MoveJoystick e) => _stick = e.Value;

    protected override void OnCreated() => _cameraController = SceneObject.Need<SpectatorCameraController>();

    protected override void OnEnabled() => _stick = Vector2.Zero;

    void ILateStep.LateStep()
    {
        if (SteeredHere && _stick != Vector2.Zero)
            SceneObject.Position += Quaternion.Euler(0, _cameraController.Container.Angles.Y, 0) * _stick.OnFloor * (Speed * Time.Delta);
    }
}
