namespace Zarvel.Game.Input;

/// <summary>A control in the layout editor, which a press selects.</summary>
public sealed class UILayoutSelectableItem : Component, IPointerDown
{
    public required UILayoutItem _layoutItem;
    public required Widget _selectionHighlight;

    public event Action<UILayoutSelectableItem>? OnSelected;

    public bool IsSelected => _selectionHighlight.Active;

    protected override void OnCreated() => Deselect();

    public void OnPointerDown(PointerEvent pointer) => Select();

    public void Select()
    {
        if (IsSelected)
            return;

        _selectionHighlight.Active = true;
        OnSelected?.Invoke(this);
    }

    public void Deselect() => _selectionHighlight.Active = false;
}
