namespace Zarvel.Game.Player;

/// <summary>Carries the character's model and turns it about the vertical.</summary>
public sealed class PlayerCharacterContainer : Component
{
    public enum RotationType { ToCamera, ToDirection, ToDirectionAroundSide }

    /// <summary>Its forward is where the fighter looks.</summary>
    public required SceneObject CameraContainer { get; init; }

    public RotationType CurrentRotationType { get; set; }

    public Vector3 RotationDirection { get; set; }

    public float RotationSpeed { get; set; } = 8;

    public int RotationSide { get; set; }

    public Vector3 RotationNormal { get; set; }

    /// <summary>One frame's turn of the kind that <see cref="CurrentRotationType"/> asks for.</summary>
    public void TppRotation()
    {
        if (CurrentRotationType == RotationType.ToDirectionAroundSide)
            RotateToDirectionAroundSide();
        else
            RotateToDirection(CurrentRotationType == RotationType.ToCamera ? CameraContainer.Forward : RotationDirection);
    }

    public void RotateToDirection(Vector3 direction) => StepYaw(direction, Time.FixedStep);

    public void RotateToDirectionAroundSide()
    {
        var alongFace = Quaternion.Euler(0, RotationSide * -90, 0) * RotationNormal.Normalized;
        var onTheWay = Quaternion.Euler(0, RotationSide * -70, 0) * RotationNormal.Normalized;
        StepYaw(Vector3.Angle(onTheWay, SceneObject.Forward) > 25 ? onTheWay : alongFace, Time.Delta);
    }

    public void SmoothRotate(Quaternion target, float speed) =>
        Rotate(Quaternion.SlerpClamped(SceneObject.Rotation, target, Time.Delta * speed));

    public void SmoothRotate(Vector3 position, float speed)
    {
        if (!position.Same(SceneObject.Position))
            SmoothRotate(Quaternion.LookRotation(position - SceneObject.Position), speed);
    }

    public void Rotate(Quaternion target) => SceneObject.Rotation = new Quaternion(0, target.Y, 0, target.W).Normalized;

    void StepYaw(Vector3 direction, float seconds)
    {
        var turn = Maths.DeltaAngle(SceneObject.Forward.Yaw, direction.Normalized.Yaw) * Maths.Clamp01(RotationSpeed * seconds);
        if (MathF.Abs(turn) > 1e-3f)
            SceneObject.Rotation = Quaternion.Euler(0, turn, 0) * SceneObject.Rotation;
    }
}
