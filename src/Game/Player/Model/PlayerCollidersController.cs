namespace Zarvel.Game.Player;

/// <summary>Keeps the hit boxes of a fighter's model on their layer, and switches them off while he is dead.</summary>
public sealed class PlayerCollidersController : NetworkComponent
{
    PlayerTeamController _controller = null!;
    PlayerVitals _vitals = null!;
    List<BodyPart> _bodyParts = [];
    int _layer;

    /// <summary>Shows the renderers that hit boxes carry for debugging.</summary>
    public bool ShowCollidersRend { get; init; }

    public List<Collider> Colliders { get; private set; } = [];

    public void LoadColliders(SceneObject modelContainer)
    {
        _bodyParts = modelContainer.GetAll<BodyPart>(In.Children, inactive: true);
        Colliders = _bodyParts.ConvertAll(part => part.Collider);
        _layer = HasAuthority ? GameLayers.LocalPlayerCollider : GameLayers.PlayerCollider;
        foreach (var part in _bodyParts)
        {
            part.Get<Renderer>()?.Enabled = ShowCollidersRend;
            part.Initialize(_controller);
        }

        Get<NetworkTransform>()?.Remember(_bodyParts.Select(part => part.SceneObject));
        SetRaycastCollisionEnabled(true);
        OnAliveStatusUpdated();
    }

    /// <summary>A shot takes its shooter's own parts out of its way by putting them on the default layer.</summary>
    public void SetRaycastCollisionEnabled(bool enabled)
    {
        foreach (var part in _bodyParts)
            part.SceneObject.Layer = enabled ? _layer : GameLayers.Default;
    }

    public bool CollidersInteresct(Collider collider) => CollidersInteresct(collider.Bounds);

    public bool CollidersInteresct(Box bounds)
    {
        foreach (var own in Colliders)
        {
            if (own.Bounds.Intersects(bounds))
                return true;
        }

        return false;
    }

    public BodyPart? FindCachedBodyPart(BodyPart.BodyPartType type)
    {
        foreach (var part in _bodyParts)
        {
            if (part.Type == type)
                return part;
        }

        return null;
    }

    protected override void OnCreated()
    {
        _vitals = SceneObject.Need<PlayerVitals>();
        _controller = SceneObject.Need<PlayerTeamController>();
        _vitals.AliveStatusUpdatedEvent += OnAliveStatusUpdated;
        _controller.CharacterLoadedEvent += OnCharacterLoaded;
    }

    protected override void OnDestroyed()
    {
        _vitals.AliveStatusUpdatedEvent -= OnAliveStatusUpdated;
        _controller.CharacterLoadedEvent -= OnCharacterLoaded;
    }

    void OnCharacterLoaded(PlayerModelContainer container) => LoadColliders(container.SceneObject);

    void OnAliveStatusUpdated()
    {
        foreach (var collider in Colliders)
            collider.Enabled = _vitals.IsAlive;

        // The capsule stays upright where he fell, and would keep others out of that cover unseen.
        SceneObject.Need<CharacterController>().Passable = !_vitals.IsAlive;
    }
}
