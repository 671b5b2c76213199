namespace Zarvel.Engine;

/// <summary>Where a picture lies in its texture (left, bottom, right, top, in texture widths), and its width over its height.</summary>
public readonly record struct PictureCell(Vector4 Uv, float Aspect);

/// <summary>The rendered pictures that sprites can name: one premultiplied texture, which only a window has.</summary>
public interface IPictures
{
    /// <summary>Whether a picture was not found only because there was no time to make it yet.</summary>
    bool IsBehind { get; }

    uint Texture { get; }

    bool Find(string name, out PictureCell cell);
}
