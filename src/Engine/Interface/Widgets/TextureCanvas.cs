namespace Zarvel.Engine;

/// <summary>A canvas that is not on the screen: it is painted into a picture, which a <see cref="Surface.Display"/> shows.</summary>
public sealed class TextureCanvas : Canvas
{
    /// <param name="size">In units, each of which becomes a pixel of the picture.</param>
    public TextureCanvas(string name, Vector2 size) : base(name) => Place(At.BottomLeft(w: size.X, h: size.Y));
}
