namespace Zarvel.Game.Hud;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class HudPlaceholder;
