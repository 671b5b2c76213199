namespace Zarvel.Game.Input;

/// <summary>Reads and sets the layout of all controls below it, hidden ones included.</summary>
public sealed class UILayoutRoot : Component
{
    public static readonly Vector2 CenterAnchor = new(0.5f);
    public static readonly Vector2 BottomRightAnchor = Vector2.UnitX;
    public static readonly Vector2 BottomLeftAnchor = Vector2.Zero;

    List<UILayoutItem> Items => SceneObject.GetAll<UILayoutItem>(In.Children, inactive: true);

    public void ApplyLayout(LayoutPreset preset)
    {
        foreach (var item in Items)
        {
            if (preset.Get(item.ElementId, out var properties))
                item.Properties = properties;
        }
    }

    public void FilterElements(ILayoutElementFilter filter) => Items.ForEach(item => item.SceneObject.Active = filter.ShouldShow(item));

    public LayoutPreset ReadLayoutPreset() => new() { Items = [.. Items.Select(item => new LayoutItem(item.ElementId, item.Properties))] };

    /// <summary>Ties each control to the lower corner of its half, where its thumb is on a screen of any width.</summary>
    public void RecalculateAnchors()
    {
        foreach (var item in Items)
        {
            item.Widget.Reanchor(CenterAnchor);
            item.Widget.Reanchor(item.AnchoredPosition.X > 0 ? BottomRightAnchor : BottomLeftAnchor);
        }
    }
}
