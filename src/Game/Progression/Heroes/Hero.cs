namespace Zarvel.Game.Progression;

/// <summary>The class of a hero, which decides body, life and speed.</summary>
public enum HeroType { Defender, Runner, Support }

/// <summary>How rare a hero is. Stored as its number, so a new one goes to the end.</summary>
public enum HeroRarity { Common, Rare, Legendary }

/// <summary>One playable character.</summary>
public sealed record Hero
{
    /// <summary>The hero's key everywhere: saves, parameters, skins, models, the user's profile.</summary>
    public required string Id { get; init; }
    public HeroType HeroType { get; init; }
    public HeroRarity Rarity { get; init; }
    public string Name { get; init; } = "";

    /// <summary>Raised to level 1 at every start while it is still locked.</summary>
    public bool UnlockedByDefault { get; init; }

    public string CardView { get; init; } = "";
    public string SelectedCardView { get; init; } = "";

    /// <summary>The template that shows the hero's cards coming out of a loot box.</summary>
    public string LootBoxView { get; init; } = "";
}
