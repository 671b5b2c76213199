namespace Zarvel.Game.Network;

/// <summary>
/// Whether the game plays by itself or with the backend. The bindings read it once, so a change counts from the next start.
/// </summary>
public static class ApplicationStartMode
{
    const string Key = "ApplicationStartModeKey";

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
