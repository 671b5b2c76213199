namespace Zarvel.Engine;

/// <summary>Sun, sky and haze of a place. What is not given is a golden afternoon. Colours are sRGB.</summary>
public sealed record Lighting
{
    /// <summary>The direction towards the sun.</summary>
    public Vector3 Sun { get; init; } = new(-0.58f, 0.66f, -0.48f);

    public Colour SunColour { get; init; } = Colour.Hex(0xFFD9A0);
    public float SunStrength { get; init; } = 3;

    /// <summary>The light from above and from below that also reaches the shade.</summary>
    public Colour Sky { get; init; } = Colour.Hex(0x92AEFA);

    public float SkyStrength { get; init; } = 0.72f;
    public Colour Ground { get; init; } = Colour.Hex(0xD8A08C);
    public float GroundStrength { get; init; } = 0.3f;

    /// <summary>How the sky itself looks.</summary>
    public Colour Zenith { get; init; } = Colour.Hex(0x0F4FD8);

    public float ZenithStrength { get; init; } = 1;
    public Colour Horizon { get; init; } = Colour.Hex(0x8FD0FF);
    public float HorizonStrength { get; init; } = 1;

    /// <summary>How strongly the sun's disc and its halo show.</summary>
    public float SunInSky { get; init; } = 1;

    public Colour Fog { get; init; } = Colour.Hex(0xA6CDFA);
    public float FogStrength { get; init; } = 0.8f;
    public float FogFrom { get; init; } = 14;
    public float FogDensity { get; init; } = 0.0062f;
    public float FogMost { get; init; } = 0.8f;

    /// <summary>x, z, inner and outer radius of a pool of sunlight, outside of which only <see cref="Rest"/> of the sun is left.</summary>
    public float[]? Pool { get; init; }

    public float Rest { get; init; } = 1;

    /// <summary><see cref="Sun"/> is meant as the camera sees it.</summary>
    public bool TurnsWithCamera { get; init; }

    /// <summary>
    /// Half the side of the square in which shadows fall, around the pool or what the camera looks at. None: the whole scenery.
    /// </summary>
    public float? ShadowReach { get; init; }
}
