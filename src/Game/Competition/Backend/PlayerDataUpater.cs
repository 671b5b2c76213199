namespace Zarvel.Game.Competition;

/// <summary>Passes the player's new name on to wherever his profile is kept.</summary>
public sealed class PlayerDataUpater(IPlayerUpdater playerUpdater) : IInitialize, IDisposable
{
    public void Initialize() => Register(this);

    public void Dispose()
    {
        if (IsObjectRegistered(this)) UnRegister(this);
    }

    [Subscribe]
    public void OnUserNameUpdatedEvent(UserNameUpdatedEvent e) => playerUpdater.UpdatePlayerName(e.UserName);
}
