namespace Zarvel.Game.Competition;

/// <summary>Turns a target by dragging with the primary pointer, and lets it spin on when it is flung.</summary>
public abstract class DragSpinner : Component, IFrameStep
{
    readonly VelocityTracker _velocityTracker = new(3, 5);
    Finger? _pressed;

    /// <summary>Whether that press is meant for the target: not if it fell on a slider or a list, or the target was out of sight.</summary>
    bool _isForTarget;
    bool _isMouseDown;
    Vector2 _startScreenPosition;
    Vector3 _startRotation;

    public SceneObject? Target { get; private set; }

    /// <summary>Degrees a second.</summary>
    public float MaxRotationSpeed { get; init; } = 360;

    public float DecelerationSpeed { get; init; } = 3;

    /// <summary>Degrees a second.</summary>
    public float RotationVelocity { get; protected set; }

    public void FrameStep()
    {
        if (Target is not { } target)
            return;

        var finger = Controls.Fingers is [{ IsDown: true } first, ..] ? first : null;
        if (finger is not null && finger != _pressed)
            (_isForTarget, _isMouseDown) = (target.ActiveInScene && !TouchUtilities.IsPositionOverUIObject(finger.Position), false);
        _pressed = finger;
        if (!_isForTarget)
            finger = null;

        if (finger is not null)
            Drag(target, finger.Position);
        else if (_isMouseDown)
            RotationVelocity = Math.Clamp(_velocityTracker.ComputeCurrentVelocity(), -MaxRotationSpeed, MaxRotationSpeed);
        else
            Spin(target);
        _isMouseDown = finger is not null;
    }

    public virtual void SetTarget(SceneObject? target) => Target = target;

    public void Stop()
    {
        _velocityTracker.Reset();
        RotationVelocity = 0;
        _isMouseDown = false;
    }

    /// <summary>The turn for a drag from one pixel to another.</summary>
    protected abstract float DegreesOf(Vector2 start, Vector2 now);

    /// <summary>The velocity after one more frame of spinning freely.</summary>
    protected abstract float Slowed(float velocity, float seconds);

    void Drag(SceneObject target, Vector2 pointer)
    {
        if (!_isMouseDown)
        {
            (_startScreenPosition, _startRotation) = (pointer, target.Angles);
            _velocityTracker.Reset();
        }

        var yaw = _startRotation.Y + DegreesOf(_startScreenPosition, pointer);
        target.Angles = _startRotation with { Y = yaw };
        _velocityTracker.AddMovement(yaw, (float)Time.RealNow);
    }

    void Spin(SceneObject target)
    {
        if (RotationVelocity != 0)
            target.Rotate(0, RotationVelocity * Time.Delta, 0);
        RotationVelocity = Slowed(RotationVelocity, Time.RealDelta);
    }
}
