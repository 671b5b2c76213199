using System.Runtime.InteropServices;

namespace Zarvel.Engine;

// Where a widget is. A change only marks its tree; the tree is laid out, whole, when somebody next asks for a size, a ray or a picture.
public partial class Widget
{
    internal Vector2 Wanted;
    internal Vector2 Given;
    internal Matrix3x2 Matrix = Matrix3x2.Identity;
    internal Area Clip = Area.Everywhere;
    internal Widget? ShownParent;
    internal float ShownAlpha;
    internal Vector3? ShownMark;

    List<Widget>? _shown;
    Vector2 _position;
    Vector2 _origin;
    Vector2? _wantedPixel;
    Vector2 _laidOutFor;

    /// <summary>The corners of the parent that the widget holds on to, 0 to 1 from lower left; where they differ it stretches.</summary>
    public Vector2 AnchorMin { get; set => Relayout(ref field, value); }

    public Vector2 AnchorMax { get; set => Relayout(ref field, value); }

    /// <summary>The point, 0 to 1, that <see cref="Position"/> places and that scale and rotation turn about.</summary>
    public Vector2 Pivot { get; set => Relayout(ref field, value); }

    /// <summary>Units from the anchor, y up; in a row, column or grid, from the slot.</summary>
    public Vector2 Position
    {
        get => _wantedPixel == null ? _position : LaidOut()._position;
        set
        {
            _wantedPixel = null;
            Relayout(ref _position, value);
        }
    }

    /// <summary>As authored: units, <see cref="At.Auto"/>, or on a stretched axis what is added to the stretch.</summary>
    public Vector2 Size { get; set => Relayout(ref field, value); }

    public Vector2 Scale { get; set => Relayout(ref field, value); } = Vector2.One;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation { get; set => Relayout(ref field, value); }

    /// <summary>The size that layout gives it, in units.</summary>
    public Vector2 Extent => LaidOut().Given;

    /// <summary>Its rectangle around its own pivot, in units.</summary>
    public Area Rect => LaidOut().OwnArea;

    /// <summary>The pixels that it covers.</summary>
    public Area ScreenRect => Rect.Through(Matrix);

    /// <summary>The pixels that it covered when its tree was last laid out; to ask for them does not lay it out.</summary>
    public Area LastScreenRect => OwnArea.Through(Matrix);

    /// <summary>The pixels that its children, as far as they were shown, covered then.</summary>
    public Area LastContentRect
    {
        get
        {
            var shown = Shown;
            if (shown.IsEmpty)
                return new(Matrix.Translation, Matrix.Translation);

            var all = shown[0].LastScreenRect;
            foreach (var child in shown[1..])
                all = all.Around(child.LastScreenRect);
            return all;
        }
    }

    /// <summary>The pixel of its pivot.</summary>
    public Vector2 ScreenPosition
    {
        get => _wantedPixel ?? LaidOut().Matrix.Translation;
        set => PlaceAt(value);
    }

    /// <summary>Units from the parent's pivot.</summary>
    public Vector2 LocalPosition
    {
        get => LaidOut()._origin + _position;
        set => Position = value - LaidOut()._origin;
    }

    /// <summary>Pixels per unit of its canvas.</summary>
    public float ScaleFactor => Canvas.ScaleFor(Screen.Size);

    /// <summary>Of a tree's root: how often it has been laid out, and whether it looks different since it was last painted.</summary>
    internal int Layouts { get; private set; }

    internal bool NeedsPaint { get; set; } = true;

    internal ReadOnlySpan<Widget> Shown => CollectionsMarshal.AsSpan(_shown);

    internal Area OwnArea => new(-Pivot * Given, (Vector2.One - Pivot) * Given);

    internal bool StretchesX => AnchorMin.X != AnchorMax.X;

    internal bool StretchesY => AnchorMin.Y != AnchorMax.Y;

    public void Place(At at) => (AnchorMin, AnchorMax, Pivot, Position, Size) = at;

    /// <summary>Moves the pivot onto a pixel.</summary>
    public void PlaceAt(Vector2 pixel)
    {
        if (_wantedPixel == null && pixel == Matrix.Translation && IsSettled())
            return;

        _wantedPixel = pixel;
        Mark(layout: true);
    }

    /// <summary>Holds on to another point of the parent without moving on the screen.</summary>
    public void Reanchor(Vector2 anchor)
    {
        var (pixel, extent) = (ScreenPosition, Extent);
        Size = new Vector2(StretchesX ? extent.X : Size.X, StretchesY ? extent.Y : Size.Y);
        AnchorMin = AnchorMax = anchor;
        PlaceAt(pixel);
    }

    /// <summary>Whether a widget above that clips, such as a scrolled view, hides it at that pixel.</summary>
    public bool IsCutOffAt(Vector2 pixel) => !LaidOut().Clip.Contains(pixel);

    /// <summary>A pixel in units from the pivot; none while the widget is scaled to nothing.</summary>
    public Vector2? ToLocal(Vector2 pixel) => LaidOut().LocalPoint(pixel);

    internal Vector2? LocalPoint(Vector2 pixel) => Matrix3x2.Invert(Matrix, out var back) ? Vector2.Transform(pixel, back) : null;

    internal bool LinesUp(Widget child) => Flow != Flow.None && !child.IgnoresLayout;

    /// <summary>Marks the tree as changed, unless this widget is hidden in it: showing it marks the tree anyway.</summary>
    internal void Mark(bool layout)
    {
        var top = Top();
        top.NeedsPaint = true;
        if (layout)
            top._laidOutFor = default;
    }

    internal Widget LaidOut()
    {
        var top = Top();
        if (top.Parent is { } parent)
        {
            // Hidden, so its tree's layout passes it by.
            parent.LaidOut();
            top.ShownParent = parent;
            Placing.Alone(top, parent.OwnArea, parent.Matrix);
        }
        else if (top._laidOutFor != Screen.Size)
        {
            top._laidOutFor = Screen.Size;
            top.ShownParent = null;
            top.NeedsPaint = true;
            top.Layouts++;
            Placing.Root(top, top._laidOutFor);
        }

        return this;
    }

    internal void CollectShownChildren()
    {
        _shown?.Clear();
        var children = SceneObject.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is not { Active: true, Widget: { } child })
                continue;

            child.ShownParent = this;
            (_shown ??= []).Add(child);
        }
    }

    /// <summary>Takes the place that layout has found: <paramref name="origin"/> is its anchor or slot in the parent.</summary>
    internal void Settle(Vector2 origin, in Matrix3x2 parentToScreen)
    {
        if (_wantedPixel is { } pixel && Matrix3x2.Invert(parentToScreen, out var back))
            _position = Vector2.Transform(pixel, back) - origin;

        _wantedPixel = null;
        _origin = origin;
        var local = Matrix3x2.CreateScale(Scale);
        if (Rotation != 0)
            local *= Matrix3x2.CreateRotation(float.DegreesToRadians(Rotation));

        local.Translation = origin + _position;
        Matrix = local * parentToScreen;
        Clip = ShownParent?.Clip ?? Area.Everywhere;
        if (Clips)
            Clip = Clip.Intersect(OwnArea.Through(Matrix));
    }

    bool IsSettled() => Top() is { Parent: null } root && root._laidOutFor == Screen.Size;

    /// <summary>The root of the tree, or the nearest hidden widget on the way there.</summary>
    Widget Top()
    {
        var widget = this;
        while (widget.Active && widget.Parent is { } parent)
            widget = parent;

        return widget;
    }
}
