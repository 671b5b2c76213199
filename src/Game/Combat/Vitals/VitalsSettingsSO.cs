namespace Zarvel.Game.Combat;

/// <summary>How all fighters are hurt and how they recover.</summary>
public sealed record VitalsSettingsSO
{
    public float HeadshotDamageMultiplier { get; init; } = 2;
    public float SecondsToStartRegeneration { get; init; } = 3;
    public float RegenPerSecond { get; init; } = 1;

    /// <summary>When off, fighters recover only in a heal zone.</summary>
    public bool RegenAnywhere { get; init; } = true;

    // Kept in the asset for its designers; the arenas tell how long one waits after a death.
    public float SecondsToRespawn { get; init; } = 3;
}
