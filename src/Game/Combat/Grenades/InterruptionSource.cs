namespace Zarvel.Game.Combat;

/// <summary>What knocked something out.</summary>
public enum InterruptionSource
{
    ElectromagneticPulseGrenade,
}
