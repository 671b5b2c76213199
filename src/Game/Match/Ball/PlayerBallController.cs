namespace Zarvel.Game.Match;

/// <summary>Not built yet: how a fighter carries the ball.</summary>
public class PlayerBallController;
