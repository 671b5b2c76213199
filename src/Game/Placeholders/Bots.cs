namespace Zarvel.Game.Bots;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class BotsPlaceholder;
