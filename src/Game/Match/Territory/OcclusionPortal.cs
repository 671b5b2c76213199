namespace Zarvel.Game.Match;

/// <summary>Whether a doorway stands open to the eye. Nothing is culled by it; the door's picture follows it.</summary>
public sealed class OcclusionPortal : Component
{
    public bool Open { get; set; }
}
