using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>The few calls of OpenGL 3.3 that Raylib does not hand on. They can be used once the window is open.</summary>
static unsafe class Gl
{
    public const int SignedByte = 0x1400, UnsignedByte = 0x1401, UnsignedShort = 0x1403, Float = 0x1406;
    public const int Less = 0x201, LessOrEqual = 0x203, Greater = 0x204, Always = 0x207;
    public const int Texture2D = 0xDE1, MagFilter = 0x2800, MinFilter = 0x2801, WrapS = 0x2802, WrapT = 0x2803;
    public const int Nearest = 0x2600, Linear = 0x2601, LinearInNearestMipmap = 0x2701, Trilinear = 0x2703, ClampToEdge = 0x812F;
    public const int BaseLevel = 0x813C, MaxLevel = 0x813D, CompareMode = 0x884C, CompareWithReference = 0x884E;
    public const int Rgba8 = 0x8058, Rgba = 0x1908, Depth = 0x1902, Depth16 = 0x81A5, Depth24 = 0x81A6, Depth32 = 0x81A7;
    public const int ColourBit = 0x4000, DepthBit = 0x100;
    public const int ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9;
    public const int Zero = 0, One = 1, OneMinusSourceAlpha = 0x303;

    const int Renderbuffer = 0x8D41, PolygonOffsetFill = 0x8037, ClipDistance = 0x3000, RendererName = 0x1F01, CommandsDone = 0x9117;

    static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Software Renderer", "Basic Render"];

    static readonly nint Library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : "libGL.so.1");

    static readonly delegate* unmanaged<int, void> ClearCall = (delegate* unmanaged<int, void>)Find("glClear");
    static readonly delegate* unmanaged<void> FlushCall = (delegate* unmanaged<void>)Find("glFlush");
    static readonly delegate* unmanaged<int, int, nint> FenceCall = (delegate* unmanaged<int, int, nint>)Find("glFenceSync");
    static readonly delegate* unmanaged<nint, void> DeleteFenceCall = (delegate* unmanaged<nint, void>)Find("glDeleteSync");
    static readonly delegate* unmanaged<int, void> DepthFuncCall = (delegate* unmanaged<int, void>)Find("glDepthFunc");
    static readonly delegate* unmanaged<int, void> EnableCall = (delegate* unmanaged<int, void>)Find("glEnable");
    static readonly delegate* unmanaged<int, void> DisableCall = (delegate* unmanaged<int, void>)Find("glDisable");
    static readonly delegate* unmanaged<float, float, void> OffsetCall = (delegate* unmanaged<float, float, void>)Find("glPolygonOffset");

    static readonly delegate* unmanaged<int, int, int, void> ParameterCall =
        (delegate* unmanaged<int, int, int, void>)Find("glTexParameteri");

    static readonly delegate* unmanaged<int, int, int, int, void> BlendCall =
        (delegate* unmanaged<int, int, int, int, void>)Find("glBlendFuncSeparate");

    static readonly delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void> BlitCall =
        (delegate* unmanaged<int, int, int, int, int, int, int, int, int, int, void>)Find("glBlitFramebuffer");

    /// <summary>Of the last batches, more than a software renderer ever has under way.</summary>
    static readonly nint[] Fences = new nint[128];

    static int _lastFence;

    static readonly Lazy<bool> Software = new(() => SoftwareRenderers.Any(
        (Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)Find("glGetString"))(RendererName)) ?? "").Contains));

    /// <summary>Whether the processor draws, for want of a graphics card.</summary>
    public static bool IsSoftware => Software.Value;

    public static void Clear(int bits) => ClearCall(bits);

    /// <summary>Lets a software renderer's threads begin on the pixels so far, while this one goes on with the next vertices.</summary>
    /// <remarks>
    /// It also comes before each change of the target and before a draw that reads what another one holds: both can end a batch by
    /// themselves. As further batches follow, Mesa's renderer frees the lock of a finished one, although a thread that a busy machine has
    /// stopped may still hold it. That thread then writes into memory that others have by now, and the game dies. A fence keeps its
    /// batch's lock alive.
    /// </remarks>
    public static void Flush()
    {
        if (!IsSoftware)
            return;

        FlushCall();
        _lastFence = (_lastFence + 1) % Fences.Length;
        DeleteFenceCall(Fences[_lastFence]);
        Fences[_lastFence] = FenceCall(CommandsDone, 0);
    }

    public static void DepthTest(int comparison) => DepthFuncCall(comparison);

    public static void Blend(int source, int target, int sourceAlpha, int targetAlpha) =>
        BlendCall(source, target, sourceAlpha, targetAlpha);

    /// <summary>Sets a parameter of the bound texture.</summary>
    public static void TextureParameter(int name, int value) => ParameterCall(Texture2D, name, value);

    /// <summary>Pushes what is drawn a little away from the eye; with zeros, no longer.</summary>
    public static void PolygonOffset(float slope, float steps)
    {
        (slope == 0 && steps == 0 ? DisableCall : EnableCall)(PolygonOffsetFill);
        OffsetCall(slope, steps);
    }

    /// <summary>Leaves out what lies beyond the plane that the vertices tell their distance from.</summary>
    public static void Clip(bool on) => (on ? EnableCall : DisableCall)(ClipDistance);

    /// <summary>Copies the colours of a rectangle of the read framebuffer into one of the draw framebuffer.</summary>
    public static void Blit((int Left, int Bottom, int Right, int Top) from, (int Left, int Bottom, int Right, int Top) to)
    {
        Flush();
        BlitCall(from.Left, from.Bottom, from.Right, from.Top, to.Left, to.Bottom, to.Right, to.Top, ColourBit, Linear);
    }

    /// <summary>Makes a texture, empty unless there are texels, and leaves it bound.</summary>
    /// <param name="mipmaps">So many smaller pictures are made with it, all empty.</param>
    public static uint NewTexture(int width, int height, int format, int filter, ReadOnlySpan<byte> texels = default, int mipmaps = 0)
    {
        var texture = NewName("glGenTextures");
        Raylib_cs.Rlgl.EnableTexture(texture);
        if (mipmaps > 0)
            TextureParameter(MaxLevel, mipmaps);

        var (layout, type) = format == Rgba8 ? (Rgba, UnsignedByte) : (Depth, UnsignedShort);
        fixed (byte* data = texels)
        {
            var upload = (delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage2D");
            for (var level = 0; level <= mipmaps; level++)
                upload(Texture2D, level, format, width >> level, height >> level, 0, layout, type, level == 0 ? data : null);
        }

        TextureParameter(MinFilter, filter);
        TextureParameter(MagFilter, filter == Nearest ? Nearest : Linear);
        TextureParameter(WrapS, ClampToEdge);
        TextureParameter(WrapT, ClampToEdge);
        return texture;
    }

    /// <summary>Makes so many smaller pictures of the bound texture.</summary>
    /// <remarks>A software renderer ends a batch after each, so it is asked for one at a time.</remarks>
    public static void MakeMipmaps(int levels)
    {
        var make = (delegate* unmanaged<int, void>)Find("glGenerateMipmap");
        var step = IsSoftware ? 1 : levels;
        Flush();
        for (var level = 0; level < levels; level += step)
        {
            TextureParameter(BaseLevel, level);
            TextureParameter(MaxLevel, level + step);
            make(Texture2D);
            Flush();
        }

        TextureParameter(BaseLevel, 0);
    }

    public static uint NewRenderbuffer(int width, int height, int format, int samples)
    {
        var buffer = NewName("glGenRenderbuffers");
        ((delegate* unmanaged<int, uint, void>)Find("glBindRenderbuffer"))(Renderbuffer, buffer);
        var allocate = (delegate* unmanaged<int, int, int, int, int, void>)Find("glRenderbufferStorageMultisample");
        allocate(Renderbuffer, samples > 1 ? samples : 0, format, width, height);
        return buffer;
    }

    /// <summary>Some drivers refuse the bound framebuffer if it has depth alone and they are not told so.</summary>
    public static void UseNoColours()
    {
        ((delegate* unmanaged<int, void>)Find("glDrawBuffer"))(Zero);
        ((delegate* unmanaged<int, void>)Find("glReadBuffer"))(Zero);
    }

    public static void DeleteRenderbuffer(uint buffer) =>
        ((delegate* unmanaged<int, uint*, void>)Find("glDeleteRenderbuffers"))(1, &buffer);

    static uint NewName(string generator)
    {
        uint name;
        ((delegate* unmanaged<int, uint*, void>)Find(generator))(1, &name);
        return name;
    }

    static nint Find(string name)
    {
        if (NativeLibrary.TryGetExport(Library, name, out var address))
            return address;

        // What is newer than the system's library comes from the driver.
        var ask = NativeLibrary.GetExport(Library, OperatingSystem.IsWindows() ? "wglGetProcAddress" : "glXGetProcAddressARB");
        fixed (byte* text = System.Text.Encoding.ASCII.GetBytes(name + '\0'))
            return ((delegate* unmanaged<byte*, nint>)ask)(text);
    }
}
