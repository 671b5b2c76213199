namespace Zarvel.Game.Input;

/// <summary>An area on which a drag is the stick that flies a spectator.</summary>
public sealed class UIJoystick : Component, IPointerDown, IPointerMove, IPointerUp
{
    const float Resting = 0.0001f;

    public string _joystickId = "movement";
    public float _radius = 3;
    public bool _radiusInInches = true;

    Vector2 _touchStartPosition;

    public Vector2 Value { get; private set; }
    public bool IsPointerDown { get; private set; }

    protected override void OnDisabled() => OnMove(Vector2.Zero, down: false);

    public void OnPointerDown(PointerEvent pointer)
    {
        _touchStartPosition = pointer.Position;
        OnMove(Vector2.Zero, down: true);
    }

    public void OnPointerMove(PointerEvent pointer)
    {
        if (!IsPointerDown)
            return;

        var offset = pointer.Position - _touchStartPosition;
        var magnitude = Maths.Clamp01(offset.Length() / (_radiusInInches ? ScreenUtils.InchesToPixels(_radius) : _radius));
        OnMove(magnitude > Resting ? offset.Normalized * magnitude : Vector2.Zero, down: true);
    }

    public void OnPointerUp(PointerEvent pointer) => OnMove(Vector2.Zero, down: false);

    void OnMove(Vector2 value, bool down)
    {
        (Value, IsPointerDown) = (value, down);
        Post(new MoveJoystick(_joystickId, value, down));
    }
}
