namespace Zarvel.Game.Combat;

/// <summary>A wall that its owner carries or sets down. It stops bullets until its health is gone, and its colour tells how soon.</summary>
public sealed class Shield : NetworkComponent, IFrameStep
{
    const float ProbeLead = 0.1f;

    /// <summary>Smaller losses are the wear of being carried, which makes no sound.</summary>
    const float LeastAudibleHit = 2;

    static readonly float[] ProbeHeights = [0, 0.5f, 1];

    public required SceneObject _partLeft, _partRight;
    public required LayerMask _raycastMask;
    public required SceneObject _raycastPosition;
    public required float _partWidth;

    /// <summary>Shared by all its parts, and by no other shield.</summary>
    public required Material _material;

    [Inject] ShieldSettingsSO _shieldSettings = null!;

    Vector3 _ownerLastPosition;

    public event Action<PlayerShieldController>? OwnerSet;

    [Synced(nameof(SyncHealth))] public float Health { get; private set => Set(ref field, value); }

    /// <summary>A variable, so that a guest who joins later knows whose shield it is, even if it is his own.</summary>
    [Synced(nameof(SyncOwner))] public PlayerShieldController? Owner { get; private set => Set(ref field, value); }

    /// <summary>A shield that lay on the ground pays for the way that its owner has gone since, when he takes it up again.</summary>
    public void FrameStep()
    {
        if (!IsServer || !_shieldSettings.DealDamageWhenMoving || Owner is not { CarryingShield: true, SceneObject.Position: var position })
            return;
        if (position.Same(_ownerLastPosition))
            return;

        DealDamage(Vector3.Distance(position, _ownerLastPosition) * _shieldSettings.DamagePerMeter);
        _ownerLastPosition = position;
    }

    public void SetOwner(PlayerShieldController controller) => (Owner, _ownerLastPosition) = (controller, controller.SceneObject.Position);

    public void Initialize()
    {
        if (NotServer())
            return;
        SetHealth(_shieldSettings.Health);
    }

    public void DealDamage(float damage)
    {
        if (NotServer())
            return;
        if (_shieldSettings.DealDamageWhenStationary || Owner is { CarryingShield: true })
            SetHealth(Math.Max(Health - damage, 0));
    }

    public void Destroy()
    {
        if (NotServer())
            return;
        SetHealth(0);
    }

    /// <summary>Slides both sides out as far as the walls beside the shield allow.</summary>
    public void SetSize()
    {
        SetPartSize(_partLeft, -1);
        SetPartSize(_partRight, 1);
    }

    void SetPartSize(SceneObject part, int direction)
    {
        var width = _shieldSettings.MaxWidth;
        var origin = _raycastPosition.Position + _raycastPosition.Forward * ProbeLead;
        foreach (var height in ProbeHeights)
        {
            if (Physics.Cast(origin + Vector3.Up * height, _raycastPosition.Right * direction, width, _raycastMask) is { Found: true } wall)
                width = wall.Distance;
        }

        Log.Info($"side: {width}");
        part.LocalPosition = new(0, 0, (width - _partWidth) * -direction);
    }

    void SyncOwner(PlayerShieldController? old, PlayerShieldController? owner)
    {
        if (!owner.Exists())
            return;

        owner.SetShield(this);
        OwnerSet?.Invoke(owner);
    }

    void SetHealth(float health)
    {
        var old = Health;
        Health = health;

        // A server without a client of its own runs no hooks.
        if (!NetworkManager.IsClient && health != old)
            SyncHealth(old, health);
    }

    void SyncHealth(float old, float health)
    {
        if (health <= 0)
        {
            Post(new ShieldDestroyedEvent(this));
            return;
        }

        _material.Colour = _shieldSettings.HealthGradient.Evaluate(1 - health / _shieldSettings.Health);
        if (old - health >= LeastAudibleHit)
            Sounds.Cue("ShieldHit", SceneObject.Position);
    }
}
