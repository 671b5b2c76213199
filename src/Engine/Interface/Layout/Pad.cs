namespace Zarvel.Engine;

/// <summary>Room between a widget's edges and the children it lines up: one number, (sideways, up and down) or all four.</summary>
public readonly record struct Pad(float Left, float Top, float Right, float Bottom)
{
    public float Width => Left + Right;

    public float Height => Top + Bottom;

    public static implicit operator Pad(float all) => new(all, all, all, all);

    public static implicit operator Pad((float X, float Y) pad) => new(pad.X, pad.Y, pad.X, pad.Y);
}
