namespace Zarvel.Game.Match;

/// <summary>The point in a fight zone at which the HUD points while that zone is the next to take.</summary>
public sealed class YardPointer : Component
{
    public Ownership TeamOwnership { get; set; }

    /// <summary>The zone's number, from 1 at the local team's end.</summary>
    public int YardPoints { get; set; }
}
