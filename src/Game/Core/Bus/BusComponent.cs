namespace Zarvel.Game.Core;

/// <summary>A component whose handlers are on the bus from its creation to its destruction, also while it is hidden.</summary>
public abstract class BusComponent : Component
{
    protected override void OnCreated() => Register(this);

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);
}
