namespace Zarvel.Game.Combat;

// SHELL(combat)
public sealed record GranadeSO;
