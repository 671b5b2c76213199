namespace Zarvel.Game.Progression;

/// <summary>A mission in one of the player's slots, and how far he has come.</summary>
public sealed class ActiveMission
{
    public int SlotId { get; init; }

    /// <summary>Saved whole, so that a change of the list leaves the missions alone that were handed out.</summary>
    public required Mission Mission { get; init; }

    public int CurrentProgress { get; set; }
    public bool IsClaimed { get; set; }
    public long UtcEndTimeTicks { get; set; }

    /// <summary>When its time is up it starts again, rather than giving way to the next.</summary>
    public bool PermanentUntilComplete { get; init; }

    public DateTime UtcEndTime
    {
        get => new(UtcEndTimeTicks, DateTimeKind.Utc);
        set => UtcEndTimeTicks = value.Ticks;
    }

    public bool IsComplete => CurrentProgress >= Mission.MaxProgress;

    public bool CanClaim() => IsComplete && !IsClaimed;

    public bool IsOutdated(DateTime utcNow) => Mission.Duration != MissionDuration.OneMatch && utcNow > UtcEndTime;

    public void IncrementProgress(int count)
    {
        if (!IsComplete)
            CurrentProgress = Math.Min(Mission.MaxProgress, CurrentProgress + count);
    }

    public void SetClaimed() => IsClaimed = true;
}

/// <summary>The saved slots, and how many missions were ever handed out and claimed.</summary>
public sealed class MissionsState
{
    public List<ActiveMission?> ActiveMissions = [];
    public int CreatedMissionCount;
    public int CompleteMissionCount;
}
