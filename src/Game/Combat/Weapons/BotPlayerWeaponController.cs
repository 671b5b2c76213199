namespace Zarvel.Game.Combat;

/// <summary>A bot's one weapon, stepped on the server and always raised.</summary>
public sealed class BotPlayerWeaponController : PlayerWeaponController, IFrameStep
{
    public const WeaponSettingsSO.WeaponType DefaultWeapon = WeaponSettingsSO.WeaponType.Glock;

    [Inject] BotsWeaponsSettingsSO _botsWeaponsSettings = null!;

    protected override void OnStartServer()
    {
        Register(this);
        EquipWeapon(DefaultWeapon);
    }

    public void FrameStep()
    {
        if (IsServer)
            UpdateWeapons();
    }

    public void EquipWeapon(WeaponSettingsSO.WeaponType type)
    {
        if (Weapons.FirstWith(type, candidate => candidate.Settings.Weapon) is not { } weapon)
            return;

        SetEquippedWeapons([weapon.WeaponIndex]);
        weapon.SetPrimaryFireMode();
        weapon.ReadyWeapon();
        ResetAllWeapons();
    }

    public bool HasWeaponEquipped(WeaponSettingsSO.WeaponType type) => EquippedWeapons is [var only] && only.Settings.Weapon == type;

    /// <summary>None for a weapon that the bots' table leaves out. It is also their shopping list, so the pistol is never in it.</summary>
    public BotsWeaponSetting? GetBotsWeaponSettingForCurrentWeapon()
    {
        var weapon = CurrentSettings?.Weapon ?? WeaponSettingsSO.WeaponType.NoWeapon;
        var setting = _botsWeaponsSettings.Find(weapon);
        if (setting is null && weapon != DefaultWeapon)
            Log.Error($"No BotsWeaponSetting found {weapon}", this);
        return setting;
    }
}
