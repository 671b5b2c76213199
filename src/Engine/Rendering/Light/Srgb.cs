namespace Zarvel.Engine;

/// <summary>Between colours as they are written and light as it adds up.</summary>
public static class Srgb
{
    public static Vector3 ToLight(Vector3 rgb) => rgb * (rgb * (rgb * 0.3053f + new Vector3(0.6822f)) + new Vector3(0.0125f));

    public static Vector3 ToLight(this Colour colour) => ToLight(colour.Rgb);
}
