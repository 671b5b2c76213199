namespace Zarvel.Engine;

/// <summary>A single particle that stays: it faces the camera, or lies flat on its object's ground.</summary>
public sealed class Billboard : Component
{
    public ParticleShape Shape { get; set; }

    /// <summary>Half its width, before the object's scale.</summary>
    public float Size { get; set; } = 0.5f;

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The share that adds light instead of covering.</summary>
    public float Glow { get; set; }

    public bool Flat { get; set; }
}
