namespace Zarvel.Game.Combat;

/// <summary>Knows what a grenade touches.</summary>
public sealed class GrenadeCollisionChecker : Component, IContactListener
{
    public required LayerMask _floor;
    public Emitter? _bounceSoundEmitter;

    readonly List<Collider> _collisionColliders = new(3);

    public bool IsInCollision => _collisionColliders.Count > 0;
    public bool IsInCollisionWithFloor => _collisionColliders.Exists(IsFloor);

    // Kept, since a grenade that waits to land asks in every frame.
    Predicate<Collider> IsFloor => field ??= touched => _floor.Has(touched.SceneObject.Layer);

    public void ContactBegan(Collider other)
    {
        _bounceSoundEmitter?.Play();
        if (!_collisionColliders.Contains(other))
            _collisionColliders.Add(other);
    }

    public void ContactEnded(Collider other) => _collisionColliders.Remove(other);

    protected override void OnDisabled() => _collisionColliders.Clear();
}
