namespace Zarvel.Game.Progression;

/// <summary>A mission in one of the player's slots, and how far he has come.</summary>
public sealed class ActiveMission
{
    public int SlotId;
    public Mission Mission = new();
    public int CurrentProgress;
    public long UtcEndTimeTicks;

    public DateTime UtcEndTime => new(UtcEndTimeTicks, DateTimeKind.Utc);
    public bool IsComplete => CurrentProgress >= Mission.MaxProgress;
}
