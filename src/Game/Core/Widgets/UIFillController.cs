namespace Zarvel.Game.Core;

/// <summary>Sets how far an image is filled.</summary>
public sealed class UIFillController : Component
{
    public required Panel _image;

    public void SetFill(float fill) => _image.Fill = fill;
}
