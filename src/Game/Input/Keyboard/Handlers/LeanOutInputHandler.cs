namespace Zarvel.Game.Input;

/// <summary>The keys that lean: a side key picks the shoulder at once, and leans out when it is held.</summary>
public sealed class LeanOutInputHandler(IPhysicalInput input, UIShootingInputPanel shootingPanel) : IPhysicalInputHandler
{
    public const float LeanOutDelay = 0.2f;

    float _heldTime;
    bool _keyHeld;

    public void Update(bool enabled)
    {
        if (enabled && input.GetButtonDown(ActionNames.LeanOutLeft))
            Post(new ChangeShoulderRequestEvent(-1));
        else if (enabled && input.GetButtonDown(ActionNames.LeanOutRight))
            Post(new ChangeShoulderRequestEvent(1));

        var side = enabled && (input.GetButton(ActionNames.LeanOutLeft) || input.GetButton(ActionNames.LeanOutRight));
        var lean = enabled && input.GetButton(ActionNames.LeanOut);
        _heldTime = side ? _heldTime + Time.Delta : 0;
        if (lean || _heldTime > LeanOutDelay)
            Post(new SetDragLeanOutEvent(1));
        else if (_keyHeld && !side && !shootingPanel.TriggerHeld)
            Post(new SetDragLeanOutEvent(0)); // The trigger leans out too, and ends that itself.
        _keyHeld = side || lean;
    }
}
