namespace Zarvel.Game.Core;

/// <summary>Sets how far an image is filled.</summary>
public class UIFillController : Component
{
    public required Panel _image;

    public void SetFill(float fill) => _image.Fill = fill;
}
