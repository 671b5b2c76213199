using System.Collections;

namespace Zarvel.Engine;

/// <summary>A rectangle of the interface on a scene object of its own; braces after it add its children and behaviours.</summary>
public partial class Widget : Component, IHierarchyAware, IEnumerable
{
    public Widget(At? at = null, Flow flow = Flow.None, float gap = 0, Pad pad = default, Side main = Side.Start, Side? cross = null)
    {
        new SceneObject(GetType().Name).Add(this);
        SceneObject.Widget = this;
        Place(at ?? At.Centre());
        Flow = flow;
        Gap = gap;
        Pad = pad;
        Main = main;
        Cross = cross ?? (flow == Flow.Row ? Side.Centre : Side.Stretch);
    }

    public Widget? Parent => SceneObject.Parent?.Widget;

    /// <summary>Shown or not; for setting up, not for every frame.</summary>
    public IEnumerable<Widget> Children => SceneObject.Children.Select(child => child.Widget).OfType<Widget>();

    /// <summary>The scene object's own flag; an inactive widget leaves no gap in a row or column.</summary>
    public bool Active
    {
        get => SceneObject.Active;
        set => SceneObject.Active = value;
    }

    /// <summary>Fades this widget together with all below it.</summary>
    public float Alpha { get; set => Repaint(ref field, value); } = 1;

    /// <summary>Off: nothing below can be pressed, but it still stops rays.</summary>
    public bool Interactable { get; set => Repaint(ref field, value); } = true;

    /// <summary>Off: rays pass through this widget and all below it.</summary>
    public bool BlocksRays { get; set; } = true;

    /// <summary>Whether rays hit this rectangle itself, drawn or not.</summary>
    public bool RayTarget { get; set; }

    /// <summary>Cuts all below it off at its edges, for the eye and for rays.</summary>
    public bool Clips { get; set => Relayout(ref field, value); }

    /// <summary>A canvas's place among the canvases; inside one, it lifts the widget over all that have none or a lower one.</summary>
    public int? Order { get; set => Relayout(ref field, value); }

    /// <summary>The point of the world that the widget stands over, so that pictures between two frames can move it along.</summary>
    public Vector3? Marks { get; set => Repaint(ref field, value); }

    /// <summary>In a row or column: its share of the free room, which may also be less than none.</summary>
    public float Grow { get; set => Relayout(ref field, value); }

    public float MinWidth { get; set => Relayout(ref field, value); }

    /// <summary>Placed by its anchors even in a row, column or grid, and without a say in its parent's size.</summary>
    public bool IgnoresLayout { get; set => Relayout(ref field, value); }

    public Flow Flow { get; set => Relayout(ref field, value); }

    public float Gap { get; set => Relayout(ref field, value); }

    public Pad Pad { get; set => Relayout(ref field, value); }

    /// <summary>Where the children go along the flow.</summary>
    public Side Main { get; set => Relayout(ref field, value); }

    /// <summary>Where the children go across the flow.</summary>
    public Side Cross { get; set => Relayout(ref field, value); }

    public int Columns { get; set => Relayout(ref field, Math.Max(value, 1)); } = 1;

    /// <summary>Lines up a row or column last child first.</summary>
    public bool Reverse { get; set => Relayout(ref field, value); }

    /// <summary>Whether neither this widget nor one above it is switched to not interactable.</summary>
    public bool CanBePressed => Interactable && (Parent?.CanBePressed ?? true);

    internal virtual bool Draws => Enabled;

    /// <summary>Adds a widget as the last child, or any other component as a behaviour of this widget's object.</summary>
    public virtual void Add(Component part) => SceneObject.Add(part);

    public void Add(IEnumerable<Component> parts)
    {
        foreach (var part in parts)
            Add(part);
    }

    IEnumerator IEnumerable.GetEnumerator() => Children.GetEnumerator();

    void IHierarchyAware.HierarchyChanged() => Mark(layout: true);

    protected override void OnEnabled() => Mark(layout: false);

    protected override void OnDisabled() => Mark(layout: false);

    /// <summary>The width of what the widget shows by itself, such as its text.</summary>
    internal virtual float ContentWidth() => 0;

    internal virtual float ContentHeight(float width) => 0;

    internal virtual void Paint(Brush brush)
    {
    }

    /// <summary>Stores a value that changes only how the widget looks.</summary>
    protected void Repaint<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return;

        stored = value;
        Mark(layout: false);
    }

    /// <summary>Stores a value that may change sizes or places.</summary>
    protected void Relayout<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return;

        stored = value;
        Mark(layout: true);
    }
}
