namespace Zarvel.Game.Combat;

/// <summary>The kinds of grenade. Stored as its number, so a new one goes to the end. The names are inventory item ids.</summary>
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
