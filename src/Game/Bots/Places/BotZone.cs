namespace Zarvel.Game.Bots;

/// <summary>The places in one zone to which a bot may walk.</summary>
public sealed record BotZone(YardZone Zone, List<BotWaypoint> Waypoints);
