namespace Zarvel.Game.Combat;

/// <summary>The kinds of grenade. The names are inventory item ids.</summary>
public enum GrenadeType
{
    Explosion,
    Flash,
    Scan,
    Smoke,
    Ball,
    ElectromagneticPulse,
    SpeedBump,
}
