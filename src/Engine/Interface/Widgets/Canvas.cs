namespace Zarvel.Engine;

/// <summary>The root of a tree of widgets: it covers the screen and is drawn over the canvases of lower order.</summary>
public class Canvas : Widget
{
    /// <summary>The screen that units are pixels of. Other shapes of screen get more units along their longer axis.</summary>
    public static readonly Vector2 ReferenceSize = new(1920, 1080);

    readonly List<Widget> _backToFront = [];
    readonly List<Widget> _lifted = [];
    int _listedLayout = -1;

    public Canvas(string name, int order = 0) : base(At.Fill())
    {
        SceneObject.Name = name;
        Order = order;
    }

    /// <summary>All shown widgets, laid out, in the order of drawing.</summary>
    public IReadOnlyList<Widget> BackToFront
    {
        get
        {
            LaidOut();
            if (_listedLayout != Layouts)
                ListWidgets();

            return _backToFront;
        }
    }

    internal QuadList Quads { get; } = new();

    public static float ScaleFor(Vector2 screen) => Math.Min(screen.X / ReferenceSize.X, screen.Y / ReferenceSize.Y);

    void ListWidgets()
    {
        _listedLayout = Layouts;
        _backToFront.Clear();
        List(this);
        while (_lifted.Count > 0)
        {
            var lowest = 0;
            for (var i = 1; i < _lifted.Count; i++)
                lowest = _lifted[i].Order < _lifted[lowest].Order ? i : lowest;

            var next = _lifted[lowest];
            _lifted.RemoveAt(lowest);
            List(next);
        }
    }

    void List(Widget widget)
    {
        _backToFront.Add(widget);
        foreach (var child in widget.Shown)
        {
            if (child.Order == null)
                List(child);
            else
                _lifted.Add(child);
        }
    }
}
