namespace Zarvel.Game.Combat;

// SHELL(combat)
public class Weapon
{
    public WeaponSettingsSO Settings { get; } = new();
    public bool Reloading { get; }
    public bool UsingSecondaryFireMode { get; }
}
