namespace Zarvel.Testing;

/// <summary>
/// Looks over the shown interface as a proof-reader would: for text that is cut, off its plate or the screen, or on other text.
/// </summary>
public static class LayoutFaults
{
    public static readonly Vector2[] Sizes = [new(1920, 1080), new(1280, 720), new(1024, 768), new(2560, 1080)];

    /// <summary>At each of the usual screen sizes.</summary>
    public static List<string> Find()
    {
        var before = Screen.Size;
        List<string> faults = [];
        foreach (var size in Sizes)
        {
            Screen.Size = size;
            faults.AddRange(Canvases.BackToFront().ToList().SelectMany(FaultsOf).Select(fault => $"{size.X}x{size.Y} {fault}"));
        }

        Screen.Size = before;
        return faults;
    }

    static IEnumerable<string> FaultsOf(Canvas canvas)
    {
        List<Label> labels = [.. canvas.BackToFront.OfType<Label>().Where(IsFixedAndVisible)];
        foreach (var (index, label) in labels.Index())
        {
            var name = $"{canvas.SceneObject.Name}: \"{label.Text}\"";
            var text = Covered(label);
            if (label.Overflows)
                yield return $"{name} is cut";

            // What lies in a scrolled list is out of sight by design.
            if (Above(label).Any(widget => widget is Scroll))
                continue;

            if (!Holds(canvas.ScreenRect, text))
                yield return $"{name} is off the screen";
            if (Above(label).OfType<Panel>().FirstOrDefault(panel => panel.Look.A.A > 0) is { } plate && !Holds(plate.ScreenRect, text))
                yield return $"{name} is off its plate";
            foreach (var other in labels[..index].Where(other => !Above(other).Any(widget => widget is Scroll) && Collide(label, other)))
                yield return $"{name} lies on \"{other.Text}\"";
        }
    }

    /// <summary>The same text in the same place, as on plates that lie over each other, reads as one.</summary>
    static bool Collide(Label a, Label b) => Covered(a).Overlaps(Covered(b)) && (a.Text, a.ScreenRect) != (b.Text, b.ScreenRect);

    static bool IsFixedAndVisible(Label label) =>
        label is { Text.Length: > 0, Opacity: > 0, Alpha: > 0, Marks: null }
        && Above(label).All(widget => widget is { Alpha: > 0, Marks: null });

    /// <summary>Without the air above and below the capitals.</summary>
    static Area Covered(Label label)
    {
        var air = new Vector2(1, label.Style.Size * 0.15f * label.ScaleFactor);
        return new Area(label.ScreenRect.Min + air, label.ScreenRect.Max - air);
    }

    static bool Holds(Area outer, Area inner) => outer.Contains(inner.Min) && outer.Contains(inner.Max);

    static IEnumerable<Widget> Above(Widget widget) => widget.Parent is { } parent ? Above(parent).Prepend(parent) : [];
}
