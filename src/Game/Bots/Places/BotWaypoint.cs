namespace Zarvel.Game.Bots;

/// <summary>A point of walkable ground.</summary>
public readonly record struct BotWaypoint(Vector3 Position);
