namespace Zarvel.Game.Combat;

/// <summary>Passes the bullets and pulses that meet one part of a shield on to the whole.</summary>
public sealed class ShieldCollider : Component, IDamageable, IInterruptible
{
    Shield _shield = null!;

    public void DealDamage(float damage) => _shield.DealDamage(damage);

    public void Interrupt(InterruptionSource interruptionSource) => _shield.Destroy();

    protected override void OnCreated() => _shield = SceneObject.Need<Shield>(In.Parents);
}
