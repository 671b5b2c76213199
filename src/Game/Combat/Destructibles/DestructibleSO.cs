namespace Zarvel.Game.Combat;

/// <summary>What a kind of box can take, how it shows its wear, and how it falls and returns.</summary>
public sealed record DestructibleSO
{
    public float InitialLife { get; init; } = 250;
    /// <summary>Seconds from its destruction until it asks to come back.</summary>
    public float RegenerationTimer { get; init; } = 2;
    /// <summary>What a frag grenade does to the box at the rim of its blast.</summary>
    public float GranadeDamage { get; init; } = 50;
    /// <summary>With rising thresholds.</summary>
    public required LifeMaterial[] LifeMaterials { get; init; }
    public float FallingDownTimer { get; init; }
    public Ease MovementEasing { get; init; }

    // Kept in the asset for its designers; the game does not go by it.
    public float SpeedDamping { get; init; } = 0.1f;

    public Material GetMaterial(float lifePoints)
    {
        var shown = LifeMaterials[^1];
        foreach (var entry in LifeMaterials)
            shown = entry.Life <= lifePoints / InitialLife ? entry : shown;
        return Resources.Need<Material>(Material.Folder + shown.LifeMat);
    }

    /// <summary>The name of the material that a box wears from this share of its life on.</summary>
    public sealed record LifeMaterial(string LifeMat, float Life);
}
