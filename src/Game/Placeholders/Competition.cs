namespace Zarvel.Game.Competition;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class CompetitionPlaceholder;
