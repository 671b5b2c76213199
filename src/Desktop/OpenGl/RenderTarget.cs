using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>A picture to draw into instead of the window.</summary>
sealed class RenderTarget : IDisposable
{
    readonly uint _framebuffer = Rlgl.LoadFramebuffer();
    readonly List<uint> _renderbuffers = [];

    RenderTarget(int width, int height)
    {
        // Raylib leaves the window as the target after whatever it does to a framebuffer.
        Gl.Flush();
        (Width, Height) = (Math.Max(1, width), Math.Max(1, height));
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>What was drawn; 0 for a target with several samples a pixel, which must be copied first.</summary>
    public uint Texture { get; private set; }

    public Vector2 Size => new(Width, Height);

    int Mipmaps { get; init; }

    /// <summary>Colours without depth.</summary>
    public static RenderTarget Flat(int width, int height)
    {
        var target = new RenderTarget(width, height);
        target.AttachTexture(FramebufferAttachType.ColorChannel0, Gl.Rgba8, Gl.Linear);
        return target;
    }

    /// <summary>Clear colours, with clear mipmaps that <see cref="Shrink"/> or <see cref="MakeMipmaps"/> fills.</summary>
    /// <remarks>Having those worked out here would take far longer.</remarks>
    public static RenderTarget Blank(int width, int height, int mipmaps)
    {
        var texture = Gl.NewTexture(width, height, Gl.Rgba8, Gl.Trilinear, mipmaps: mipmaps);
        var target = new RenderTarget(width, height) { Texture = texture, Mipmaps = mipmaps };
        Rlgl.ClearColor(0, 0, 0, 0);
        for (var level = mipmaps; level >= 0; level--)
        {
            target.ShowLevel(target._framebuffer, level);
            target.Use();
            Gl.Clear(Gl.ColourBit);
        }

        return target;
    }

    /// <summary>Colours and depth.</summary>
    public static RenderTarget Deep(int width, int height, int samples = 1)
    {
        var target = samples > 1 ? new RenderTarget(width, height) : Flat(width, height);
        if (samples > 1)
            target.AttachBuffer(FramebufferAttachType.ColorChannel0, Gl.Rgba8, samples);
        target.AttachBuffer(FramebufferAttachType.Depth, Gl.Depth24, samples);
        return target;
    }

    /// <summary>Colours that stand for numbers, so they are read unblended. <see cref="AddFineDepth"/> completes it.</summary>
    public static RenderTarget Data(int width, int height)
    {
        var target = new RenderTarget(width, height);
        target.AttachTexture(FramebufferAttachType.ColorChannel0, Gl.Rgba8, Gl.Nearest);
        return target;
    }

    /// <summary>Depth alone.</summary>
    /// <param name="compared">Shaders ask it how much of a spot is nearer, instead of reading it.</param>
    public static RenderTarget Depth(int width, int height, bool compared)
    {
        var target = new RenderTarget(width, height);
        target.AttachTexture(FramebufferAttachType.Depth, Gl.Depth16, compared ? Gl.Linear : Gl.Nearest);
        if (compared)
            Gl.TextureParameter(Gl.CompareMode, Gl.CompareWithReference);
        Rlgl.DisableTexture();
        target.Use();
        Gl.UseNoColours();
        return target;
    }

    public static void UseWindow(Vector2 size)
    {
        Gl.Flush();
        Rlgl.DisableFramebuffer();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
    }

    public void Use()
    {
        Gl.Flush();
        Rlgl.EnableFramebuffer(_framebuffer);
        Rlgl.Viewport(0, 0, Width, Height);
    }

    /// <returns>Whether it had no depth yet.</returns>
    public bool AddFineDepth()
    {
        if (_renderbuffers.Count > 0)
            return false;

        AttachBuffer(FramebufferAttachType.Depth, Gl.Depth32, samples: 1);
        return true;
    }

    /// <summary>Copies the colours, with their samples merged, to a place in another target.</summary>
    public void CopyTo(RenderTarget other, int left = 0, int bottom = 0)
    {
        Rlgl.BindFramebuffer(Gl.ReadFramebuffer, _framebuffer);
        Rlgl.BindFramebuffer(Gl.DrawFramebuffer, other._framebuffer);
        Gl.Blit((0, 0, Width, Height), (left, bottom, left + Width, bottom + Height));
    }

    /// <summary>Brings all mipmaps up to date.</summary>
    public void MakeMipmaps()
    {
        Rlgl.EnableTexture(Texture);
        Gl.MakeMipmaps(Mipmaps);
    }

    /// <summary>Brings a rectangle of the texture's mipmaps up to date, which is far quicker than making them all anew.</summary>
    public void Shrink(int left, int bottom, int width, int height, int levels)
    {
        var smaller = Rlgl.LoadFramebuffer();
        for (var level = 1; level <= levels; level++)
        {
            ShowLevel(_framebuffer, level - 1);
            ShowLevel(smaller, level);
            Rlgl.BindFramebuffer(Gl.ReadFramebuffer, _framebuffer);
            Rlgl.BindFramebuffer(Gl.DrawFramebuffer, smaller);
            Gl.Blit(Area(level - 1), Area(level));
        }

        ShowLevel(_framebuffer, 0);
        Rlgl.UnloadFramebuffer(smaller);

        (int, int, int, int) Area(int level) => (left >> level, bottom >> level, left + width >> level, bottom + height >> level);
    }

    public void Dispose()
    {
        // Raylib deletes a framebuffer's depth with it, so that is taken off first.
        Rlgl.FramebufferAttach(_framebuffer, 0, FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        Rlgl.UnloadFramebuffer(_framebuffer);
        Rlgl.UnloadTexture(Texture);
        _renderbuffers.ForEach(Gl.DeleteRenderbuffer);
    }

    void ShowLevel(uint framebuffer, int level) =>
        Rlgl.FramebufferAttach(framebuffer, Texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, level);

    void AttachTexture(FramebufferAttachType place, int format, int filter)
    {
        Texture = Gl.NewTexture(Width, Height, format, filter);
        Rlgl.FramebufferAttach(_framebuffer, Texture, place, FramebufferAttachTextureType.Texture2D, 0);
    }

    void AttachBuffer(FramebufferAttachType place, int format, int samples)
    {
        _renderbuffers.Add(Gl.NewRenderbuffer(Width, Height, format, samples));
        Rlgl.FramebufferAttach(_framebuffer, _renderbuffers[^1], place, FramebufferAttachTextureType.Renderbuffer, 0);
    }
}
