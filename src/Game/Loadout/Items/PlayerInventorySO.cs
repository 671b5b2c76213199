namespace Zarvel.Game.Loadout;

/// <summary>What a fighter starts with and how much he may carry.</summary>
public sealed record PlayerInventorySO : GoogleSheetSettingsObject
{
    [GoogleSheet] public int StartMoney { get; init; }
    [GoogleSheet] public int StartPerkPoints { get; init; }
    [GoogleSheet] public int MaxEquippedWeapons { get; init; }
    [GoogleSheet] public int MaxEquippedPerks { get; init; }

    /// <summary>Kinds of grenades carried at once.</summary>
    [GoogleSheet] public int MaxEquippedGranadeCount { get; init; }

    /// <summary>Grenades of one kind.</summary>
    [GoogleSheet] public int MaxGranadeCount { get; init; }

    /// <summary>Without this, what a living fighter buys goes into a box from which nothing takes it out.</summary>
    [GoogleSheet] public bool AlwaysEquipp { get; init; }
}
