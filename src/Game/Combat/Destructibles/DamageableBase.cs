namespace Zarvel.Game.Combat;

/// <summary>A base for networked things that only the server may damage.</summary>
public abstract class DamageableBase : NetworkComponent
{
    public virtual void DealDamage(float damage) => NotServer();
}
