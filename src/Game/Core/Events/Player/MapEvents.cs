/*
 * Signals map view, pointer and obstacle changes as value messages; those without fields carry no
 * state, so a receiver learns only that they occurred.
 */
using Zarvel.Game.Standalone.ArenaMap;

namespace Zarvel.Game.Core;

public readonly record struct HideMapEvent;

public readonly record struct MapUpdatedEvent;

public readonly record struct ObstacleCreatedEvent(MapObstacle Obstacle);

/// <summary>
/// Has the same payload as ObstacleCreatedEvent; only the event type separates the two.
/// </summary>
public readonly record struct ObstacleDestroyedEvent(MapObstacle Obstacle);

/// <summary>The free grid positions among the obstacles changed.</summary>
public readonly record struct ObstaclesUpdatedEvent(IReadOnlyList<(int X, int Y, int Z)> AvailablePositions);

public readonly record struct PointerInvisibleEvent;

public readonly record struct PointerVisibleEvent;

public readonly record struct TurnOffMapViewEvent;

public readonly record struct TurnOnMapViewEvent;
