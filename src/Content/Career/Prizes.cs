namespace Zarvel.Content;

/// <summary>How prizes look wherever a screen promises or pays them.</summary>
public static class Prizes
{
    public static void Register()
    {
        foreach (var name in Values.Names(nameof(LootBoxSO)))
            Resources.Add(LootBoxSO.Folder + name, () => Values.Named<LootBoxSO>(name));
    }

    /// <summary>A square that shows no box until it is told a rarity.</summary>
    public static Widget Box(float size, out UIRankingLootBox box) => new(At.Sized(size, size))
    {
        BoxPicture(LootBoxRarity.Gold).As(out var gold),
        BoxPicture(LootBoxRarity.Silver).As(out var silver),
        BoxPicture(LootBoxRarity.Bronze).As(out var bronze),
        new UIRankingLootBox { _goldBox = gold, _silverBox = silver, _bronzeBox = bronze }.As(out box),
    };

    static Picture BoxPicture(LootBoxRarity rarity) => new Picture($"{Portraits.ThingFolder}Box{rarity}", At.Fill()).Hidden();
}
