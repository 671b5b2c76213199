namespace Zarvel.Game.Menus;

/// <summary>A step that hangs a pointer on an item of the shop, so that it scrolls with it.</summary>
public abstract class ShopPointerStep : SetterStep
{
    public required Reference<Widget> _pointer;

    public static void Hang(Widget pointer, Component item)
    {
        pointer.SceneObject.Parent = item.SceneObject;
        (pointer.Active, pointer.IgnoresLayout, pointer.Position, pointer.Scale) = (true, true, Vector2.Zero, Vector2.One);
    }

    protected sealed override void Apply()
    {
        if (FindItem() is { } item)
            Hang(_pointer.From(this), item);
    }

    protected abstract Component? FindItem();
}

/// <summary>Points at a perk.</summary>
public sealed class TutorialShopPointToSkill : ShopPointerStep
{
    public required Perk _perk;

    protected override Component? FindItem() => Scenes.FindAll<UIPerkItem>().Find(item => item.Settings.PerkType.HasFlag(_perk));
}

/// <summary>Points at a weapon.</summary>
public sealed class TutorialStepPointToItemInShop : ShopPointerStep
{
    public required WeaponSettingsSO.WeaponType _weapon;

    protected override Component? FindItem() => Scenes.FindAll<UIWeaponShopItem>().Find(item => item.Weapon == _weapon)
        ?? (Component?)Scenes.FindAll<UIShopWeaponItem>().Find(tile => tile._weapon == _weapon);
}

/// <summary>Points at the first armour.</summary>
public sealed class TutorialStepPointToArmorItemInShop : ShopPointerStep
{
    protected override Component? FindItem() => Scenes.Find<UIArmorShopItem>() ?? (Component?)Scenes.Find<UIShopArmorItem>();
}

/// <summary>Holds a tutorial's place for a pointer at a grenade, and points at nothing.</summary>
public sealed class TutorialShopStepPointToGranadeStep : ShopPointerStep
{
    public GrenadeType _granadeType;

    protected override Component? FindItem() => null;
}

/// <summary>Takes the pointer off its item.</summary>
public sealed class TutorialStepRemovePointerFromShop : SetterStep
{
    public required Reference<Widget> _pointer;

    protected override void Apply()
    {
        var pointer = _pointer.From(this).SceneObject;
        (pointer.Active, pointer.Parent) = (false, null);
    }
}

/// <summary>A step that waits until a page of the shop has its items, and hangs a pointer on one of them.</summary>
public abstract class ShopSelectStep<TPage> : PollStep where TPage : UIShopItemBaseController
{
    public required Reference<Widget> _pointer;

    TPage Page => field ??= InScene<TPage>();

    protected abstract string ItemId { get; }

    protected sealed override bool IsMet()
    {
        if (Page.UIItems.FirstWith(ItemId, item => item.ItemId) is not { } wanted)
            return false;

        ShopPointerStep.Hang(_pointer.From(this), wanted);
        return true;
    }
}

/// <summary>Points at the light armour as soon as the shop has it.</summary>
public sealed class TutorialShopSelectArmorToBuyStep : ShopSelectStep<UIShopArmorController>
{
    protected override string ItemId => nameof(ArmorType.armor1);
}

/// <summary>Points at a weapon as soon as the shop has it.</summary>
public sealed class TutorialShopSelectWeaponToBuyStep : ShopSelectStep<UIShopWeaponController>
{
    public required WeaponSettingsSO.WeaponType _weaponAvailableToBuy;

    protected override string ItemId => _weaponAvailableToBuy.ToString();
}
