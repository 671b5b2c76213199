namespace Zarvel.Game.Competition;

/// <summary>Tells whether this device has its simulated players yet.</summary>
public sealed class LocalBotProfileResolver
{
    public const string BotsIdLocation = LocalBotProfileManager.SaveKey;

    public bool IsSaveAvaialable => SavesManager.FileExists(BotsIdLocation);
}
