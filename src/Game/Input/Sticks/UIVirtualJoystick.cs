namespace Zarvel.Game.Input;

/// <summary>The stick that appears under a thumb and follows it.</summary>
public sealed class UIVirtualJoystick : Component, IFrameStep
{
    public required JoyStickSettingsSO _inputSettings;
    public required Widget _visualizerBottom;
    public required Widget _visualizerTop;

    /// <summary>Its own object when none is set.</summary>
    public Widget? _touchArea;

    Vector2 _dragStartPosition;
    Vector2 _currentPosition;
    Vector2 _move;
    Finger? _finger;
    bool _alternateSizeEnabled;

    /// <summary>Raised in every frame in which a finger holds the stick.</summary>
    public event Action<Vector2>? OnMove;

    public event Action<Finger>? OnTouchBegin;

    public event Action<Finger>? OnTouchEnd;

    public float JoystickSize =>
        ScreenUtils.InchesToPixels(_alternateSizeEnabled ? _inputSettings.AlternateJoystickSizeInch : _inputSettings.JoystickSizeInch);

    protected override void OnCreated()
    {
        if (Get<Canvas>(In.Parents, inactive: true) is null && Scenes.Find<Canvas>() is null)
            Log.Error("No canvas found in UIVirtualJoystick component", this);

        _visualizerBottom.Active = _visualizerTop.Active = _inputSettings.JoystickVisible;
        Resize();
    }

    protected override void OnStarted() => SceneObject.Active = _inputSettings.JoystickEnabled;

    protected override void OnEnabled()
    {
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
    }

    protected override void OnDisabled()
    {
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
        _finger = null;
    }

    public void FrameStep()
    {
        if (_finger is null)
            return;

        Resize();
        var radius = JoystickSize / 2 * _visualizerBottom.ScaleFactor;
        var onEdge = _move.Length() >= radius;
        var limited = onEdge ? _move.Normalized * radius : _move;
        if (onEdge && _inputSettings.MoveJoystickOnEdge)
        {
            _dragStartPosition += _move - limited;
            _move = limited;
        }

        ShowKnobAt(limited);
        var output = new Vector2(
            Axis(limited.X / radius, _inputSettings.JoystickHorizontalInputEnabled, _inputSettings.JoystickDeadzone.X),
            Axis(limited.Y / radius, _inputSettings.JoystickVerticalInputEnabled, _inputSettings.JoystickDeadzone.Y));
        OnMove?.Invoke(output * _inputSettings.RotationSpeed);
    }

    public void SetAlternateSizeEnabled(bool enabled)
    {
        _alternateSizeEnabled = enabled;
        Resize();
    }

    /// <summary>Moves the stick under the finger that was seen last.</summary>
    public void ResetStartPosition()
    {
        _dragStartPosition = _currentPosition;
        _move = Vector2.Zero;
        ShowKnobAt(_move);
    }

    void OnFingerDown(Finger finger)
    {
        if (_finger != null || !TouchUtilities.Raycast(finger.Position, _touchArea?.SceneObject ?? SceneObject, GameLayers.UI))
            return;

        _finger = finger;
        _currentPosition = finger.Position;
        ResetStartPosition();
        OnTouchBegin?.Invoke(finger);
    }

    void OnFingerUpdate(Finger finger)
    {
        _currentPosition = finger.Position;
        if (finger == _finger)
            _move += finger.Delta;
    }

    void OnFingerUp(Finger finger)
    {
        if (finger != _finger)
            return;

        _finger = null;
        ShowKnobAt(Vector2.Zero);
        OnTouchEnd?.Invoke(finger);
    }

    void Resize() => _visualizerBottom.Size = new Vector2(JoystickSize);

    void ShowKnobAt(Vector2 offset)
    {
        _visualizerBottom.PlaceAt(_dragStartPosition);
        _visualizerTop.PlaceAt(_dragStartPosition + offset);
    }

    static float Axis(float value, bool enabled, float deadZone) => enabled && Math.Abs(value) >= deadZone ? value : 0;
}
