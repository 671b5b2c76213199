namespace Zarvel.Game.Player;

// SHELL(mover)
public class ObstacleData;
