namespace Zarvel.Desktop;

/// <summary>All that the painters need to know about the picture in hand.</summary>
sealed class Shot
{
    public View View;
    public FrameValues Frame;

    public QualityLevel Quality { get; set; } = new();

    /// <summary>The texture of the shadow map; 0 where no shadows fall.</summary>
    public uint Shadows { get; set; }

    public List<Model> Models { get; } = [];

    public CutShapes Cuts { get; } = new();

    /// <summary>What earlier passes of this picture have published for later ones, by the name that shaders know it under.</summary>
    public Dictionary<string, uint> Textures { get; } = [];

    public float Seconds => Frame.EyeAndSeconds.W;

    /// <summary>Makes a lit shader the current one, with this picture's values and shadows.</summary>
    public ShaderProgram UseLit(Gpu gpu, string name, string variant = "PLAIN", string density = "PLAIN") => Shadows == 0
        ? gpu.Shader(name, variant, "NO_SHADOWS", density).Use(Frame)
        : gpu.Shader(name, variant, Quality.ShadowSwitch, density).Use(Frame).Bind("shadowMap", Shadows, slot: 1);
}
