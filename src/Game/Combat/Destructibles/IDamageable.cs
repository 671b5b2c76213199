namespace Zarvel.Game.Combat;

/// <summary>Something other than a fighter that bullets wear down.</summary>
public interface IDamageable
{
    void DealDamage(float damage);
}
