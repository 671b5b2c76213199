namespace Zarvel.Game.Combat;

/// <summary>A kind of grenade; its name is its item id.</summary>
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
