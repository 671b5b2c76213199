/*
 * Caches each switch on its first read from the preferences, and writes each change through to
 * them before announcing it by an event.
 */
namespace Zarvel.Game.Services;

/// <summary>The developers' switches between alternative behaviours, each kept as a preference under its own name.</summary>
public sealed class DebugOptionsManager
{
    readonly Dictionary<DebugOption, bool> _optionsValues = [];

    public bool GetValue(DebugOption option)
    {
        if (!_optionsValues.ContainsKey(option))
            Register(option);
        return _optionsValues[option];
    }

    public void SetValue(DebugOption option, bool value)
    {
        // Cache and preference are set before the event is posted, so a handler that calls
        // GetValue already sees the new value.
        _optionsValues[option] = value;
        Preferences.Set(option.ToString(), value ? 1 : 0);
        Post(new DebugOptionChangedEvent(option, value));
    }

    /// <summary>
    /// Overwrites the cached value with the stored one, where anything but 0 means on.
    /// </summary>
    public void Register(DebugOption option) =>
        _optionsValues[option] = Preferences.Get(option.ToString(), IsOnByDefault(option) ? 1 : 0) != 0;

    /// <summary>
    /// Counts only until a value is stored: AimAssist starts on, AimAssistDebugDraw off.
    /// </summary>
    static bool IsOnByDefault(DebugOption option) => option
        is DebugOption.HoldCrosshairRetraction
        or DebugOption.DistanceMultiplierCurve
        or DebugOption.OpenInventoryDuringRetraction
        or DebugOption.OpenInventoryWhenAiming
        or DebugOption.ReloadDuringRetraction
        or DebugOption.CoverSearchParallel
        or DebugOption.AimAssist
        or DebugOption.MoveCrosshairWhenLeaningOut
        or DebugOption.ReloadWithSwipeTap
        or DebugOption.DisableInventoryWheel
        or DebugOption.AutoFireReadyWeapon
        or DebugOption.FullAutoOnFingerUpDown;
}
