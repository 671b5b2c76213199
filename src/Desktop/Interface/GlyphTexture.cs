using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>The glyph atlas on the graphics card.</summary>
sealed unsafe class GlyphTexture : IDisposable
{
    const PixelFormat Format = PixelFormat.UncompressedGrayscale;

    readonly GlyphAtlas _atlas;

    public GlyphTexture(GlyphAtlas atlas)
    {
        _atlas = atlas;
        fixed (byte* pixels = atlas.Pixels)
            Id = Rlgl.LoadTexture(pixels, GlyphAtlas.Size, GlyphAtlas.Size, Format, 1);
        Raylib.SetTextureFilter(new Texture2D { Id = Id, Mipmaps = 1 }, TextureFilter.Bilinear);
    }

    public uint Id { get; }

    /// <summary>Bakes the glyphs that are new and uploads only their rows.</summary>
    public void Refresh()
    {
        var (first, count) = _atlas.Bake();
        if (count == 0)
            return;

        fixed (byte* rows = &_atlas.Pixels[first * GlyphAtlas.Size])
            Rlgl.UpdateTexture(Id, 0, first, GlyphAtlas.Size, count, Format, rows);
    }

    public void Dispose() => Rlgl.UnloadTexture(Id);
}
