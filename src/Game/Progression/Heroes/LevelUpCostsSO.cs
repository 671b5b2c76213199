namespace Zarvel.Game.Progression;

/// <summary>The price of one hero level.</summary>
public sealed record LevelUpCost
{
    public required int RequiredCards { get; init; }
    public required int Coins { get; init; }
}

/// <summary>The prices of the hero levels. The first row is that of level 1, the unlock.</summary>
public sealed record LevelUpCostsSO
{
    public IReadOnlyList<LevelUpCost> LevelUpCosts { get; init; } = [];

    /// <summary>Every level beyond the table costs its last row.</summary>
    public LevelUpCost GetLevelCost(int level) => LevelUpCosts[Math.Clamp(level - 1, 0, LevelUpCosts.Count - 1)];
}
