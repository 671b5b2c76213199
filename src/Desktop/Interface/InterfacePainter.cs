using System.Runtime.InteropServices;
using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>Draws the running app's canvases over whatever the window shows.</summary>
public sealed class InterfacePainter : IDisposable
{
    /// <summary>From this many pixels on, a bare rectangle is worth a draw call of its own with the cheaper shader.</summary>
    const float WashPixels = 60_000;

    readonly IPictures? _pictures;
    readonly InterfaceDrawList _drawList;
    readonly GlyphTexture _glyphs;
    readonly QuadBuffer _buffer = new();
    readonly QuadProgram _anything = new(QuadShaders.Anything);
    readonly QuadProgram _withPictures = new(QuadShaders.WithPictures);
    readonly QuadProgram _wash = new(QuadShaders.Wash);
    readonly List<Quad> _quads = [];

    public InterfacePainter(IPictures? pictures)
    {
        _pictures = pictures;
        _drawList = new InterfaceDrawList(pictures);
        _glyphs = new GlyphTexture(_drawList.Atlas);
    }

    /// <summary>Builds the quads. New pictures are rendered in here, so a caller may want it done before he binds the window.</summary>
    public void Prepare()
    {
        _drawList.Update();
        _glyphs.Refresh();
    }

    /// <param name="markShift">The pixels by which this picture shows a point of the world away from where the last frame saw it.</param>
    public void Draw(Func<Vector3, Vector2>? markShift = null)
    {
        Prepare();
        Gather(markShift);
        if (_quads.Count == 0) return;

        _buffer.Upload(CollectionsMarshal.AsSpan(_quads));
        Begin();
        DrawRuns(CollectionsMarshal.AsSpan(_quads));
        End();
    }

    public void Dispose()
    {
        _glyphs.Dispose();
        _buffer.Dispose();
        _anything.Dispose();
        _withPictures.Dispose();
        _wash.Dispose();
    }

    void Gather(Func<Vector3, Vector2>? markShift)
    {
        _quads.Clear();
        for (int i = 0; i < _drawList.Lists.Count; i++)
        {
            QuadList list = _drawList.Lists[i];
            _quads.AddRange(list.Quads);
            if (markShift is null) continue;

            Span<Quad> added = CollectionsMarshal.AsSpan(_quads)[^list.Quads.Length..];
            foreach (MarkedQuads marked in list.Marks)
            {
                Vector2 shift = markShift(marked.Point);
                foreach (ref Quad quad in added.Slice(marked.First, marked.Count)) quad.Centre += shift;
            }
        }
    }

    void DrawRuns(ReadOnlySpan<Quad> quads)
    {
        for (int first = 0, end; first < quads.Length; first = end)
        {
            QuadProgram program = ProgramFor(quads[first]);
            end = first + 1;
            while (end < quads.Length && ProgramFor(quads[end]) == program) end++;

            program.Use(Screen.Size);
            _buffer.Draw(first, end - first);
        }
    }

    QuadProgram ProgramFor(in Quad quad) => quad.Kind == (float)QuadKind.Picture ? _withPictures : IsWash(quad) ? _wash : _anything;

    static bool IsWash(in Quad quad) =>
        quad is { Kind: (float)QuadKind.Plate, EdgeWidth: 0, GlowRadius: 0, Slope: 0, AxisX.Y: 0 }
        && 4 * quad.Half.X * quad.Half.Y * quad.AxisX.X * quad.AxisY.Y > WashPixels
        && quad.Corners == default && quad.CutA == default && quad.Clip == Area.Everywhere;

    void Begin()
    {
        // Changing the blend mode flushes the library's own batch, which unbinds program and textures: it must come first.
        Rlgl.DrawRenderBatchActive();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableColorBlend();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.ActiveTextureSlot(QuadProgram.PictureSlot);
        Rlgl.EnableTexture(_pictures?.Texture ?? 0);
        Rlgl.ActiveTextureSlot(QuadProgram.GlyphSlot);
        Rlgl.EnableTexture(_glyphs.Id);
    }

    static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableTexture();
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }
}
