namespace Zarvel.Game.Input;

/// <summary>Keyboard and mouse through the key map; an action without a key is never taken.</summary>
public sealed class StandaloneDesktopInput(StandaloneDesktopInputMapSO map) : IPhysicalInput
{
    public bool GetButtonDown(string actionName) => map.TryGetKey(actionName) is { } key && Controls.Pressed(key);

    public bool GetButton(string actionName) => map.TryGetKey(actionName) is { } key && Controls.Held(key);

    public bool GetButtonUp(string actionName) => map.TryGetKey(actionName) is { } key && Controls.Released(key);

    public float GetAxis(string actionName) => map.TryGetAxis(actionName) is { } axis ? Controls.Axis(axis) : 0;

    public float GetPendingAxis(string actionName) => map.TryGetAxis(actionName) is { } axis ? Controls.PendingAxis(axis) : 0;
}
