namespace Zarvel.Game.Menus;

/// <summary>Opens the shop.</summary>
public sealed class TutorialOpenShopStep : SetterStep
{
    protected override void Apply() => Post(new LocalOpenShopEvent { ShopOwner = ShopOwner.Respawn });
}

/// <summary>Waits until the player turns the shop's page to one side.</summary>
public sealed class TutorialShopSwipe : EventStep<ShopSwipeEvent>
{
    public required SwipeDir _direction;

    public enum SwipeDir { Left, Right }

    protected override bool Fits(ShopSwipeEvent e) => e.HorizontalDirection == (_direction == SwipeDir.Left ? -1 : 1);
}

/// <summary>Waits until the fighter wears armour.</summary>
public sealed class TutorialShopWaitForArmorToBuyStep : PollStep
{
    protected override bool IsMet() =>
        OfPlayer<Inventory>().OwnedItems.IndexWith(true, item => item is ArmorItem { ItemState: ItemState.Equipped }) >= 0;
}

/// <summary>Waits until the fighter owns a weapon.</summary>
public sealed class TutorialShopWaitForWeaponToBuyStep : PollStep
{
    public required WeaponSettingsSO.WeaponType _weapon;

    protected override bool IsMet() => OfPlayer<Inventory>().OwnedItems.IndexWith(Enum.GetName(_weapon), item => item.ItemID) >= 0;
}

/// <summary>A step that changes what the shop may sell.</summary>
public abstract class ShopStockStep : SetterStep
{
    [Inject] protected GamePlayItemStateController _gamePlayItemStateController = null!;

    protected void Unlock(Enum item) => _gamePlayItemStateController.SetUnlockStatus(item.ToString(), true);
}

/// <summary>Takes everything off sale.</summary>
public sealed class TutorialShopLockAllItems : ShopStockStep
{
    protected override void Apply() => _gamePlayItemStateController.BlockAll();
}

/// <summary>Puts everything on sale.</summary>
public sealed class TutorialShopUnlockAllItemsStep : ShopStockStep
{
    protected override void Apply() => _gamePlayItemStateController.UnlockAll();
}

/// <summary>Puts one armour on sale.</summary>
public sealed class TutorialShopUnlockArmorItemStep : ShopStockStep
{
    public required ArmorType _armorType;

    protected override void Apply() => Unlock(_armorType);
}

/// <summary>Puts one grenade on sale.</summary>
public sealed class TutorialShopUnlockGrenadeItemStep : ShopStockStep
{
    public required GrenadeType _grenadeType;

    protected override void Apply() => Unlock(_grenadeType);
}

/// <summary>Puts one perk on sale.</summary>
public sealed class TutorialShopUnlockPerkItemStep : ShopStockStep
{
    public required Perk _perk;

    protected override void Apply() => Unlock(_perk);
}

/// <summary>Puts one weapon on sale.</summary>
public sealed class TutorialShopUnlockWeaponItemStep : ShopStockStep
{
    public required WeaponSettingsSO.WeaponType _weaponType;

    protected override void Apply() => Unlock(_weaponType);
}
