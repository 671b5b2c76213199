namespace Zarvel.Game.Combat;

/// <summary>A box's place in its stack, on the server: those above a destroyed one slide down, and it waits on top to return.</summary>
public sealed class DestructiblePositioner : NetworkComponent
{
    const float ProbeLength = 4;

    public required LayerMask _raycastLayer;
    public DestructibleSO? _settings;
    DestructiblePositioner? _nextPostioner, _previousPostioner;

    /// <summary>The slot that it belongs in.</summary>
    public Vector3 DesiredPosition { get; private set; }

    /// <summary>By the collider, since a server makes no meshes.</summary>
    public Vector3 Size => Destructible.Collider.Bounds.Size;

    /// <summary>From where it is down to the lowest slot below it that no box fills.</summary>
    public Box FallSpace
    {
        get
        {
            var lowest = this;
            while (lowest._previousPostioner is { Destructible.IsAlive: false } below)
                lowest = below;
            var here = Destructible.Collider.Bounds;
            return here.Including(here with { Centre = here.Centre + lowest.DesiredPosition - SceneObject.Position });
        }
    }

    Destructible Destructible => field ??= SceneObject.Need<Destructible>();

    [Subscribe]
    public void OnRoundStarted(RoundStartedEvent e) => PutAt(DesiredPosition);

    public void SetAsNextPositoner(DestructiblePositioner? positioner)
    {
        if (!NotServer())
            _nextPostioner = positioner;
    }

    public void SetAsPreviousPositoner(DestructiblePositioner? positioner)
    {
        if (!NotServer())
            _previousPostioner = positioner;
    }

    /// <summary>The top of the stack.</summary>
    public DestructiblePositioner? GetLastPostioner() => NotServer() ? null : _nextPostioner?.GetLastPostioner() ?? this;

    public void MoveToLastPositionHierarchy()
    {
        if (GetLastPostioner() is not { } top)
            return;

        var topSlot = top.DesiredPosition;
        _previousPostioner?.SetAsNextPositoner(_nextPostioner ?? this);
        if (_nextPostioner is { } above)
        {
            above.SetAsPreviousPositoner(_previousPostioner);
            above.UpdateDesiredPositions(DesiredPosition);
            above.MoveNextToDesiredPositions();
            (top._nextPostioner, _previousPostioner, _nextPostioner) = (this, top, null);
        }

        DesiredPosition = topSlot;
        PutAt(top.SceneObject.Position + Vector3.Up * (top.Size.Y + Size.Y) / 2);
    }

    /// <summary>Takes a slot, and hands its own to the box above.</summary>
    public void UpdateDesiredPositions(Vector3 desiredPosition)
    {
        if (NotServer())
            return;

        _nextPostioner?.UpdateDesiredPositions(DesiredPosition);
        DesiredPosition = desiredPosition;
    }

    /// <summary>Slides this box and those above it into their slots, up to the first that is destroyed.</summary>
    public void MoveNextToDesiredPositions()
    {
        if (NotServer() || !Destructible.IsAlive)
            return;

        Tween.Kill(SceneObject);
        SceneObject.MoveTo(DesiredPosition, _settings?.FallingDownTimer ?? 1).With(_settings?.MovementEasing ?? Ease.Linear);
        _nextPostioner?.MoveNextToDesiredPositions();
    }

    protected override void OnStartServer()
    {
        (_nextPostioner, _previousPostioner) = (Neighbour(Vector3.Up), Neighbour(-Vector3.Up));
        DesiredPosition = SceneObject.Position;
        Register(this);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    DestructiblePositioner? Neighbour(Vector3 direction) =>
        Physics.Cast(Destructible.Collider.Bounds.Centre, direction, ProbeLength, _raycastLayer).Collider?.Get<DestructiblePositioner>();

    void PutAt(Vector3 position)
    {
        Tween.Kill(SceneObject);
        SceneObject.Position = position;
        Get<NetworkTransform>()?.Teleported();
    }
}
