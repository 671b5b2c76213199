/*
 * Compares the shooting controller's aiming flag with the last one seen, on the server only, and
 * sets or clears the path follower's override just when it changes.
 */
namespace Zarvel.Game.Bots;

/// <summary>Keeps a bot from turning to where it walks while it aims.</summary>
public sealed class BotLookAroundController : NetworkComponent, IFrameStep
{
    [Inject] readonly BotPlayerShootingController _botPlayerShootingController = null!;
    [Inject] readonly BotPlayerPathFollower _botPlayerPathFollower = null!;

    bool _aiming;

    public void FrameStep()
    {
        if (!IsServer || _botPlayerShootingController.Aiming == _aiming)
            return;

        // Only a difference gets past the guard, so flipping the field makes it equal to Aiming
        // again.
        _aiming = !_aiming;
        if (_aiming)
            _botPlayerPathFollower.OverrideRotateToMovementDirection(false);
        else
            _botPlayerPathFollower.ClearOverrideRotateToMovementDirection();
    }
}
