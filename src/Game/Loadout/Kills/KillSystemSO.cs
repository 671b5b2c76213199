namespace Zarvel.Game.Loadout;

/// <summary>What kills and deaths bring. Fame is added as it stands, so a penalty is a negative number.</summary>
public sealed record KillSystemSO
{
    public AchievementSettingsBase[] KillsSystemSettings { get; init; } = [];
    public int HeadshotsRequired { get; init; }
    public int HeadShotMoneyReward { get; init; }
    public int HeadShotFameReward { get; init; }

    /// <summary>A revenge is sworn after more deaths than this, the last <see cref="KillsFromOnePlayerRequired"/> by one enemy.</summary>
    public int DeathsRequiredForRevenge { get; init; }
    public int KillsFromOnePlayerRequired { get; init; }
    public int RevengeMoneyReward { get; init; }
    public int RevengeFameReward { get; init; }
    public int KillFame { get; init; }
    public int DeathFame { get; init; }
    public int TeamMateKillFame { get; init; }
}
