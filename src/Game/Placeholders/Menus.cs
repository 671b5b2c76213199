namespace Zarvel.Game.Menus;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class MenusPlaceholder;
