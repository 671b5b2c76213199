using static Zarvel.Game.Input.AxisButton.AxisContribution;

namespace Zarvel.Game.Input;

/// <summary>The keys that run and slide; to the fighter they look like a finger on the joystick.</summary>
public sealed class MovementInputHandler(IPhysicalInput input) : IPhysicalInputHandler
{
    const float Resting = 0.001f;
    const float Sideways = 0.25f;

    readonly (string Key, ButtonDoubleTapDetector DoubleTap, Vector2 Direction)[] _slides =
    [
        (ActionNames.SlideLeft, new(input, ActionNames.Horizontal, NEGATIVE), -Vector2.UnitX),
        (ActionNames.SlideRight, new(input, ActionNames.Horizontal, POSITIVE), Vector2.UnitX),
        (ActionNames.SlideForward, new(input, ActionNames.Vertical, POSITIVE), Vector2.UnitY),
        (ActionNames.SlideBack, new(input, ActionNames.Vertical, NEGATIVE), -Vector2.UnitY),
    ];

    readonly Finger _touch = new();

    public void Update(bool enabled)
    {
        if (!enabled)
        {
            LiftTouch();
            return;
        }

        var movement = new Vector2(input.GetAxis(ActionNames.Horizontal), input.GetAxis(ActionNames.Vertical));
        movement /= Math.Max(movement.Length(), 1);
        Run(movement);
        if (input.GetButtonDown(ActionNames.Slide))
            Slide(SlideDirection(movement));
        SlideByDirectionKeys();
    }

    void Run(Vector2 movement)
    {
        if (movement.Length() <= Resting)
            LiftTouch();
        else if (!_touch.IsDown)
            LowerTouch();
        else if (!input.GetButton(ActionNames.Slide))
            Post(new MovePointerEvent(movement));
    }

    void LowerTouch()
    {
        _touch.IsDown = true;
        Post(new StartAcceptingJoystickMovementEvent(_touch));
    }

    void LiftTouch()
    {
        if (!_touch.IsDown)
            return;

        _touch.IsDown = false;
        Post(new DebugFingerUpEvent(_touch));
    }

    void SlideByDirectionKeys()
    {
        Vector2? first = null;
        foreach (var (key, doubleTap, direction) in _slides)
        {
            doubleTap.Update(Time.Delta);
            if (doubleTap.DoubleTapDetected || input.GetButton(key))
                first ??= direction;
        }

        if (first is { } chosen)
            Slide(chosen);
    }

    static Vector2 SlideDirection(Vector2 movement) => movement switch
    {
        { X: > Sideways } => Vector2.UnitX,
        { X: < -Sideways } => -Vector2.UnitX,
        { Y: < -Resting } => -Vector2.UnitY,
        _ => Vector2.UnitY,
    };

    static void Slide(Vector2 direction)
    {
        Post(new MovementSwipeEvent(direction));
        Post(new BlockMovementDuringSlideEvent());
    }
}
