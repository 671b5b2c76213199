namespace Zarvel.Game.Competition;

/// <summary>Sends changes of the profile to wherever it is kept.</summary>
public interface IPlayerUpdater
{
    void UpdatePlayerName(string userName, Action<bool>? callback = null);

    void UpdatePlayerAvatarId(string avatarId);

    void UpdatePlayerCharacter(string playerCharacter);
}
