namespace Zarvel.Game.Combat;

/// <summary>Knocks out armour, shields and puddles in its reach, whoever owns them.</summary>
public sealed class GrenadeElectromagneticPulse : GranadeBase
{
    public override void Use()
    {
        if (NotServer())
            return;
        ApplyPulse();
        SendExplosionReq();
        base.Use();
    }

    void ApplyPulse()
    {
        foreach (var collider in CollidersInReach())
            collider.Get<IInterruptible>(In.Parents)?.Interrupt(InterruptionSource.ElectromagneticPulseGrenade);
    }
}
