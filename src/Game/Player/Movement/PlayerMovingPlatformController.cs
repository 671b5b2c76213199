namespace Zarvel.Game.Player;

/// <summary>Knows the moving platform that the local fighter stands on.</summary>
public sealed class PlayerMovingPlatformController : NetworkAuthorityComponent, ITriggerEnter, ITriggerExit
{
    public MovingPlatform? CurrentPlatform { get; private set; }

    void ITriggerEnter.TriggerEnter(Collider other)
    {
        if (HasAuthority && other.SceneObject.Layer == GameLayers.MovingPlatform && other.Get<MovingPlatform>() is { } platform)
            CurrentPlatform = platform;
    }

    void ITriggerExit.TriggerExit(Collider other)
    {
        if (other.SceneObject == CurrentPlatform?.SceneObject)
            CurrentPlatform = null;
    }
}
