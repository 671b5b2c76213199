/*
 * Listens to BallManager from Initialize until Dispose, and at each change moves the current
 * carrier to last before it raises its own event. A loose ball counts as a change too: when a
 * fighter drops it he is last and current is null, and when another then takes it, last is null.
 */
namespace Zarvel.Game.Match;

/// <summary>Knows who carries the ball, and who did before the last change of hands.</summary>
public sealed class BallOwnershipTracker(BallManager ballManager) : IInitialize, IDisposable
{
    public event Action? OnBallOwnershipChanged;

    public PlayerBallController? LastPlayerWithBall { get; private set; }
    public PlayerBallController? CurrentPlayerWithBall { get; private set; }

    public void Initialize() => ballManager.OnPlayerWithBallChange += OnPlayerWithBallChange;

    public void Dispose() => ballManager.OnPlayerWithBallChange -= OnPlayerWithBallChange;

    void OnPlayerWithBallChange()
    {
        (LastPlayerWithBall, CurrentPlayerWithBall) = (CurrentPlayerWithBall, ballManager.PlayerWithBall);
        OnBallOwnershipChanged?.Invoke();
    }
}
