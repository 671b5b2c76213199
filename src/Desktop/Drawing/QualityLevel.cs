namespace Zarvel.Desktop;

/// <summary>What a level of quality switches. Outlines are on in all of them: they are part of the play.</summary>
sealed record QualityLevel
{
    public enum Smoothing { None, Fxaa, Msaa4 }

    /// <summary>The scene's share of the window's width and height. The interface is always sharp.</summary>
    public float ResolutionScale { get; init; } = 1;

    /// <summary>A larger window shows the scene stretched, so that a 4K display does not ask four times the work.</summary>
    public int MostPixels { get; init; } = int.MaxValue;

    /// <summary>Texels across and along the pitch.</summary>
    public Vector2 ShadowMap { get; init; } = new(1024, 3072);

    public int ShadowTaps { get; init; } = 1;
    public Smoothing AntiAliasing { get; init; }
    public bool Crowd { get; init; }
    public bool Bloom { get; init; }
    public bool ColourGrade { get; init; }

    /// <summary>From this distance on, models and scenery are drawn without their fine details.</summary>
    public float DetailReach { get; init; } = 12;

    /// <summary>This level, less what a developer has switched off.</summary>
    public QualityLevel Reduced(int resolutionPercent, bool postProcessed) => resolutionPercent == 100 && postProcessed ? this : this with
    {
        ResolutionScale = ResolutionScale * resolutionPercent / 100,
        Bloom = Bloom && postProcessed,
        ColourGrade = ColourGrade && postProcessed,
    };

    public Vector2 SceneSize(Vector2 window) => window * MathF.Min(ResolutionScale, MathF.Sqrt(MostPixels / (window.X * window.Y)));

    /// <summary>The shaders' switch for reading the shadow map.</summary>
    public string ShadowSwitch => ShadowTaps > 1 ? "FOUR_TAPS" : "ONE_TAP";
}
