namespace Zarvel.Game.Match;

/// <summary>The tuning of the domination mode.</summary>
public sealed record DominationSettingsSO : GameModeSettingsBase
{
    public PillarBase.PillarSettings PillarSettings { get; init; } = new();

    /// <summary>At each check.</summary>
    public float DamageInEnemyZone { get; init; } = 10;

    public float ZoneCheckSeconds { get; init; } = 0.5f;

    // Kept in the asset for its designers; the game goes by none of these.
    public int StartMoney { get; init; } = 1000;
    public int EarnMoney { get; init; } = 100;
    public float TimeToEarnMoney { get; init; } = 10;
}
