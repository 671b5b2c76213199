namespace Zarvel.Game.Loadout;

/// <summary>A feat of so many kills. Each player has his own copy, which counts how often he did it.</summary>
public record KillAchievement : AchievementBase
{
    public required int RequiredKills { get; init; }
    public int Counter { get; private set; }

    public void SetCounter(int counter) => Counter = counter;

    public void PassAchievement() => Counter++;

    public virtual void ResetData() => Counter = 0;
}
