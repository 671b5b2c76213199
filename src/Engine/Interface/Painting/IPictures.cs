namespace Zarvel.Engine;

/// <summary>Where a picture lies (left, bottom, right, top), and its width over its height.</summary>
/// <remarks>The pages are thought of as lying one above the other, each one unit high: the whole part of a height tells the page.</remarks>
public readonly record struct PictureCell(Vector4 Uv, float Aspect);

/// <summary>The rendered pictures that sprites can name: pages of premultiplied texels, which only a window has.</summary>
public interface IPictures
{
    /// <summary>Whether a picture was not found only because there was no time to make it yet.</summary>
    bool IsBehind { get; }

    uint TextureOf(int page);

    bool Find(string name, out PictureCell cell);
}
