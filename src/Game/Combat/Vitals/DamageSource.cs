namespace Zarvel.Game.Combat;

/// <summary>What dealt a damage.</summary>
public enum DamageSource
{
    Weapon,
    Grenade,
    EnemyZone,
    Suicide,
    Mine,
}
