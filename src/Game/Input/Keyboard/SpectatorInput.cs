namespace Zarvel.Game.Input;

/// <summary>Keys and mouse for a spectator: a drag looks around, and the keys that run fly him through the arena.</summary>
public sealed class SpectatorInput : SteeredComponent, IFrameStep
{
    [Inject] IPhysicalInput _input = null!;
    [Inject] ActivityManager _activityManager = null!;

    Vector2 _stick;

    /// <summary>Not for a fighter who waits for his respawn: his keys are often still held, and he must not scout.</summary>
    public bool Flies { get; init; }

    bool Listening => SteeredHere && !_activityManager.HasActivity();

    void IFrameStep.FrameStep()
    {
        if (Flies)
            Fly(Listening ? new(_input.GetAxis(ActionNames.Horizontal), _input.GetAxis(ActionNames.Vertical)) : Vector2.Zero);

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
