/*
 * Answers two bus events: the start of a round finishes the activity, and a scroll request moves
 * the content until the wanted section's top is in view. One flag lets a single scroll run at a
 * time.
 */
namespace Zarvel.Game.Menus;

/// <summary>The settings screen: scrolls to its sections, and gets out of the way when a round starts.</summary>
public sealed class InputSettingsActivity : BusComponent
{
    const float ScrollSeconds = 1;

    public required Scroll _rectcontent;
    public required IReadOnlyDictionary<SettingsSegment, UISettingsSegment> _segments;

    [Inject] Activity _activity = null!;

    bool _snapScrolling;

    [Subscribe]
    public void OnUISettingsToggleStatus(RoundStartedEvent e) => _activity.Finish();

    [Subscribe]
    public void OnScrollTo(UISettingsScrollToEvent e)
    {
        // Requests that arrive during a scroll are dropped, not queued; a segment without an entry
        // is ignored.
        if (_snapScrolling || !_segments.TryGetValue(e.Segment, out var segment))
            return;

        Tween.Kill(_rectcontent);
        _rectcontent.Velocity = Vector2.Zero;
        _snapScrolling = true;
        _rectcontent.ScrollTo(ValueShowingTopOf(segment.RectTransform), ScrollSeconds).InRealTime().OnDone(() => _snapScrolling = false);
    }

    Vector2 ValueShowingTopOf(Widget segment)
    {
        var content = _rectcontent.Content.ScreenRect;
        var room = content.Size.Y - _rectcontent.ScreenRect.Size.Y;
        // 1 is the top and 0 the bottom. With content 1000 high in a view of 400, room is 600, and
        // a section 300 below the top gives 1 - 0.5 = 0.5.
        return new Vector2(0, 1 - Maths.InverseLerp(0, Math.Max(room, 0), content.Max.Y - segment.ScreenRect.Max.Y));
    }
}
