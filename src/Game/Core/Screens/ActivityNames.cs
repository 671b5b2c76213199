namespace Zarvel.Game.Core;

/// <summary>The paths of the screens that the services open.</summary>
public static class ActivityNames
{
    public const string InputSettings = "UI/Activities/InputSettingsActivity";
    public const string DevToDevRemoteConfig = "UI/Activities/Debug/DevToDevRemoteConfigActivity";
}
