namespace Zarvel.Game.Bots;

/// <summary>The invisible marker of a spot to which a bot is on its way.</summary>
public sealed class SpaceReservationPawn : Component
{
    /// <summary>0 while it waits in the pool.</summary>
    public int OwnerSceneObjectId { get; set; }
}
