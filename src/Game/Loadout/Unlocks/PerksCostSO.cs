namespace Zarvel.Game.Loadout;

/// <summary>A table of what perks cost.</summary>
public sealed record PerksCostSO
{
    public IReadOnlyList<PerkCost>? PerkCosts { get; init; }

    /// <summary>0 for a perk without a row.</summary>
    public int GetCost(Perk perk) => PerkCosts?.FirstOrDefault(row => row.PerkType == perk)?.Cost ?? 0;

    /// <summary>One row of the table.</summary>
    public sealed record PerkCost(Perk PerkType, int Cost);
}
