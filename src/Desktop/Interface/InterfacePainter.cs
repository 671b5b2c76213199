using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>Draws the running app's canvases over whatever the window shows.</summary>
sealed class InterfacePainter : IDisposable
{
    /// <summary>From this many pixels on, a bare rectangle is worth a draw call of its own with a cheaper shader.</summary>
    const float WashPixels = 60_000;

    /// <summary>As many as the fullest screens have, so that opening one does not copy a growing list again and again.</summary>
    const int UsualQuads = 2048;

    readonly Gpu _gpu;
    readonly IPictures _pictures;
    readonly InterfaceDrawList _drawList;
    readonly GlyphTexture _glyphs;
    readonly QuadBuffer _buffer = new();
    readonly List<Quad> _quads = new(UsualQuads);

    public InterfacePainter(Gpu gpu, IPictures pictures)
    {
        (_gpu, _pictures) = (gpu, pictures);
        _drawList = new InterfaceDrawList(pictures);
        _glyphs = new GlyphTexture(_drawList.Atlas);
    }

    /// <summary>Uses the shaders once for a canvas in the world, for which a driver may have to make them anew.</summary>
    public void Rehearse()
    {
        using var target = RenderTarget.Blank(2, 2, mipmaps: 1);
        var wash = new Quad { Half = new(WashPixels), AxisX = Vector2.UnitX, AxisY = Vector2.UnitY, Clip = Area.Everywhere };
        DrawInto(target, [default, wash], target.Size);

        // The red edge of a wound lies over the window, in whose format a driver may make it anew.
        RenderTarget.UseWindow(target.Size);
        DrawRuns([wash with { Shading = (float)Shading.Outwards }], target.Size);
    }

    /// <summary>Builds the quads. New portraits are photographed in here, so it comes before the scene is drawn.</summary>
    /// <param name="unhurried">The picture is to be whole, however long that takes.</param>
    public void Prepare(bool unhurried)
    {
        _drawList.Update();
        _glyphs.Refresh();
        var hasPainted = false;
        foreach (var canvas in Scenes.Live<TextureCanvas>())
        {
            // Asked for in any case: a target that is made while the scene is drawn takes the rest of that picture.
            var target = _gpu.Canvases[canvas];

            // News changes all of an arena's screens at once, and the next pictures can have the others.
            if ((hasPainted && !unhurried) || _drawList.Repaint(canvas) is not { } list)
                continue;

            DrawInto(target, list.Quads, canvas.ScreenRect.Size);
            hasPainted = true;
        }
    }

    /// <param name="markShift">The pixels by which this picture shows a point of the world away from where the last frame saw it.</param>
    public void Draw(Func<Vector3, Vector2> markShift)
    {
        Gather(markShift);
        if (_quads.Count > 0)
            DrawRuns(CollectionsMarshal.AsSpan(_quads), Screen.Size);
    }

    public void Dispose()
    {
        _glyphs.Dispose();
        _buffer.Dispose();
    }

    void Gather(Func<Vector3, Vector2> markShift)
    {
        _quads.Clear();
        for (var i = 0; i < _drawList.Lists.Count; i++)
        {
            var list = _drawList.Lists[i];
            _quads.AddRange(list.Quads);
            var added = CollectionsMarshal.AsSpan(_quads)[^list.Quads.Length..];
            foreach (var marked in list.Marks)
            {
                var shift = markShift(marked.Point);
                foreach (ref var quad in added.Slice(marked.First, marked.Count))
                    quad.Centre += shift;
            }
        }
    }

    void DrawInto(RenderTarget target, ReadOnlySpan<Quad> quads, Vector2 size)
    {
        _glyphs.Refresh();
        target.Use();
        Gl.Clear(Gl.ColourBit);
        DrawRuns(quads, size);
        target.MakeMipmaps();
    }

    void DrawRuns(ReadOnlySpan<Quad> quads, Vector2 size)
    {
        _buffer.Upload(quads);
        Pass.Overlay();
        for (int first = 0, end; first < quads.Length; first = end)
        {
            var (variant, texture) = NeedsOf(quads[first]);
            end = first + 1;
            while (end < quads.Length && NeedsOf(quads[end]) == (variant, texture))
                end++;

            _gpu.Shader("quad", "NO_MESH", variant).Use().Bind("atlas", texture).Set("screen", new Vector4(size, 0, 0));
            _buffer.Draw(first, end - first);
        }
    }

    (string Variant, uint Texture) NeedsOf(in Quad quad) => quad switch
    {
        { Kind: (float)QuadKind.Picture } => ("PICTURES", _pictures.TextureOf(quad.Page)),
        _ when !IsWash(quad) => ("PLAIN", _glyphs.Id),
        { Shading: (float)Shading.Outwards } => ("ROUND_WASH", _glyphs.Id),
        _ => ("WASH", _glyphs.Id),
    };

    static bool IsWash(in Quad quad) =>
        quad is { Kind: (float)QuadKind.Plate, EdgeWidth: 0, GlowRadius: 0, Slope: 0, AxisX.Y: 0 }
        && 4 * quad.Half.X * quad.Half.Y * quad.AxisX.X * quad.AxisY.Y > WashPixels
        && quad.Corners == default && quad.CutA == default && quad.Clip == Area.Everywhere;
}
