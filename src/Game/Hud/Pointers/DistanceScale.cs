namespace Zarvel.Game.Hud;

/// <summary>How a marker shrinks with the level distance to what it marks.</summary>
public sealed record DistanceScale(float MinScale = 0.25f, float MaxScale = 1, float MinScaleDistance = 100, float MaxScaleDistance = 10)
{
    public float At(float distance) => Maths.Lerp(MinScale, MaxScale, Maths.InverseLerp(MinScaleDistance, MaxScaleDistance, distance));
}
