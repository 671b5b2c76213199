namespace Zarvel.Game.Player;

// SHELL(mover)
public readonly record struct CoverMoveData;
