namespace Zarvel.Game.Network;

/// <summary>
/// Whether the game plays by itself or with the backend. The bindings read it once, so a change counts from the next start.
/// </summary>
public static class ApplicationStartMode
{
    const string Key = "ApplicationStartModeKey";

    /// <summary>Stored as its number, so a new one goes to the end.</summary>
    public enum StartMode { Offline, Online }

    public static StartMode Mode
    {
        get => (StartMode)Preferences.Get(Key, (int)StartMode.Offline);
        set
        {
            Preferences.Set(Key, (int)value);
            Preferences.Flush();
        }
    }
}
