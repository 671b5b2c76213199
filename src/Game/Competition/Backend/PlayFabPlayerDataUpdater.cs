/*
 * Sends a new name to the backend and turns its two possible answers into the callback's flag,
 * logging either outcome.
 */
namespace Zarvel.Game.Competition;

/// <summary>Tells the backend the player's name. Avatar and character stay on the device.</summary>
public sealed class PlayFabPlayerDataUpdater(IProfileBackend backend) : IPlayerUpdater
{
    public void UpdatePlayerName(string userName, Action<bool>? callback = null) => backend.UpdateDisplayName(
        userName,
        displayName =>
        {
            callback?.Invoke(true);
            // This is the name from the backend's answer, not the one that was sent.
            Log.Info("The player's display name is now: " + displayName);
        },
        error =>
        {
            Log.Error(error.Message);
            callback?.Invoke(false);
        });

    public void UpdatePlayerAvatarId(string avatarId)
    {
    }

    public void UpdatePlayerCharacter(string playerCharacter)
    {
    }
}
