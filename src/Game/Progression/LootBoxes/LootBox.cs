namespace Zarvel.Game.Progression;

/// <summary>An unopened bundle of rewards. Two boxes of equal contents are still two boxes.</summary>
public sealed class LootBox
{
    public LootBoxRarity Rarity;
    public LootBoxRewardsContainer Rewards = new();

    /// <summary>Paid on top when the player watches an advert while he opens the box.</summary>
    public LootBoxRewardsContainer AdRewards = new();

    public override string ToString() => $"Rewards:\n{Rewards}\nAdRewards:\n{AdRewards}";
}

/// <summary>What a box pays.</summary>
public sealed class LootBoxRewardsContainer
{
    public List<HeroLoot> HeroLoot = [];
    public List<SkinLoot> SkinLoot = [];
    public int Coins;
    public int TournamentTickets;

    public override string ToString() => string.Concat(
    [
        $"Coins: {Coins}\nTournamentTickets: {TournamentTickets}\n",
        .. HeroLoot.Select(loot => $"hero: {loot.HeroId}: {loot.Amount}\n"),
        .. SkinLoot.Select(loot => $"skin: {loot.SkinIdentifier.HeroId}: {loot.SkinIdentifier.SkinId}\n"),
    ]);
}

/// <summary>Cards of one hero as a reward. The rarity is only shown.</summary>
public sealed record HeroLoot(string HeroId, HeroRarity HeroRarity, int Amount);
