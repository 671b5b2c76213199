namespace Zarvel.Game.Loadout;

/// <summary>How a perk is shown and what it costs; perks with values of their own derive from it.</summary>
public record PerkSO
{
    public Perk PerkType { get; init; }
    public string PerkName { get; init; } = "";
    public required int Cost { get; init; }

    /// <summary>Announced, but not available yet.</summary>
    public bool ComingSoon { get; init; }
    public int UnlockFameCost { get; init; } = 100;
    public string IconSprite { get; init; } = "";
    public string PreviewPrefab { get; init; } = "";
    public string Description { get; init; } = "";
    public string SubDescription { get; init; } = "";

    /// <summary>A new copy of the perk's values; none for a perk without a class for them.</summary>
    public virtual PerkDataBase? Data => null;
}
