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

/// <summary>What a finished mission pays.</summary>
public readonly record struct MissionRewards(int Fame);

/// <summary>The grade of a mission.</summary>
public enum MissionRarity { Bronze, Silver, Gold }

/// <summary>How long a player has for a mission.</summary>
public enum MissionDuration { OneWeek, OneDay, OneMatch }
