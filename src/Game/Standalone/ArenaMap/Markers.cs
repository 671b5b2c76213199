namespace Zarvel.Game.Standalone.ArenaMap;

/// <summary>Marks the object that holds an arena's obstacles.</summary>
public sealed class ObstacleManager : Component;

/// <summary>Marks an object that moves from cell to cell.</summary>
public sealed class PathFindingMovement : Component;

/// <summary>Marks an object that chooses among an obstacle's corners.</summary>
public sealed class PlayerCornerSelection : Component;
