namespace Zarvel.Engine;

/// <summary>Which colliders a query may find.</summary>
/// <param name="Layers">One bit for each layer.</param>
/// <param name="Triggers">Whether trigger volumes count.</param>
/// <param name="Asker">A moving collider meets neither itself nor those that it ignores.</param>
readonly record struct CollisionFilter(uint Layers, bool Triggers, Collider? Asker = null)
{
    public bool Admits(Collider collider) => Asker is null || (Asker != collider && !Asker.Ignores(collider) && !collider.Ignores(Asker));
}
