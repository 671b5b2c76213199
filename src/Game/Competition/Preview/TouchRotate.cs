namespace Zarvel.Game.Competition;

/// <summary>Lets the player spin a model or the view round it. A fling slows down evenly until it stops.</summary>
public sealed class TouchRotate : DragSpinner
{
    Quaternion _initialTransformRotation = Quaternion.Identity;

    public float DegreesPerInch { get; init; } = 180;

    public override void SetTarget(SceneObject? target)
    {
        base.SetTarget(target);
        _initialTransformRotation = target?.Rotation ?? Quaternion.Identity;
    }

    public void RestoreInitialTransformRotation()
    {
        Stop();
        Target?.Rotation = _initialTransformRotation;
    }

    protected override float DegreesOf(Vector2 start, Vector2 now) => ScreenUtils.PixelsToInches(start.X - now.X) * DegreesPerInch;

    protected override float Slowed(float velocity, float seconds) => Maths.MoveTowards(velocity, 0, seconds * DecelerationSpeed);
}
