namespace Zarvel.Game.Loadout;

/// <summary>A catalogue laid out in columns.</summary>
public sealed record UIShopItemListSO
{
    public IReadOnlyList<Collumn> Collumns { get; init; } = [];

    /// <summary>The cells of one column, from the top.</summary>
    public sealed record Collumn(IReadOnlyList<CellData> CellData);

    /// <summary>One item, by its settings, and whether its category's header stands over it.</summary>
    public sealed record CellData(bool ShowHeader, object Settings);
}
