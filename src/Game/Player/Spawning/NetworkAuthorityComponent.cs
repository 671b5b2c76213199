namespace Zarvel.Game.Player;

/// <summary>A plain component of a fighter that is told when this peer comes to own the fighter, and when that ends.</summary>
public abstract class NetworkAuthorityComponent : Component
{
    public bool HasAuthority { get; private set; }

    public void StartAuthority()
    {
        HasAuthority = true;
        OnStartAuthority();
    }

    public void StopAuthority()
    {
        HasAuthority = false;
        OnStopAuthority();
    }

    protected virtual void OnStartAuthority() { }

    protected virtual void OnStopAuthority() { }
}
