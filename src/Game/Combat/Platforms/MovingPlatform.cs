namespace Zarvel.Game.Combat;

/// <summary>A platform that the server's animator moves. No arena has one.</summary>
public sealed class MovingPlatform : NetworkComponent, ILateStep
{
    /// <summary>Of the layer on which fighters recognise it.</summary>
    public const string LayerName = nameof(GameLayers.MovingPlatform);

    Vector3 _lastPosition;
    Animator? _animator;

    /// <summary>From where it is back to where it was a frame ago.</summary>
    public Vector3 LastFrameMove { get; private set; }

    public void LateStep() => (LastFrameMove, _lastPosition) = (_lastPosition - SceneObject.Position, SceneObject.Position);

    protected override void OnCreated()
    {
        _lastPosition = SceneObject.Position;
        _animator = Get<Animator>();
        if (_animator is null)
            Log.Error("Animator not found in MovingPlatform", this);
        else if (!IsServer)
            _animator.Enabled = false;
    }

    protected override void OnStartServer() => _animator?.Enabled = true;
}
