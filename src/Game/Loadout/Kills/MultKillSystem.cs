namespace Zarvel.Game.Loadout;

// SHELL(career)
public class MultKillSystem
{
    public sealed class MultiKillAchievement;
}
