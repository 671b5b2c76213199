namespace Zarvel.Game.Player;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class PlayerPlaceholder;
