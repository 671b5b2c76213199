namespace Zarvel.Game.Menus;

/// <summary>Shows the one of three boxes that a place earns.</summary>
public sealed class UIRankingLootBox : Component
{
    public required Widget _goldBox;
    public required Widget _silverBox;
    public required Widget _bronzeBox;

    public void SetLootBoxRarity(LootBoxRarity rarity)
    {
        _goldBox.Active = rarity == LootBoxRarity.Gold;
        _silverBox.Active = rarity == LootBoxRarity.Silver;
        _bronzeBox.Active = rarity == LootBoxRarity.Bronze;
    }
}
