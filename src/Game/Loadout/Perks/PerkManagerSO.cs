namespace Zarvel.Game.Loadout;

/// <summary>All perks of the game.</summary>
public sealed record PerkManagerSO
{
    /// <summary>What a fighter has until his hero's perks are applied.</summary>
    public Perk InitialPerk { get; init; }
    public IReadOnlyList<PerkSO> Perks { get; init; } = [];

    // Kept in the asset for its designers; the game does not go by it.
    public required int MaxPerksEquipped { get; init; }

    /// <summary>The settings of exactly this perk; a set of several has none.</summary>
    public PerkSO? GetPerkData(Perk perk) => Perks.FirstOrDefault(settings => settings.PerkType == perk);

    /// <summary>The one perk whose settings are of this kind.</summary>
    public T Of<T>() where T : PerkSO => Perks.OfType<T>().SingleOrDefault()
        ?? throw new InvalidOperationException($"The list of perks holds no {typeof(T).Name}: add one to perks.json.");

    /// <summary>The perk's cost, or -1 for one without settings.</summary>
    public int GetCost(Perk perk) => GetPerkData(perk)?.Cost ?? -1;
}
