namespace Zarvel.Game.Progression;

/// <summary>A kind of grenade, and how many of it a hero starts with.</summary>
public sealed record GrenadeInfo
{
    public GrenadeType Grenade { get; init; }
    public required int Count { get; init; }
}

/// <summary>A hero's values at one level.</summary>
public sealed record HeroLevelParameters
{
    public required float Hp { get; init; }
    public required float Armor { get; init; }
    public required float PrimaryAbility { get; init; }
}

/// <summary>What one hero brings into a match.</summary>
public sealed record HeroParametersSO
{
    public required string HeroId { get; init; }
    public IReadOnlyList<HeroLevelParameters> HeroParametersPerLevel { get; init; } = [];
    public MoveSpeedParameters MoveSpeedParameters { get; init; } = new();

    /// <summary>The primary weapon, then the secondary.</summary>
    public IReadOnlyList<WeaponSettingsSO.WeaponType> UnlockedWeapons { get; init; } = [];
    public IReadOnlyList<GrenadeInfo> UnlockedGrenades { get; init; } = [];
    public Perk Perks { get; init; }

    /// <summary>The highest level that the screens offer.</summary>
    public int Levels { get; init; } = 10;

    // The curves and rounding steps only tell a designer how the table was filled.
    public Curve Hp { get; init; } = new((0, 100), (1, 200));
    public int HpRound { get; init; } = 10;
    public Curve Armor { get; init; } = new((0, 100), (1, 200));
    public int ArmorRound { get; init; } = 10;
    public Curve PrimaryAbility { get; init; } = new((0, 1), (1, 2));
    public int PrimaryAbilityRound { get; init; }

    /// <summary>A locked hero gets the first row, a level beyond the table the last.</summary>
    public HeroLevelParameters GetHeroParametersForLevel(int level) =>
        HeroParametersPerLevel[Math.Clamp(level - 1, 0, HeroParametersPerLevel.Count - 1)];
}
