using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>A place on the armory's walls: what hangs there, and in which group.</summary>
public abstract record ArmorySlot(WeaponDetailsWeaponIdentifier Item, Armory Armory);

/// <summary>The place of a gun.</summary>
public sealed record ArmoryWeapon(WeaponType WeaponType, Armory Armory) : ArmorySlot(new(WeaponType), Armory);

/// <summary>The place of a grenade.</summary>
public sealed record ArmoryGrenade(GrenadeType GrenadeType) : ArmorySlot(new(GrenadeType), Armory.Grenades);
