namespace Zarvel.Engine;

/// <summary>A band through points of the world that always faces the camera.</summary>
public class Line : Component
{
    public List<Vector3> Points { get; } = new(2);

    /// <summary>A band or a cord.</summary>
    public ParticleShape Shape { get; init; } = ParticleShape.Band;

    public float Width { get; set; } = 0.05f;

    /// <summary>The colour at the last point.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The colour at the first point. None: the same.</summary>
    public Colour? StartColour { get; set; }

    /// <summary>The share that adds light instead of covering.</summary>
    public float Glow { get; set; } = 0.3f;
}
