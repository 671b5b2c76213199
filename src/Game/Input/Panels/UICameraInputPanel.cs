namespace Zarvel.Game.Input;

/// <summary>Tells of the aiming thumb as a camera stick, and of its flicks that ask to lean out or to hide.</summary>
public sealed class UICameraInputPanel : Component
{
    const float StraightDown = 180;

    public required UIVirtualJoystick _joystick;
    public required Widget _swipeArea;

    [Inject] InputSettingsSO _inputSettings = null!;

    public bool InputEnabled
    {
        get;
        set
        {
            field = value;
            _joystick.ResetStartPosition();
        }
    }

    protected override void OnCreated()
    {
        _joystick.OnMove += OnJoystickMove;
        Recognise<SwipeLeftLeanOutEvent>(_inputSettings.SwipeLeftAngle, _inputSettings.SwipeToLeanOut);
        Recognise<SwipeRightLeanOutEvent>(_inputSettings.SwipeRightAngle, _inputSettings.SwipeToLeanOut);
        Recognise<SwipeDownHideEvent>(StraightDown, _inputSettings.SwipeToHide);
    }

    protected override void OnDestroyed() => _joystick.OnMove -= OnJoystickMove;

    void OnJoystickMove(Vector2 value)
    {
        if (InputEnabled)
            Post(new CameraInputEvent(value));
    }

    void Recognise<TRequest>(float angle, bool allowed) where TRequest : struct =>
        SceneObject.Add(new SwipeRecogniser(angle, _inputSettings.SwipeRequiredArc, finger =>
        {
            if (allowed && InputEnabled && TouchUtilities.Raycast(finger.Start, _swipeArea.SceneObject, GameLayers.UI))
                Post(new TRequest());
        }));
}
