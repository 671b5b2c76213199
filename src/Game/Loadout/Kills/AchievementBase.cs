namespace Zarvel.Game.Loadout;

// SHELL(career)
public class AchievementBase;
