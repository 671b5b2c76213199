namespace Zarvel.Game.Input;

/// <summary>Keys and mouse for a spectator: a drag looks around, and the keys that run fly him through the arena.</summary>
public sealed class SpectatorInput : SteeredComponent, IFrameStep
{
    [Inject(ForOwner = true)] IPhysicalInput _input = null!;
    [Inject(ForOwner = true)] ActivityManager _activityManager = null!;

    Vector2 _stick;

    // A fighter who has just died often still holds his keys, which must not fly him away from whom he follows.
    bool _keysLetGo;

    bool Listening => NavigationManager.IsPhysical && !_activityManager.HasActivity();

    protected override void OnDisabled()
    {
        _keysLetGo = false;
        Fly(Vector2.Zero);
    }

    void IFrameStep.FrameStep()
    {
        if (!SteeredHere)
            return;

        var keys = new Vector2(_input.GetAxis(ActionNames.Horizontal), _input.GetAxis(ActionNames.Vertical));
        _keysLetGo |= keys == Vector2.Zero;
        Fly(Listening && _keysLetGo ? keys : Vector2.Zero);

        // Dragging down lowers the gaze, which lifts the camera.
        if (Listening && Controls.Fingers is [{ IsDown: true } finger, ..] && finger.Delta != Vector2.Zero)
            Post(new LookEvent(finger.Delta * new Vector2(1, -1), Time.Delta));
    }

    void Fly(Vector2 stick)
    {
        if (stick == _stick)
            return;

        _stick = stick;
        Post(new MoveJoystick(nameof(SpectatorInput), stick.Normalized, IsPointerDown: stick != Vector2.Zero));
    }
}
