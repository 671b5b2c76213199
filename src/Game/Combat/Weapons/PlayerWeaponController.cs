namespace Zarvel.Game.Combat;

// SHELL(combat)
public abstract class PlayerWeaponController : NetworkComponent
{
    public Weapon? CurrentWeapon { get; }
    public WeaponSettingsSO? CurrentSettings => CurrentWeapon?.Settings;
    public bool ChangingWeapon { get; }
}
