namespace Zarvel.Game.Competition;

/// <summary>Offline the profile lives on the device alone, so there is nobody to tell.</summary>
public sealed class OfflinePlayerDataUpdater : IPlayerUpdater
{
    public void UpdatePlayerName(string userName, Action<bool>? callback = null)
    {
    }

    public void UpdatePlayerAvatarId(string avatarId)
    {
    }

    public void UpdatePlayerCharacter(string playerCharacter)
    {
    }
}
