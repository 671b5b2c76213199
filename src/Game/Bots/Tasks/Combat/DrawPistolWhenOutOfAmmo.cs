namespace Zarvel.Game.Bots;

/// <summary>Swaps a weapon without any rounds left for the pistol that every hero carries; fails while there are rounds.</summary>
public sealed class DrawPistolWhenOutOfAmmo : TreeAction
{
    BotPlayerWeaponController Weapons => field ??= SceneObject.Need<BotPlayerWeaponController>();

    protected override TreeStatus OnUpdate()
    {
        if (Weapons.CurrentWeapon is not { Bullets: 0, AvailableAmmo: 0, Reloading: false })
            return TreeStatus.Failure;

        Weapons.EquipWeapon(BotPlayerWeaponController.DefaultWeapon);
        return TreeStatus.Success;
    }
}
