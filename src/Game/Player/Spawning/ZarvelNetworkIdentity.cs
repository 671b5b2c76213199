namespace Zarvel.Game.Player;

/// <summary>A component that wants to hear when this peer comes to own its object, whatever its base class.</summary>
public interface IZarvelNetworkIdentity
{
    void OnStartAuthority();

    void OnStopAuthority();
}

/// <summary>Passes the start and the end of ownership on to the components beside it that ask for them.</summary>
public sealed class ZarvelNetworkIdentity : NetworkComponent
{
    List<IZarvelNetworkIdentity> _networkIdentities = [];

    protected override void OnStartAuthority()
    {
        _networkIdentities = SceneObject.GetAll<IZarvelNetworkIdentity>();
        _networkIdentities.ForEach(identity => identity.OnStartAuthority());
    }

    protected override void OnStopAuthority() => _networkIdentities.ForEach(identity => identity.OnStopAuthority());
}
