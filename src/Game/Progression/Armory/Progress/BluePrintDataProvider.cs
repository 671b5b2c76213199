namespace Zarvel.Game.Progression;

/// <summary>The points collected towards one item: for a grenade or a gun's first mode, and for a gun's second.</summary>
public readonly record struct BluePrintData(WeaponDetailsWeaponIdentifier Identifier, int PointsPrimary, int PointsSecondary);

/// <summary>The points of all items that have any.</summary>
public sealed class BluePrintsData
{
    public List<BluePrintData> BluePrints = [];

    /// <summary>An item without points gets a fresh entry, which is not added.</summary>
    public BluePrintData Get(WeaponDetailsWeaponIdentifier item) =>
        BluePrints.Find(entry => entry.Identifier == item) with { Identifier = item };
}

/// <summary>A bundle of points, as a designer would write one down.</summary>
public sealed record BluePrintSO
{
    public required IReadOnlyList<BluePrintData> BluePrints { get; init; }
}

/// <summary>Keeps the blueprint points in their save file.</summary>
public sealed class BluePrintDataProvider() : SavedRecord<BluePrintsData>(BluePrintsDataKey)
{
    public const string BluePrintsDataKey = "BluePrintData";

    public BluePrintsData BluePrintData => Data;
}
