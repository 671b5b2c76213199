namespace Zarvel.Game.Input;

/// <summary>One button of the inventory wheel.</summary>
public sealed class UIInventoryWheelItem : Component
{
    public required Picture _icon;
    public required Panel _background;
    public required Widget _availableContainer;
    public required Widget _unavailableContainer;
    public required Widget _hitTestObject;

    public string ItemId { get; private set; } = "";
    public ItemType ItemType { get; private set; }
    public Colour Color => _background.Colour;
    public Widget Widget => field ??= SceneObject.Need<Widget>();

    public bool Available
    {
        get => _availableContainer.Active;
        set => (_availableContainer.Active, _unavailableContainer.Active) = (value, !value);
    }

    public void Set(ItemType itemType, string itemId, Sprite? icon, Colour colour) =>
        (ItemType, ItemId, _icon.Sprite, _background.Colour, Available) = (itemType, itemId, icon, colour, true);

    public bool HitTest(Vector2 pixel) => Available && TouchUtilities.Raycast(pixel, _hitTestObject.SceneObject, GameLayers.UI);

    public bool Covers(Vector2 pixel) => Available && Widget.ScreenRect.Contains(pixel);
}
