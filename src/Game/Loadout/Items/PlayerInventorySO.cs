namespace Zarvel.Game.Loadout;

/// <summary>What a fighter starts with and how much he may carry.</summary>
public sealed record PlayerInventorySO
{
    public int StartMoney { get; init; }
    public int StartPerkPoints { get; init; }
    public int MaxEquippedWeapons { get; init; }
    public int MaxEquippedPerks { get; init; }

    /// <summary>Kinds of grenades carried at once.</summary>
    public int MaxEquippedGranadeCount { get; init; }

    /// <summary>Grenades of one kind.</summary>
    public int MaxGranadeCount { get; init; }

    /// <summary>Without this, what a living fighter buys goes into a box from which nothing takes it out.</summary>
    public bool AlwaysEquipp { get; init; }
}
