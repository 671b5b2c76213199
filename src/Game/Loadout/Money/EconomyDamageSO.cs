namespace Zarvel.Game.Loadout;

/// <summary>What one team earns in a zone.</summary>
public sealed record EconomyDamageSO : GoogleSheetSettingsObject
{
    [GoogleSheet] public int RewardPerKill { get; init; } = 100;

    /// <summary>Every full share of this much damage pays <see cref="RewardPerDamage"/>.</summary>
    [GoogleSheet] public float DamageToGetReward { get; init; } = 10;
    [GoogleSheet] public int RewardPerDamage { get; init; } = 10;

    [GoogleSheet] public int TeamZoneMoneyPerEarn { get; init; } = 100;
    [GoogleSheet] public int PlayerZoneMoneyPerEarn { get; init; } = 100;

    /// <summary>Seconds between two pay-outs of a held zone.</summary>
    [GoogleSheet] public float MoneyEarnTime { get; init; } = 10;
}
