namespace Zarvel.Game.Input;

/// <summary>Lets only one of the controls below it be selected at a time.</summary>
public sealed class UILayoutSelectableGroup : Component
{
    List<UILayoutSelectableItem> _items = [];
    UILayoutSelectableItem? _selectedItem;

    public event Action<UILayoutSelectableItem>? OnSelectionChanged;

    protected override void OnCreated()
    {
        _items = SceneObject.GetAll<UILayoutSelectableItem>(In.Children);
        _items.ForEach(item => item.OnSelected += OnSelected);
    }

    protected override void OnDestroyed() => _items.ForEach(item => item.OnSelected -= OnSelected);

    void OnSelected(UILayoutSelectableItem item)
    {
        _selectedItem?.Deselect();
        _selectedItem = item;
        OnSelectionChanged?.Invoke(item);
    }
}
