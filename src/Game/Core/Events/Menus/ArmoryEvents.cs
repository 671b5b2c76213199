namespace Zarvel.Game.Core;

/// <summary>Request from the main menu to open the armory.</summary>
public readonly record struct ArmoryViewRequestEvent;

/// <summary>Request to focus one weapon type in the armory (tutorial step).</summary>
public readonly record struct ArmoryWeaponViewRequestEvent(WeaponSettingsSO.WeaponType WeaponType);

/// <summary>Request to open a weapon's details in the armory (from the match rewards screen).</summary>
public readonly record struct ArmoryShowWeaponDetailsEvent(WeaponIdentifier WeaponIdentifier);

/// <summary>The main-menu armory camera moved to an armory view.</summary>
public readonly record struct ArmoryViewSelectedEvent(Armory Armory);

public readonly record struct ExitArmoryViewEvent;

/// <summary>The weapon details view closed.</summary>
public readonly record struct ExitWeaponDetailsEvent;

/// <summary>The weapon details view opened with a target to show.</summary>
public readonly record struct WeaponDetailsEvent(SceneObject? Target);
