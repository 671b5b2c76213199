namespace Zarvel.Game.Input;

/// <summary>Names the item of the wheel that the finger is on.</summary>
public sealed class UIInventoryItemDisplay : BusComponent
{
    public required Widget _content;
    public required Label _itemName;

    /// <summary>What players call the items, by their ids.</summary>
    public required IReadOnlyDictionary<string, string> _names;

    [Subscribe]
    public void OnItemSelected(InventoryWheelItemSelectedEvent e)
    {
        _content.Active = true;
        _itemName.Text = _names.GetValueOrDefault(e.Name, e.Name).ToUpperInvariant();
        _itemName.Colour = e.Color;
    }

    [Subscribe]
    public void OnItemDeselected(InventoryWheelItemDeselectedEvent e) => _content.Active = false;

    [Subscribe]
    public void OnWheelHidden(InventoryWheelHiddenEvent e) => _content.Active = false;
}
