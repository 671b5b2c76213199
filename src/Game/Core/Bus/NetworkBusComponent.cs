namespace Zarvel.Game.Core;

/// <summary>A networked <see cref="BusComponent"/>: on every peer its handlers are on the bus from creation to destruction.</summary>
public abstract class NetworkBusComponent : NetworkComponent
{
    protected override void OnCreated() => Register(this);

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);
}
