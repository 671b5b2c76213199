namespace Zarvel.Game.Player;

/// <summary>The path follower of a person's fighter: the stick always wins over it.</summary>
public sealed class LocalPlayerPathFollower : PlayerPathFollower
{
    [Subscribe]
    public void OnStartedFreeRun(StartedFreeRunEvent e) => StopMovement();

    [Subscribe]
    public void ModifyPathDestination(ModifyPathDestinationEvent e) => ModifyPathDestination(e.Destination);
}
