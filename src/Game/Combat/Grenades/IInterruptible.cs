namespace Zarvel.Game.Combat;

/// <summary>Something that a pulse grenade knocks out.</summary>
public interface IInterruptible
{
    void Interrupt(InterruptionSource interruptionSource);
}
