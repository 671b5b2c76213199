namespace Zarvel.Game.Loadout;

/// <summary>So many kills without dying.</summary>
public sealed record KillSpreeAchievementData : KillAchievement;
