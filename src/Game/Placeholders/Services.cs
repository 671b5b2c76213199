namespace Zarvel.Game.Services;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class ServicesPlaceholder;
