namespace Zarvel.Game.Combat;

/// <summary>The part of a puddle that notices fighters, until a pulse switches it off.</summary>
public sealed class SlowdownTrigger : Component, ITriggerStay, IInterruptible
{
    SpeedBumpGrenadeSlowdown Slowdown => field ??= Get<SpeedBumpGrenadeSlowdown>(In.Parents)!;

    public void TriggerStay(Collider other) => Slowdown.Slow(other);

    public void Interrupt(InterruptionSource interruptionSource) => SceneObject.Active = false;
}
