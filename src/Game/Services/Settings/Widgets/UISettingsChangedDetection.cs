using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Services;

/// <summary>Stores every change at once. A value for all weapons, or for a category, goes to each weapon that it covers.</summary>
public sealed class UISettingsChangedDetection : BusComponent
{
    [Inject] WeaponsListSO _weaponsList = null!;

    readonly Dictionary<string, object> _changedSettings = [];

    [Subscribe]
    public void OnSliderValueChanged(SettingSliderValueChangedEvent e) => Store(e.Setting, e.Value);

    [Subscribe]
    public void OnToggleValueChanged(SettingToggleValueChangedEvent e) => Store(e.Setting, e.Value);

    public void ApplySettings()
    {
        SettingsManager.SetValues(_changedSettings);
        _changedSettings.Clear();
    }

    void Store(string key, object value)
    {
        _changedSettings[key] = value;

        // Weapons' names hold underscores too, so the setting is what follows the last one.
        var cut = key.LastIndexOf('_');
        if (cut > 0 && Enum.IsDefined(typeof(WeaponSetting), key[(cut + 1)..]))
        {
            foreach (var covered in CoveredBy(key[..cut]))
                _changedSettings[covered + key[cut..]] = value;
        }

        ApplySettings();
    }

    IEnumerable<string> CoveredBy(string prefix) => prefix == nameof(WeaponCategory.All)
        ? [.. Enum.GetNames<WeaponType>(), .. Enum.GetNames<WeaponCategory>()]
        : _weaponsList.WeaponsTppMode.Where(weapon => $"{weapon.Category}" == prefix).Select(weapon => $"{weapon.Weapon}");
}
