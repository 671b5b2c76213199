namespace Zarvel.Game.Combat;

/// <summary>Makes pellet patterns for a designer to pick from.</summary>
public abstract record WeaponShootingPatternSO
{
    public abstract List<Vector2> Shoot();
}
