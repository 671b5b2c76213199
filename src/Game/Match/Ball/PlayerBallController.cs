namespace Zarvel.Game.Match;

/// <summary>Not built yet: how a fighter carries the ball. He never has it.</summary>
public class PlayerBallController : NetworkComponent
{
    public bool HasBall => false;

    /// <summary>Called whenever the fighter has a new model.</summary>
    public void ResetModel()
    {
    }
}
