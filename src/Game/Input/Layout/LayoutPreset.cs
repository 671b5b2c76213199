namespace Zarvel.Game.Input;

/// <summary>Where the on-screen controls stand, and how large and how strong they are drawn.</summary>
public sealed record LayoutPreset
{
    public IReadOnlyList<LayoutItem> Items { get; init; } = [];

    public bool Get(string id, out LayoutItemProperties properties)
    {
        var item = Items.FirstOrDefault(item => item.Id == id);
        properties = item.Properties;
        if (item.Id is null)
            Log.Error("Identifier " + id + " not found!");
        return item.Id is not null;
    }
}

/// <summary>One control of a layout.</summary>
public readonly record struct LayoutItem(string Id, LayoutItemProperties Properties);

/// <summary>A control's anchor in its parent from 0 to 1, its canvas units from there, its scale and its opacity.</summary>
public readonly record struct LayoutItemProperties(
    LayoutItemProperties.Point Anchor, LayoutItemProperties.Offset AnchoredPosition, float Scale, float Opacity)
{
    // The stored text spells the axes in small letters.
    public readonly record struct Point(float x, float y);

    public readonly record struct Offset(float x, float y, float z);

    /// <summary>Whether a control that takes these can still be placed and seen.</summary>
    public bool IsSound() =>
        Scale > 0 && float.IsFinite(Anchor.x + Anchor.y + AnchoredPosition.x + AnchoredPosition.y + Scale + Opacity);
}
