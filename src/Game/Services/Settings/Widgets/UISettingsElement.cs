using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Services;

/// <summary>A control that edits one setting: a general one, or one of whichever weapons are selected.</summary>
public abstract class UISettingsElement : BusComponent
{
    public Setting _setting;
    public WeaponSetting _weaponSetting;

    protected string SettingKey { get; private set; } = "";

    /// <summary>None until the element is bound to a key.</summary>
    protected SliderSettings? SliderSettings { get; private set; }

    protected override void OnStarted()
    {
        if (_setting != Setting.None)
            SetSettingKey(SettingsManager.GetCachedSettingKey(_setting));
    }

    [Subscribe]
    public void OnWeaponSettingSelected(UIWeaponSettingSelectedEvent e)
    {
        if (_weaponSetting != WeaponSetting.None)
            SetSettingKey(e.Category, e.Type);
    }

    public void SetSettingKey(WeaponCategory category, WeaponType weapon)
    {
        if (_weaponSetting == WeaponSetting.None)
            Log.Error($"The weapon setting of {SceneObject.Name} cannot be None.", this);
        else
            SetSettingKey(weapon == WeaponType.All ? $"{category}_{_weaponSetting}" : $"{weapon}_{_weaponSetting}");
    }

    public void SetSettingKey(string key)
    {
        SettingKey = key;
        SliderSettings = SettingsManager.GetSliderSettings(key);
        if (SliderSettings is null)
            Log.Info("No slider settings for " + key + " found, default vaules will be used");
        SliderSettings ??= new SliderSettings(key, MinValue: 0, MaxValue: 10, DefaultValue: 5);
        SetDefaultValue();
    }

    /// <summary>Shows what is stored under the key, without reporting a change.</summary>
    protected abstract void SetDefaultValue();
}
