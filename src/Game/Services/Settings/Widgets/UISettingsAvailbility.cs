/*
 * Follows both toggle events, the one posted on binding and the one posted on a press, so
 * visibility is right before any press.
 */
namespace Zarvel.Game.Services;

/// <summary>Shows the rows that it sits on only while a switch stands one way.</summary>
public sealed class UISettingsAvailbility : BusComponent
{
    public Setting _settingToMonitor;
    public WeaponSetting _weaponSettingToMonitor;
    public required bool _statusToMonitor;

    [Subscribe]
    public void OnToggleChanged(SettingToggleValueChangedEvent e) => Follow(e.Setting, e.Value);

    [Subscribe]
    public void OnToggleInitialized(SettingToggleValueInitializedEvent e) => Follow(e.Setting, e.Value);

    /// <summary>
    /// The underscore keeps the match to whole setting names: "All_ShootingStyleCasual" matches
    /// ShootingStyleCasual for whichever weapon or category precedes it.
    /// </summary>
    void Follow(string key, bool value)
    {
        if (key == $"{_settingToMonitor}" || key.EndsWith($"_{_weaponSettingToMonitor}", StringComparison.Ordinal))
            SceneObject.Active = value == _statusToMonitor;
    }
}
