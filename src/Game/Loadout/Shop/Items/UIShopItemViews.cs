namespace Zarvel.Game.Loadout;

/// <summary>One look of an item: a picture and up to two texts.</summary>
public class UIShopItemView : Component
{
    public required Picture _image;
    public Label? _text1, _text2;

    public void SetData(string text1, string text2)
    {
        _text1?.Text = text1;
        _text2?.Text = text2;
    }

    public void SetSprite(Sprite sprite) => _image.Sprite = sprite;
}

/// <summary>One look of a grenade, perhaps with a sign for one and for two of it.</summary>
public sealed class UIShopGrenadeView : UIShopItemView
{
    public Widget? _grenade1, _grenade2;

    public void SetGrenadeState(int count)
    {
        _grenade1?.Active = count == 1;
        _grenade2?.Active = count == 2;
    }

    public void SetMainImageColor(Colour colour) => _image.Colour = colour;
}

/// <summary>One look of a weapon: its picture and name.</summary>
public abstract class UIShopWeaponBasicView : Component
{
    public required Picture _weaponImage;
    public required Label _nameText;

    public void SetData(string name) => _nameText.Text = name;

    public void SetWeaponSprite(Sprite sprite) => _weaponImage.Sprite = sprite;
}

/// <summary>A weapon with its price.</summary>
public class UIWeaponUnlockedView : UIShopWeaponBasicView
{
    public required Label _priceText;

    public void SetData(string name, string price) => (_nameText.Text, _priceText.Text) = (name, price);
}

/// <summary>A weapon with its price and a lock.</summary>
public sealed class UIWeaponLockedView : UIWeaponUnlockedView
{
    public required Picture _lockImage;
}

/// <summary>A weapon that is marked to be replaced.</summary>
public sealed class UIWeaponSelectedView : UIShopWeaponBasicView;

/// <summary>A weapon that the player owns and does not carry.</summary>
public sealed class UIWeaponBoughtView : UIShopWeaponBasicView;

/// <summary>A weapon that the player carries.</summary>
public sealed class UIWeaponEquippedView : UIShopWeaponBasicView;

/// <summary>Says which state of an item its object stands for.</summary>
public sealed class UIItemShopState(ItemState state) : Component
{
    public ItemState State => state;
}

/// <summary>One marker of an item's amount.</summary>
public sealed class UIShopItemAmount : Component
{
    public required Panel _backGroundImage;
}

/// <summary>The amount of an item, and the place for its markers.</summary>
public sealed class UIShopItemAmountController : Component
{
    public required Widget _parent;

    public int Amount { get; private set; }

    public void Init(int amount) => Amount = amount;
}
