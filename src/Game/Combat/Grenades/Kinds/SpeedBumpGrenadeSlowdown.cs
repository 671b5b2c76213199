namespace Zarvel.Game.Combat;

/// <summary>A puddle that spreads at once, shrinks over its life, and slows the fighters who stand in it.</summary>
public sealed class SpeedBumpGrenadeSlowdown : NetworkComponent, IFrameStep
{
    const float SpreadSeconds = 0.1f;

    // Outlasts the next physics step, and makes the first strides out of the puddle slow too.
    const float SlowdownSeconds = 0.5f;

    public required LayerMask _layerMaskSo;
    public required SceneObject _puddlesContainer;
    public required SceneObject[] _puddles;
    public float _duration = 8;

    float _age;

    /// <summary>Which of the puddle's shapes is shown.</summary>
    [Synced(nameof(SyncPuddleIndex))] public int PuddleIndex { get; private set => Set(ref field, value); }

    protected override void OnCreated()
    {
        _puddlesContainer.LocalScale = Vector3.Zero;
        SyncPuddleIndex(PuddleIndex, PuddleIndex);
    }

    protected override void OnStartServer() => SyncPuddleIndex(PuddleIndex, App.Current.Random.Range(0, _puddles.Length));

    // Every peer sizes the puddle by its own clock, so the size needs no traffic.
    public void FrameStep()
    {
        _age += Time.Delta;
        var size = Math.Min(_age / SpreadSeconds, Maths.InverseLerp(_duration, SpreadSeconds, _age));
        _puddlesContainer.LocalScale = new Vector3(size);
        if (IsServer && _age >= _duration)
            NetworkManager.Despawn(SceneObject);
    }

    public void Slow(Collider wader)
    {
        if (IsServer && _layerMaskSo.Has(wader.SceneObject.Layer))
            wader.SceneObject.Root.Get<PlayerStateController>()?.ApplyState(PlayerStateType.Slowdown, SlowdownSeconds);
    }

    void SyncPuddleIndex(int old, int index)
    {
        PuddleIndex = index;
        for (var i = 0; i < _puddles.Length; i++)
            _puddles[i].Active = i == index;
    }
}
