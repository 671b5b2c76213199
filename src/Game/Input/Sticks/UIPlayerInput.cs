namespace Zarvel.Game.Input;

/// <summary>Hands a finger to the fighter's movement once it has travelled far enough on the movement area.</summary>
public sealed class UIPlayerInput : Component
{
    public required UICameraInputPanel _cameraInput;
    public required Widget _startMovingObject;

    [Inject] InputSettingsSO _inputSettings = null!;

    Finger? _finger;
    float _detectingDelta;
    bool _startedMoving;

    protected override void OnCreated()
    {
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
    }

    protected override void OnStarted() => _cameraInput.InputEnabled = true;

    protected override void OnDestroyed()
    {
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
    }

    // The stick stays with its first finger, so a second one must not become the one that runs.
    void OnFingerDown(Finger finger)
    {
        if (_finger != null || !TouchUtilities.Raycast(finger.Position, _startMovingObject.SceneObject, GameLayers.UI))
            return;

        _finger = finger;
        _detectingDelta = 0;
    }

    void OnFingerUpdate(Finger finger)
    {
        if (finger != _finger || _startedMoving)
            return;

        _detectingDelta += finger.ScaledDelta.Length();
        _startedMoving = _detectingDelta >= _inputSettings.DragDistanceToStartMoving;
        if (_startedMoving)
            Post(new StartAcceptingJoystickMovementEvent(finger));
    }

    void OnFingerUp(Finger finger)
    {
        if (finger == _finger)
            (_finger, _startedMoving) = (null, false);
    }
}
