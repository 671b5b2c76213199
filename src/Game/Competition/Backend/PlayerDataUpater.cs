namespace Zarvel.Game.Competition;

/// <summary>Passes the player's new name on to wherever his profile is kept.</summary>
public sealed class PlayerDataUpater(IPlayerUpdater playerUpdater) : BusService
{
    [Subscribe]
    public void OnUserNameUpdatedEvent(UserNameUpdatedEvent e) => playerUpdater.UpdatePlayerName(e.UserName);
}
