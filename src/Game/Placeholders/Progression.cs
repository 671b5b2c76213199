namespace Zarvel.Game.Progression;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class ProgressionPlaceholder;
