namespace Zarvel.Game.Match;

/// <summary>Reports every fighter within reach of the ball who has a hand free for it.</summary>
public sealed class BallPickupTrigger : Component, ITriggerEnter, ITriggerStay
{
    public void TriggerEnter(Collider other) => TriggerStay(other);

    public void TriggerStay(Collider other)
    {
        var root = other.SceneObject.Root;
        if (root.Get<PlayerBallController>() is { } fighter && root.Get<PlayerShieldController>() is not { CarryingShield: true })
            Post(new ServerPlayerEnterBallTriggerEvent(fighter));
    }
}
