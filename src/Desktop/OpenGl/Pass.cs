using Raylib_cs;

namespace Zarvel.Desktop;

/// <summary>The few ways in which depth, blending and culling are set.</summary>
static class Pass
{
    /// <summary>Covers what is behind it, and hides it from what is drawn later.</summary>
    public static void Solid(int depthTest = Gl.LessOrEqual, bool writesDepth = true)
    {
        Rlgl.EnableDepthTest();
        Gl.DepthTest(depthTest);
        if (writesDepth)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();

        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Premultiplied colours from both sides. The picture's alpha, which holds the glow, is only covered.</summary>
    public static void SeeThrough()
    {
        Solid(writesDepth: false);
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Gl.Blend(Gl.One, Gl.OneMinusSourceAlpha, Gl.Zero, Gl.OneMinusSourceAlpha);
    }

    /// <summary>Replaces the picture, whatever its depth.</summary>
    public static void Flat()
    {
        Solid();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
    }

    /// <summary>Premultiplied colours over the picture, whatever its depth.</summary>
    public static void Overlay()
    {
        Flat();
        Rlgl.EnableColorBlend();
        Gl.Blend(Gl.One, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
    }

    /// <summary>Chooses the side of the triangles that is drawn.</summary>
    public static void ShowInside(bool inside) => Rlgl.SetCullFace(inside ? 0 : 1);
}
