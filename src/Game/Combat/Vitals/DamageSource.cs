namespace Zarvel.Game.Combat;

/// <summary>What hurt a fighter.</summary>
public enum DamageSource
{
    Weapon,
    Grenade,
    EnemyZone,
    Suicide,
    Mine,
}
