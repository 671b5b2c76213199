/*
 * Shows a count by swapping sprites on a row of pictures, and can hide the unlit ones.
 */
namespace Zarvel.Game.Core;

/// <summary>A row of pips, the first of which are lit.</summary>
public sealed class UIImageListProgress : Component
{
    public required IReadOnlyList<Picture> _progressItems;
    public required Sprite _inactiveItem;
    public required Sprite _activeItem;
    public bool _disableInactiveItems;
    bool _initialized;

    /// <summary>
    /// A count of 3 lights indices 0 to 2; negative counts light none, and too large ones light the
    /// whole row.
    /// </summary>
    public void SetProgress(int itemProgressCount)
    {
        _initialized = true;
        for (var i = 0; i < _progressItems.Count; i++)
        {
            var lit = i < itemProgressCount;
            _progressItems[i].Sprite = lit ? _activeItem : _inactiveItem;
            _progressItems[i].Active = lit || !_disableInactiveItems;
        }
    }

    public void SetColor(Colour color)
    {
        foreach (var image in SceneObject.GetAll<Panel>(In.Children, inactive: true))
            image.Colour = color;
    }

    protected override void OnCreated()
    {
        // Progress set before creation must not be reset to zero.
        if (!_initialized)
            SetProgress(0);
    }
}
