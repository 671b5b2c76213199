namespace Zarvel.Game.Match;

/// <summary>Not built yet: how a fighter carries the ball. He never has it.</summary>
public class PlayerBallController : NetworkComponent
{
    public bool HasBall => false;
}
