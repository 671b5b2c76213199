namespace Zarvel.Game.Menus;

/// <summary>Waits until the player can reach the widget with an identifier and it has come to rest, or until he cannot.</summary>
public sealed class WaitForWidgetInViewStep : PollStep
{
    /// <summary>Longer than the gap between two dialogues, and than a camera takes to get going.</summary>
    const float SecondsAtRest = 0.35f;

    public required string _targetIdentifier;
    public bool _invert;

    readonly List<Widget> _hits = [];
    Vector2? _lastPlace;
    float _rested;

    protected override bool IsMet()
    {
        var place = PlaceInView();
        if (_invert)
            return place is null;

        _rested = place - _lastPlace is { } move && move.LengthSquared() < 1 ? _rested + Time.RealDelta : 0;
        _lastPlace = place;
        return _rested >= SecondsAtRest;
    }

    Vector2? PlaceInView()
    {
        foreach (var tag in Scenes.Live<TutorialObjectIdentifier>())
        {
            if (tag.Identifier == _targetIdentifier && IsInView(tag.RectTransform))
                return tag.RectTransform.ScreenRect.Centre;
        }
        return null;
    }

    bool IsInView(Widget widget)
    {
        var middle = widget.ScreenRect.Centre;
        if (!widget.Enabled || !widget.CanBePressed || widget.IsCutOffAt(middle) || !new Area(Vector2.Zero, Screen.Size).Contains(middle))
            return false;

        Canvases.Raycast(middle, _hits);
        return _hits is not [var front, ..] || OrderOf(front) <= OrderOf(widget);
    }

    static int OrderOf(Widget widget) => widget.Parent is { } parent ? OrderOf(parent) : widget.Order ?? 0;
}
