namespace Zarvel.Content;

/// <summary>A place in a room that tells the hero standing on it how to pose, and which colour to wear.</summary>
public sealed class StageSpot : Component
{
    /// <summary>None: the hero's own.</summary>
    public string? Pose { get; init; }

    public Func<bool> IsFriendly { get; init; } = () => true;
}
