namespace Zarvel.Game.Services;

/// <summary>A section of the settings screen.</summary>
public enum SettingsSegment
{
    None,
    Movement,
    Shooting,
    Other,
    Misc,
}
