namespace Zarvel.Game.Core;

/// <summary>A service whose handlers are on the bus while its context lives. Bind it with its interfaces.</summary>
public abstract class BusService : IInitialize, IDisposable
{
    public virtual void Initialize() => Register(this);

    public virtual void Dispose() => UnRegisterIfRegistered(this);
}
