using System.Runtime.InteropServices;

namespace Zarvel.Desktop;

/// <summary>A <see cref="Lighting"/> as the shaders read it: in linear light, with the sun in the world's frame.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Daylight
{
    public Vector4 SunAndRest, SunLightAndDisc, Sky, Ground, Fog, FogRangeAndLeastAlpha, Pool, Zenith, Horizon;

    public Daylight(Lighting lighting, Quaternion sunTurn)
    {
        SunAndRest = new(sunTurn * lighting.Sun.Normalized, lighting.Rest);
        SunLightAndDisc = new(lighting.SunColour.ToLight() * lighting.SunStrength, lighting.SunInSky);
        Sky = new(lighting.Sky.ToLight() * lighting.SkyStrength, 0);
        Ground = new(lighting.Ground.ToLight() * lighting.GroundStrength, 0);
        Fog = new(lighting.Fog.ToLight() * lighting.FogStrength, 0);
        FogRangeAndLeastAlpha = new(lighting.FogFrom, lighting.FogDensity, lighting.FogMost, 0);
        Pool = lighting.Pool is { } pool ? new Vector4(pool) : new(0, 0, 1, 2);
        Zenith = new(lighting.Zenith.ToLight() * lighting.ZenithStrength, 0);
        Horizon = new(lighting.Horizon.ToLight() * lighting.HorizonStrength, 0);
    }

    public readonly Vector3 TowardsSun => SunAndRest.AsVector3().Normalized;

    public static Daylight Lerp(Daylight from, in Daylight to, float share)
    {
        var mixed = MemoryMarshal.Cast<Daylight, Vector4>(new Span<Daylight>(ref from));
        var ends = MemoryMarshal.Cast<Daylight, Vector4>(new ReadOnlySpan<Daylight>(in to));
        for (var i = 0; i < mixed.Length; i++)
            mixed[i] = Vector4.Lerp(mixed[i], ends[i], share);
        return from;
    }
}
