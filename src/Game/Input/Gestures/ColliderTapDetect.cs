namespace Zarvel.Game.Input;

/// <summary>Reports clicks on a collider in a menu's room, unless the interface is in the way.</summary>
public sealed class ColliderTapDetect : Component
{
    const float Reach = 100;

    public required Collider _target;

    /// <summary>The main camera when none is set.</summary>
    public Camera? _camera;

    bool _fingerDownDetected;

    public event Action? OnTap;

    protected override void OnEnabled()
    {
        Controls.FingerDown += OnFingerDown;
        Controls.FingerClick += OnFingerClick;
    }

    protected override void OnDisabled()
    {
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerClick -= OnFingerClick;
    }

    /// <summary>The second tap of a double click would hit what its first has uncovered, behind a dialogue that it has closed.</summary>
    void OnFingerDown(Finger finger) =>
        _fingerDownDetected = finger.TapCount == 0 && !TouchUtilities.IsPositionOverUIObject(finger.Position);

    void OnFingerClick(Finger finger)
    {
        if (!_fingerDownDetected || TouchUtilities.IsPositionOverUIObject(finger.Position) || (_camera ?? Camera.Main) is not { } camera)
            return;

        var (origin, direction) = camera.Ray(finger.Position);
        if (Physics.Cast(origin, direction, Reach, LayerMask.All).Collider == _target)
            OnTap?.Invoke();
    }
}
