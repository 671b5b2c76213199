namespace Zarvel.Game.Combat;

/// <summary>A hook for telling others what the shooter sees. It finds him and tells nobody.</summary>
public sealed class VisibilityInformer : Component
{
    public PlayerShootingController? ShootingController { get; private set; }

    public bool GroupCamera { get; set; }

    protected override void OnCreated() => ShootingController = Scenes.Find<PlayerShootingController>();

    protected override void OnDisabled() => GroupCamera = false;
}
