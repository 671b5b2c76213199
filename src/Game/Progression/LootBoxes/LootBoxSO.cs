namespace Zarvel.Game.Progression;

/// <summary>The definition of a box, shared by all the prizes that name it.</summary>
public sealed class LootBoxSO(LootBoxRarity rarity, LootBoxRewardsContainer rewards, LootBoxRewardsContainer adRewards)
{
    public const string Folder = "LootBoxes/";

    readonly LootBox _template = new() { Rarity = rarity, Rewards = rewards, AdRewards = adRewards };

    /// <summary>What a saved record keeps in its place.</summary>
    public string Name { get; init; } = "";

    /// <summary>A new box at every read, which shares nothing with the definition or another box.</summary>
    public LootBox LootBoxData => Json.Read<LootBox>(Json.Write(_template));

    public static LootBoxSO? Named(string? name) => Resources.Load<LootBoxSO>(Folder + name);
}
