namespace Zarvel.Engine;

/// <summary>Lights the scene while it is enabled; of several the newest holds. The sun turns with its object.</summary>
public sealed class Atmosphere(Lighting lighting) : Component
{
    public Lighting Lighting { get; set; } = lighting;
}
