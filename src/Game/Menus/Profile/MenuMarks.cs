namespace Zarvel.Game.Menus;

/// <summary>Marks the choice of game modes.</summary>
public sealed class UIGameModeSlection : Component;

/// <summary>Marks a button that belongs to no area of the menu.</summary>
public sealed class UIMIscButton : Component;

/// <summary>Marks a weapon that the player owns.</summary>
public sealed class UIWeaponOwnedItem : Component;
