namespace Zarvel.Game.Match;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class MatchPlaceholder;
