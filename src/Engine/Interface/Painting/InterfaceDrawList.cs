using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>The whole interface as lists of quads. A canvas that has not changed keeps its list and costs nothing.</summary>
public sealed class InterfaceDrawList
{
    readonly List<QuadList> _lists = [];
    readonly IPictures? _pictures;
    readonly Brush _brush;

    public InterfaceDrawList(IPictures? pictures = null) => (_pictures, _brush) = (pictures, new Brush(Atlas, pictures));

    public GlyphAtlas Atlas { get; } = new();

    /// <summary>One list for each shown canvas, back to front.</summary>
    public IReadOnlyList<QuadList> Lists => _lists;

    /// <summary>Brings the lists up to date and tells whether they have changed.</summary>
    public bool Update()
    {
        var canvases = Canvases.BackToFront();
        var changed = canvases.Count != _lists.Count;
        if (changed)
            CollectionsMarshal.SetCount(_lists, canvases.Count);

        for (var i = 0; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            var isNew = _lists[i] != canvas.Quads;
            _lists[i] = canvas.Quads;
            if (!canvas.LaidOut().NeedsPaint && !isNew)
                continue;

            Paint(canvas);
            changed = true;
        }

        return changed;
    }

    /// <summary>The quads of a canvas that is shown in the world; none if it looks as it did.</summary>
    public QuadList? Repaint(TextureCanvas canvas)
    {
        if (!canvas.LaidOut().NeedsPaint)
            return null;

        Paint(canvas);
        return canvas.Quads;
    }

    void Paint(Canvas canvas)
    {
        var list = canvas.Quads;
        list.Clear();
        var widgets = canvas.BackToFront;
        for (var i = 0; i < widgets.Count; i++)
        {
            var widget = widgets[i];
            widget.ShownAlpha = widget.Alpha * (widget.ShownParent?.ShownAlpha ?? 1);
            widget.ShownMark = widget.Marks ?? widget.ShownParent?.ShownMark;
            if (widget is not Graphic || !widget.Draws || widget.ShownAlpha <= 0)
                continue;

            var first = list.Quads.Length;
            _brush.Paint(widget, list);
            if (widget.ShownMark is { } point)
                list.Mark(first, point);
        }

        canvas.NeedsPaint = _pictures is { IsBehind: true };
    }
}
