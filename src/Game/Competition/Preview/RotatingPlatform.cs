namespace Zarvel.Game.Competition;

/// <summary>A platform that turns by itself. After a fling it eases back to its own speed, in the way it was flung.</summary>
public sealed class RotatingPlatform : DragSpinner
{
    /// <summary>The depth at which a drag is measured.</summary>
    public float CameraDistance { get; init; } = 1;

    public float AutoRotateSpeed { get; init; } = 10;

    /// <summary>Degrees for a drag of one unit.</summary>
    public float MouseRotationSpeed { get; init; } = 360;

    protected override void OnStarted() => RotationVelocity = AutoRotateSpeed;

    protected override float DegreesOf(Vector2 start, Vector2 now) => (WorldX(start) - WorldX(now)) * MouseRotationSpeed;

    protected override float Slowed(float velocity, float seconds) =>
        Maths.Lerp(velocity, AutoRotateSpeed * Maths.Sign(velocity), seconds * DecelerationSpeed);

    float WorldX(Vector2 pixel)
    {
        if (Camera.Main is not { } camera)
            return 0;

        var (origin, direction) = camera.Ray(pixel);
        return origin.X + (direction.X * CameraDistance / Vector3.Dot(direction, camera.SceneObject.Forward));
    }
}
