namespace Zarvel.Game.Progression;

/// <summary>Not built yet: a task and its reward. This is what the list of missions shows of it.</summary>
public sealed record Mission
{
    public string DisplayedName { get; init; } = "";
    public MissionRarity Rarity { get; init; }
    public MissionDuration Duration { get; init; }
    public int MaxProgress { get; init; } = 1;
    public string IconSpriteRes { get; init; } = "";
    public MissionRewards Rewards { get; init; }
}

public readonly record struct MissionRewards(int Fame);

public enum MissionRarity { Bronze, Silver, Gold }

public enum MissionDuration { OneWeek, OneDay, OneMatch }
