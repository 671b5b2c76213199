namespace Zarvel.Game.Loadout;

/// <summary>What kills, deaths and held zones bring. Fame is added as it stands, so a penalty is a negative number.</summary>
public sealed record KillSystemSO
{
    public AchievementSettingsBase[] KillsSystemSettings { get; init; } = [];
    public required int HeadshotsRequired { get; init; }
    public required int HeadShotMoneyReward { get; init; }
    public required int HeadShotFameReward { get; init; }

    /// <summary>A revenge is sworn after more deaths than this, the last <see cref="KillsFromOnePlayerRequired"/> by one enemy.</summary>
    public required int DeathsRequiredForRevenge { get; init; }
    public required int KillsFromOnePlayerRequired { get; init; }
    public required int RevengeMoneyReward { get; init; }
    public required int RevengeFameReward { get; init; }
    public required int KillFame { get; init; }
    public required int DeathFame { get; init; }
    public required int TeamMateKillFame { get; init; }

    /// <summary>Of what a held zone pays out, in whole fame: ground near the enemy's base is worth more than one's own.</summary>
    public required float ZoneFamePerMoney { get; init; }
}
