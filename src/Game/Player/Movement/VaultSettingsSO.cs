namespace Zarvel.Game.Player;

/// <summary>How a fighter gets over a low obstacle.</summary>
public sealed record VaultSettingsSO
{
    public bool Enabled { get; init; } = true;

    /// <summary>How far ahead a free place to land is searched.</summary>
    public float VaultMaxDistance { get; init; } = 5;

    /// <summary>From how high the obstacle's top is felt for.</summary>
    public float RaycastHeight { get; init; } = 5;

    /// <summary>Seconds after which a vault is broken off.</summary>
    public float BreakVaultTimer { get; init; } = 5;

    public float ObstacleTopSphereCastRadius { get; init; } = 0.5f;
}
