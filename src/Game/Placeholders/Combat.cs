namespace Zarvel.Game.Combat;

// SHELL(lead): keeps the namespace alive until its first type lands.
public static class CombatPlaceholder;
