namespace Zarvel.Game.Loadout;

/// <summary>The rules of one scoring system.</summary>
public record AchievementSettingsBase : GoogleSheetSettingsObject
{
    public virtual bool HasAchievent(Achievements id) => false;
}

/// <summary>The kill sprees.</summary>
public sealed record KillSpreeSO : AchievementSettingsBase
{
    public KillSpreeAchievementData[] KillAchievements { get; init; } = [];

    public override bool HasAchievent(Achievements id) => KillAchievements.Any(rule => rule.Achievement == id);
}

/// <summary>The multi-kills, smallest first.</summary>
public sealed record MultiKillSystemSO : AchievementSettingsBase
{
    public MultKillSystem.MultiKillAchievement[] Achievements { get; init; } = [];

    public override bool HasAchievent(Achievements id) => Achievements.Any(rule => rule.Achievement == id);
}
