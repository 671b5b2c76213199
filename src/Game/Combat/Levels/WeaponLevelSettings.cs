namespace Zarvel.Game.Combat;

/// <summary>The price of leaving one level: the experience to reach, then the coins to pay.</summary>
public sealed record WeaponLevelCost
{
    public required int Exp { get; init; }
    public required int Coins { get; init; }
}

/// <summary>What the levels of weapons and grenades cost. The last entry marks the highest level, which cannot be left.</summary>
public sealed record WeaponLevelSettings
{
    public int ExperienceForKill { get; init; } = 100;
    public required IReadOnlyList<WeaponLevelCost> WeaponLevelsCostList { get; init; }

    public int MaxLevel => WeaponLevelsCostList.Count - 1;

    public bool DoesLevelExist(int levelIndex) => levelIndex < WeaponLevelsCostList.Count;

    public WeaponLevelCost? GetLevel(int level) => WeaponLevelsCostList.ElementAtOrDefault(level);

    /// <summary>What the step up from this level costs; none at the highest.</summary>
    public WeaponLevelCost? CostOfLeaving(int level) => DoesLevelExist(level + 1) ? GetLevel(level) : null;
}
