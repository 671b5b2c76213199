namespace Zarvel.Game.Input;

/// <summary>Spins the model that the mouse drags, and lets it run out after a flick.</summary>
public sealed class RotateWithMouse : Component, IFrameStep
{
    const string Button = "MouseLeft";
    const float Reach = 100;

    readonly VelocityTracker _velocityTracker = new(3, 5);
    SceneObject? _target;
    bool _isMouseDown;
    float _startX;
    Vector3 _startRotation;
    float _rotationVelocity;

    public float AnglePerInch { get; init; } = 360;
    public float MaxRotationSpeed { get; init; } = 360;
    public float DecelerationSpeed { get; init; } = 3;

    public void FrameStep()
    {
        if (!_isMouseDown && Controls.Pressed(Button))
            Grab();
        if (!_target.Exists())
        {
            _isMouseDown = false;
            _rotationVelocity = 0;
        }
        else if (_isMouseDown)
        {
            Drag(_target);
        }
        else
        {
            _target.Rotate(0, _rotationVelocity * Time.Delta, 0);
            _rotationVelocity = Maths.Lerp(_rotationVelocity, 0, Time.RealDelta * DecelerationSpeed);
        }
    }

    void Grab()
    {
        if (Camera.Main is not { } camera)
            return;

        var (origin, direction) = camera.Ray(Cursor.Position);
        var hit = Physics.Cast(origin, direction, Reach, LayerMask.All, triggers: false);
        if (hit.Collider?.Get<RotateWithMouseTarget>(In.Parents) is not { } model)
            return;

        _target = model.SceneObject;
        _isMouseDown = true;
        _startX = Cursor.Position.X;
        _startRotation = _target.Angles;
        _velocityTracker.Reset();
    }

    void Drag(SceneObject target)
    {
        if (!Controls.Held(Button))
        {
            _isMouseDown = false;
            _rotationVelocity = Math.Clamp(_velocityTracker.ComputeCurrentVelocity(), -MaxRotationSpeed, MaxRotationSpeed);
            return;
        }

        var yaw = _startRotation.Y + ScreenUtils.PixelsToInches(_startX - Cursor.Position.X) * AnglePerInch;
        target.Angles = _startRotation with { Y = yaw };
        _velocityTracker.AddMovement(yaw, (float)Time.RealNow);
    }
}
