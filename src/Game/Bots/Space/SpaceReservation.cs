/*
 * Answers from Enabled alone: free while enabled, occupied while disabled.
 */
namespace Zarvel.Game.Bots;

// SHELL(bots)
public sealed class SpaceReservation : Component
{
    public bool IsOccupiedByPlayerOrPawn(Vector3 position, int excludedOwnerSceneObjectId) => !Enabled;
}
