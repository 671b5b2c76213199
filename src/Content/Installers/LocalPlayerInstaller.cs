namespace Zarvel.Content;

/// <summary>What the components of a person's fighter may ask of each other.</summary>
public sealed class LocalPlayerInstaller : Installer
{
    public override void InstallBindings()
    {
        Context.Bind<LocalPlayerShootingController>().ToChildren();
        Context.Bind<LocalPlayerWeaponController>().ToChildren();
        Context.Bind<LocalPlayerThrower>().ToChildren();
        Context.Bind<LocalPlayerMovementController>().ToChildren();
        Context.Bind<LocalPlayerAnimationController>().ToChildren();
        Context.Bind<LocalPlayerCoverCornerSnapping>().ToChildren();
        Context.Bind<LocalPlayerCameraController>().ToChildren();
        Context.Bind<LocalPlayerLeanOutController>().ToChildren();
        Context.Bind<LocalPlayerSight>().ToChildren();
        Context.Bind<PlayerActiveArmorPerkController>().ToChildren();
        Context.Bind<PlayerSprintPerkController>().ToChildren();
        Context.Bind<Inventory>().ToRoot();
        if (Device.IsDedicatedServer)
            return;

        Context.Bind<FakeGameInventorySetup>().WithInterfaces().AtStart();
        Context.Bind<MovementSensitivitySetup>().WithInterfaces().AtStart();
    }
}
