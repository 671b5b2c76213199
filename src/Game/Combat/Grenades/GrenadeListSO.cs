namespace Zarvel.Game.Combat;

/// <summary>All grenades. A grenade's place in the list is its identity on the wire, so every peer must hold the same list.</summary>
public sealed record GrenadeListSO : InventorySO
{
    public GranadeSO[] Grenades { get; init; } = [];

    public GranadeSO? GetGrenadeSettings(GrenadeType grenadeType) => Grenades.FirstWith(grenadeType, grenade => grenade.GranadeType);

    public override InventoryItem? PrepairInventoryItem(string itemID) =>
        Array.Find(Grenades, grenade => grenade.GranadeType.ToString() == itemID) is { } found
            ? new GranadeItem(ItemState.Owned, found.GranadeType)
            : null;
}
