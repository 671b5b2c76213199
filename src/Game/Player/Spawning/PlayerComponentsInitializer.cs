namespace Zarvel.Game.Player;

/// <summary>
/// The fighter's last component: once all others have started for their owner, it releases the events that waited for them.
/// </summary>
public sealed class PlayerComponentsInitializer : NetworkComponent
{
    protected override void OnStartAuthority()
    {
        foreach (var component in SceneObject.GetAll<NetworkAuthorityComponent>(In.Children))
            component.StartAuthority();
        SetPlayerReady(true);
    }

    protected override void OnStopAuthority()
    {
        foreach (var component in SceneObject.GetAll<NetworkAuthorityComponent>(In.Children))
            component.StopAuthority();
        SetPlayerReady(false);
    }
}
