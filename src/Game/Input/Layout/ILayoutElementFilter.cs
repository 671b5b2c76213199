namespace Zarvel.Game.Input;

/// <summary>Chooses the controls that the layout editor offers.</summary>
public interface ILayoutElementFilter
{
    bool ShouldShow(UILayoutItem item);
}

/// <summary>Offers exactly the controls with these ids.</summary>
public sealed class ListedOnlyLayoutElementFilter(IReadOnlyList<string> allowedElementIds) : ILayoutElementFilter
{
    public bool ShouldShow(UILayoutItem item) => allowedElementIds.Contains(item.ElementId);
}
