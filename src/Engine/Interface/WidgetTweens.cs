namespace Zarvel.Engine;

/// <summary>Tweens of a widget's values. The widget is their target, so <c>Tween.Kill(widget)</c> ends them all.</summary>
public static class WidgetTweens
{
    /// <summary>Fades the widget with all below it.</summary>
    public static Tween FadeTo(this Widget widget, float alpha, float seconds) =>
        Tween.To(() => widget.Alpha, value => widget.Alpha = value, alpha, seconds, widget);

    public static Tween MoveTo(this Widget widget, Vector2 position, float seconds) =>
        Tween.To(() => widget.Position, value => widget.Position = value, position, seconds, widget);

    public static Tween MoveYTo(this Widget widget, float y, float seconds) =>
        Tween.To(() => widget.Position.Y, value => widget.Position = widget.Position with { Y = value }, y, seconds, widget);

    public static Tween ResizeTo(this Widget widget, Vector2 size, float seconds) =>
        Tween.To(() => widget.Size, value => widget.Size = value, size, seconds, widget);

    public static Tween ScaleTo(this Widget widget, Vector2 scale, float seconds) =>
        Tween.To(() => widget.Scale, value => widget.Scale = value, scale, seconds, widget);

    public static Tween ScaleTo(this Widget widget, float scale, float seconds) => widget.ScaleTo(new Vector2(scale), seconds);

    public static Tween ScaleXTo(this Widget widget, float x, float seconds) =>
        Tween.To(() => widget.Scale.X, value => widget.Scale = widget.Scale with { X = value }, x, seconds, widget);

    public static Tween RotateTo(this Widget widget, float degrees, float seconds) =>
        Tween.To(() => widget.Rotation, value => widget.Rotation = value, degrees, seconds, widget);

    public static Tween ColourTo(this Graphic graphic, Colour colour, float seconds) =>
        Tween.To(() => graphic.Colour, value => graphic.Colour = value, colour, seconds, graphic);

    public static Tween TintTo(this Graphic graphic, Colour tint, float seconds) =>
        Tween.To(() => graphic.Tint, value => graphic.Tint = value, tint, seconds, graphic);

    /// <summary>Fades only the graphic's own colour.</summary>
    public static Tween OpacityTo(this Graphic graphic, float opacity, float seconds) =>
        Tween.To(() => graphic.Opacity, value => graphic.Opacity = value, opacity, seconds, graphic);

    public static Tween FillTo(this Panel panel, float fill, float seconds) =>
        Tween.To(() => panel.Fill, value => panel.Fill = value, fill, seconds, panel);

    public static Tween ScrollTo(this Scroll scroll, Vector2 end, float seconds) =>
        Tween.To(() => scroll.Value, value => scroll.Value = value, end, seconds, scroll);

    /// <summary>Turns edge-on about its level axis, where it may change unseen, and comes back.</summary>
    public static Tween Flip(this Widget widget, float seconds, Action edgeOn)
    {
        return Tween.Sequence(widget).Append(Turn(0, 90)).Call(edgeOn).Append(Turn(90, 0));

        Tween Turn(float from, float to) =>
            Tween.To(() => from, degrees => widget.Scale = new(1, float.CosPi(degrees / 180)), to, seconds / 2).With(Ease.OutSine);
    }

    /// <summary>Swells by <paramref name="amount"/> and swings back to the scale it has now.</summary>
    public static Tween Punch(this Widget widget, float amount, float seconds, int swings = 1)
    {
        var rest = widget.Scale;
        void Swing(float t) => widget.Scale = rest + new Vector2(amount * MathF.Sin(t * swings * MathF.PI) * (1 - t * t));
        return Tween.Progress(Swing, seconds, widget).With(Ease.Linear);
    }
}
