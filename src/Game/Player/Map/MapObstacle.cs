namespace Zarvel.Game.Player;

/// <summary>Not built yet: an obstacle on the map grid.</summary>
public class MapObstacle;
