namespace Zarvel.Game.Match;

/// <summary>Not built yet: the ball of the ball mode and who carries it. There is none.</summary>
public sealed class BallManager : NetworkComponent
{
    public event Action? OnPlayerWithBallChange { add { } remove { } }

    public IReadOnlyList<BallSpawnPoint> ZoneSpawnPoints => [];

    public Component? Ball => null;
    public PlayerBallController? PlayerWithBall => null;
    public bool IsBallPickedUp => PlayerWithBall is not null;

    public void Unequip(bool setIsKinematic)
    {
    }
}
