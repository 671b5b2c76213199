namespace Zarvel.Game.Loadout;

/// <summary>The perk with which cracked armour mends itself.</summary>
public sealed record PerkRengenerationSO : PerkSO
{
    public required float RegenerationSpeed { get; init; }
    public required float RefreshTimer { get; init; }

    public override PerkDataBase Data => new ArmorRegeneration(RegenerationSpeed, RefreshTimer) { PerkType = PerkType };
}

/// <summary>The perk with which every grenade comes with another.</summary>
public sealed record PerkAdditionalGrandeSO : PerkSO
{
    public required int AdditionalGranade { get; init; }

    public override PerkDataBase Data => new AdditionalInventorySpace(AdditionalGranade) { PerkType = PerkType };
}

/// <summary>The perk of the carried shield.</summary>
public sealed record PerkShieldSO : PerkSO
{
    public required int UsageAmount { get; init; }
    public required float RefreshTimer { get; init; }

    public override PerkDataBase Data => new ShieldData(UsageAmount, RefreshTimer) { PerkType = PerkType };
}

/// <summary>The perk of chained slides.</summary>
public sealed record PerkComboSO : PerkSO
{
    public required int UsageAmount { get; init; }
    public required float RefreshTimer { get; init; }

    public override PerkDataBase Data => new ComboData(UsageAmount, RefreshTimer) { PerkType = PerkType };
}

/// <summary>The perk that multiplies what a fighter earns.</summary>
public sealed record PerkEcoSO : PerkSO
{
    public required int MoneyRewardMultiplier { get; init; }

    public override PerkDataBase Data => new Economy(MoneyRewardMultiplier) { PerkType = PerkType };
}

/// <summary>The perk of a short, fast run.</summary>
public sealed record SprintPerkSettingsSO : PerkSO
{
    public float SpeedMultiplier { get; init; } = 2;
    public float Duration { get; init; } = 10;
    public float RegainTime { get; init; } = 30;
    public float SpeedToDeactivateSprint { get; init; } = 3;
    public float MotionBlurIntensity { get; init; } = 10;
    public float CameraShakeStrength { get; init; } = 5;
    public float CameraShakeFrequency { get; init; } = 0.5f;
}

/// <summary>The perk of mines.</summary>
public sealed record MineSettingsSO : PerkSO
{
    public float ExplosionRadius { get; init; } = 3;
    public string ExplosionEffect { get; init; } = "";
    public int MaxMines { get; init; } = 3;
    public float Damage { get; init; } = 30;

    // Kept in the asset for its designers; the game goes by none of these.
    public float CrouchCoverMineSetHeight { get; init; } = 0.25f;
    public float StandingCoverMineSetHeight { get; init; } = 1;
}

/// <summary>The perk of jumping back to a beacon.</summary>
public sealed record TeleportPerkSettingsSO : PerkSO
{
    public float RegenTimer { get; init; } = 30;
    public float TeleportDelayTime { get; init; } = 1;
}

/// <summary>The perk that lessens all damage for a while.</summary>
public sealed record ActiveArmorPerkSettingsSO : PerkSO
{
    /// <summary>The share of the damage that is still taken, in percent.</summary>
    public float Defence { get; init; } = 50;
    public float ArmorDuration { get; init; } = 10;
    public float RegainTime { get; init; } = 30;
}
