namespace Zarvel.Content;

/// <summary>What the components of a bot may ask of each other.</summary>
public sealed class BotPlayerInstaller : Installer
{
    public override void InstallBindings()
    {
        Context.Bind<BotParameters>().ToNewOnRoot();
        Context.Bind<BotController>().ToChildren();
        Context.Bind<BotPlayerShootingController>().ToChildren();
        Context.Bind<BotPlayerWeaponController>().ToChildren();
        Context.Bind<BotPlayerPathFollower>().ToChildren();
        Context.Bind<BotInventory>().ToChildren();
    }
}
