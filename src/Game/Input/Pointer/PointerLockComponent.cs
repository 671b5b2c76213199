namespace Zarvel.Game.Input;

/// <summary>Asks for a locked or a free mouse pointer while its object is shown.</summary>
public sealed class PointerLockComponent(PointerLockComponent.Mode mode) : Component
{
    public enum Mode
    {
        Lock,
        Unlock,
    }

    public bool ClearOnDisable { get; init; } = true;

    // With the object's id, since two open copies of one screen have the same name.
    string RequestId => field ??= $"{SceneObject.Name}#{SceneObject.Id}/PointerLockComponent";

    protected override void OnEnabled()
    {
        if (mode == Mode.Lock)
            PointerManager.Lock(RequestId);
        else
            PointerManager.Unlock(RequestId);
    }

    protected override void OnDisabled()
    {
        if (ClearOnDisable)
            PointerManager.Clear(RequestId);
    }
}
