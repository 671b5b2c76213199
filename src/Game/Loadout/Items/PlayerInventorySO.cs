namespace Zarvel.Game.Loadout;

/// <summary>What a fighter starts with and how much he may carry.</summary>
public sealed record PlayerInventorySO : GoogleSheetSettingsObject
{
    [GoogleSheet] public required int StartMoney { get; init; }

    /// <summary>Kinds of grenades carried at once.</summary>
    [GoogleSheet] public required int MaxEquippedGranadeCount { get; init; }

    /// <summary>Grenades of one kind.</summary>
    [GoogleSheet] public required int MaxGranadeCount { get; init; }

    /// <summary>Without this, what a living fighter buys goes into a box from which nothing takes it out.</summary>
    [GoogleSheet] public bool AlwaysEquipp { get; init; }

    // Kept in the asset for its designers; the game goes by none of these.
    [GoogleSheet] public required int StartPerkPoints { get; init; }
    [GoogleSheet] public required int MaxEquippedWeapons { get; init; }
    [GoogleSheet] public required int MaxEquippedPerks { get; init; }
}
