namespace Zarvel.Game.Combat;

/// <summary>Not built yet: a box that shots and blasts break. It takes no harm.</summary>
public sealed class Destructible : NetworkComponent, IDamageable
{
    /// <summary>What a frag grenade does to the box at the rim of its blast.</summary>
    public float GranadeDamage { get; init; }

    public void DealDamage(float damage)
    {
    }

    public void Regenerate(bool forcedRegeneration)
    {
    }
}
