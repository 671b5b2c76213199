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
        OfPlayer<Inventory>().SlotManagers[ItemType.Armor].Slots.IndexWith(true, slot => slot.IsEquipped) >= 0;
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

/// <summary>A step that says of each item in the shop whether its buttons listen.</summary>
public abstract class ShopButtonsStep : SetterStep
{
    protected sealed override void Apply()
    {
        foreach (var item in InScene<UIShopManager>().SceneObject.GetAll<UIShopBasicItem>(In.Children, inactive: true))
            item.SceneObject.GetAll<Button>(In.Children, inactive: true).ForEach(button => button.Enabled = Listens(item));
    }

    protected abstract bool Listens(UIShopBasicItem item);
}

/// <summary>Leaves only some items to click on.</summary>
public sealed class TutorialShopBlockButtons : ShopButtonsStep
{
    public string[] unlockedItemIds = [];

    protected override bool Listens(UIShopBasicItem item) => unlockedItemIds.Contains(item.ItemId);
}

/// <summary>Lets all items be clicked again.</summary>
public sealed class TutorialShopUnlockButtons : ShopButtonsStep
{
    protected override bool Listens(UIShopBasicItem item) => true;
}

/// <summary>Says in which ways the shop's pages may be turned.</summary>
public sealed class ShopSwipesEnabledStateTutorialStep : SetterStep
{
    public bool _leftSwipe;
    public bool _rightSwipe;
    public bool _scrollRectSwipe;

    protected override void Apply()
    {
        var shop = Scenes.Find<UIShopManager>();
        shop?.SetSwipes(_leftSwipe, _rightSwipe);
        shop?.SetScrollRect(_scrollRectSwipe);
    }
}

/// <summary>Lets clicks pass the kit beside the shop by.</summary>
public sealed class InventoryPanelBlockTutorialStep : SetterStep
{
    protected override void Apply() => InScene<UIInventoryManager>().Get<Widget>()?.BlocksRays = false;
}

/// <summary>Lets the kit beside the shop be clicked again.</summary>
public sealed class InventoryPaneUnlockTutorialStep : SetterStep
{
    protected override void Apply() => InScene<UIInventoryManager>().Get<Widget>()?.BlocksRays = true;
}
