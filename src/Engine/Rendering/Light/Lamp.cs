namespace Zarvel.Engine;

/// <summary>Lights the renderers near it. Scenery has the light of its lamps baked in.</summary>
/// <param name="light">Its place and aim are meant from this object.</param>
public sealed class Lamp(LampLight light) : Component
{
    public LampLight Light => light;

    public Colour Colour { get; set; } = Colour.White;
}
