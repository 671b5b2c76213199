namespace Zarvel.Game.Loadout;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class LoadoutPlaceholder;
