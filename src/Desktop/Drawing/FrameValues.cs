using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>What every shader knows about the picture, in the order in which common.glsl names it.</summary>
[StructLayout(LayoutKind.Sequential)]
struct FrameValues
{
    public Matrix4x4 ViewProjection;
    public Matrix4x4 ShadowProjection;
    public Vector4 EyeAndSeconds, Right, Up, Ahead, HalfViewAndPixel;
    public Daylight Light;

    public FrameValues(in View view, in Daylight light, float seconds)
    {
        ViewProjection = view.Projection;
        EyeAndSeconds = new(view.Eye, seconds);
        Right = new(view.Rotation * Vector3.Right, 0);
        Up = new(view.Rotation * Vector3.Up, 0);
        Ahead = new(view.Rotation * Vector3.Forward, 0);
        HalfViewAndPixel = new(view.HalfView, 2 / view.Size.X, 2 / view.Size.Y);
        Light = light;
    }
}
