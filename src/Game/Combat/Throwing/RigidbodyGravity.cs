namespace Zarvel.Game.Combat;

/// <summary>Lets a thrown body fall by the gravity of its throw instead of the world's.</summary>
public sealed class RigidbodyGravity : Component
{
    public Vector3 Acceleration
    {
        get => Get<RigidBody>()!.Gravity;
        set => Get<RigidBody>()!.Gravity = value;
    }
}
