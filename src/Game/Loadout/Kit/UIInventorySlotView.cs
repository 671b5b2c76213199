namespace Zarvel.Game.Loadout;

/// <summary>A slot beside the shop: empty (which the look Locked stands for), equipped, or selected to be replaced.</summary>
public abstract class UIInventorySlotView : Component
{
    public required Button _button;

    Action<UIInventorySlotView>? _callback;

    protected abstract (Component Empty, Component Equipped, Component Selected) Views { get; }

    public void AddListener(Action<UIInventorySlotView> callback) => _callback = callback;

    public void RemoveListener() => _callback = null;

    public void SetView(ShopViewState look)
    {
        Views.Empty.SceneObject.Active = look == ShopViewState.Locked;
        Views.Equipped.SceneObject.Active = look == ShopViewState.Equipped;
        Views.Selected.SceneObject.Active = look == ShopViewState.Selected;
    }

    protected override void OnCreated() => _button.Clicked += () => _callback?.Invoke(this);

    protected override void OnDestroyed() => _button.RemoveAllListeners();
}

/// <summary>A slot for a weapon.</summary>
public sealed class UIInventoryWeaponSlot : UIInventorySlotView
{
    public required Widget _noWeapon;
    public required UIWeaponSloview _equipped, _selectedToSwitch;

    protected override (Component, Component, Component) Views => (_noWeapon, _equipped, _selectedToSwitch);

    public void SetName(string name) => Array.ForEach([_equipped, _selectedToSwitch], view => view.SetName(name));

    public void SetSprite(Sprite? sprite) => Array.ForEach([_equipped, _selectedToSwitch], view => view.SetSprite(sprite));
}

/// <summary>The picture and name of the weapon in a slot.</summary>
public sealed class UIWeaponSloview : Component
{
    public required Picture _weaponSprite;
    public required Label _weaponName;

    public void SetName(string name) => _weaponName.Text = name;

    public void SetSprite(Sprite? sprite) => _weaponSprite.Sprite = sprite;
}

/// <summary>A slot for a kind of grenade, in that kind's colour.</summary>
public sealed class UIInventoryGrenadeSlots : UIInventorySlotView
{
    public required UISlotView _notEquipped, _equipped, _setToSwitch;
    public required Colour DefaultColor, FragColor, SmokeColor, FlashColor, VisionColor;

    protected override (Component, Component, Component) Views => (_notEquipped, _equipped, _setToSwitch);

    public void SetGrenade(GrenadeType kind, Sprite? icon)
    {
        var colour = kind switch
        {
            GrenadeType.Explosion => FragColor,
            GrenadeType.Flash => FlashColor,
            GrenadeType.Scan => VisionColor,
            GrenadeType.Smoke => SmokeColor,
            _ => DefaultColor,
        };
        _equipped.SetColor(colour);
        _setToSwitch.SetColor(colour);
        _equipped._image.Sprite = _setToSwitch._image.Sprite = icon;
    }
}

/// <summary>The picture in a slot.</summary>
public sealed class UISlotView : Component
{
    public required Picture _image;

    public void SetColor(Colour colour) => _image.Colour = colour;
}

/// <summary>A slot for armour.</summary>
public sealed class UIInventoryArmorSlotView : UIInventorySlotView
{
    public required Widget _notEquipped, _equipped, _selected;

    protected override (Component, Component, Component) Views => (_notEquipped, _equipped, _selected);
}
