namespace Zarvel.Game.Player;

/// <summary>What an electromagnetic pulse does to a fighter: it takes his armour and paralyses him.</summary>
public sealed class PlayerInterruptionHandler : NetworkComponent, IInterruptible
{
    const float ParalysisSeconds = 3;

    public void Interrupt(InterruptionSource source)
    {
        if (source != InterruptionSource.ElectromagneticPulseGrenade || !IsServer)
            return;

        SceneObject.Need<PlayerVitals>().DestroyArmor();
        SceneObject.Need<PlayerStateController>().ApplyState(PlayerStateType.Paralyzed, ParalysisSeconds);
    }
}
