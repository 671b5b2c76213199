namespace Zarvel.Game.Hud;

/// <summary>The bars with which the replay and the round's summary show how much of the line a side holds.</summary>
static class ZoneBars
{
    const float Seconds = 1;

    public static void SetHorizontalSizePercentage(Widget rectTransform, Widget parent, float percentage, bool animate)
    {
        Tween.Kill(rectTransform);
        var size = rectTransform.Size with { X = parent.Extent.X * Maths.Clamp01(percentage) };
        if (animate)
            rectTransform.ResizeTo(size, Seconds).With(Ease.InOutQuad).InRealTime();
        else
            rectTransform.Size = size;
    }
}
