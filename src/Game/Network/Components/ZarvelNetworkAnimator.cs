namespace Zarvel.Game.Network;

/// <summary>
/// Replicates an animator's states, parameters, triggers and speed from the peer that drives it. The animator may be swapped.
/// </summary>
public sealed partial class ZarvelNetworkAnimator : NetworkComponent, IPhysicsStep
{
    // A huge speed overflows the pose, and the hit boxes that follow it would be nowhere.
    const float FastestSpeed = 4;

    readonly WireWriter _block = new();
    AnimatorParameterBlock? _parameters;
    AnimatorLayerWatch[] _layers = [];
    bool _requestFullSync;
    float _previousSpeed;
    double _nextSendTime;

    /// <summary>The owning client drives the animator and the server relays; otherwise the server drives it.</summary>
    public bool ClientAuthority { get; init; }

    public Animator? Animator { get; private set; }

    public bool SendMessagesAllowed => (IsServer && (!ClientAuthority || Connection is null)) || DrivenHere;

    [Synced(nameof(OnAnimatorSpeedChanged))] public float AnimatorSpeed { get; private set => Set(ref field, value); }

    bool DrivenHere => ClientAuthority && HasAuthority;

    // Without an animator the server could not check a block, and a bad one passed on would cost the other clients their connection.
    bool TakesCommands => ClientAuthority && Animator is not null;

    /// <summary>Forgets what was sent, so every parameter goes out with the next check.</summary>
    public void SetAnimator(Animator animator)
    {
        // The values for a new model may arrive before the news of the model itself.
        if (Animator is not null && !SendMessagesAllowed)
            animator.TakeValuesOf(Animator);

        Animator = animator;
        _parameters = new AnimatorParameterBlock(animator);
        _layers = [.. animator.Layers.Select(_ => new AnimatorLayerWatch())];
        CatchUp();
    }

    public void RequestFullSync() => CmdRequestFullSync();

    public void PhysicsStep()
    {
        if (Animator is not { Enabled: true } animator || !SendMessagesAllowed)
            return;

        CheckSendRate();
        for (var layerId = 0; layerId < Math.Min(_layers.Length, animator.Layers.Count); layerId++)
        {
            if (_layers[layerId].CheckAnimStateChanged(animator.Layers[layerId], out var stateHash, out var normalizedTime))
                SendState(stateHash, normalizedTime, layerId);
        }

        CheckSpeed(animator.Speed);
    }

    protected override void WriteState(WireWriter writer, bool full)
    {
        base.WriteState(writer, full);
        if (!full || Animator is null)
            return;

        foreach (var layer in Animator.Layers)
        {
            writer.WriteInt(layer.InTransition ? layer.NextState : layer.State);
            writer.WriteFloat(layer.InTransition ? layer.NextPhase : layer.Phase);
            writer.WriteFloat(layer.Weight);
        }

        _parameters!.WriteAll(writer);
    }

    void CheckSendRate()
    {
        if (SyncInterval < 0 || Time.RealNow <= _nextSendTime)
            return;

        _nextSendTime = Time.RealNow + SyncInterval;
        _block.Clear();
        if (!_parameters!.WriteChanged(_block))
            return;

        if (IsServer)
            RpcOnAnimationParametersClientMessage(_block.Written);
        else
            CmdOnAnimationParametersServerMessage(_block.Written);
    }

    void SendState(int stateHash, float normalizedTime, int layerId)
    {
        _block.Clear();
        if (_requestFullSync)
            _parameters!.WriteAll(_block);
        else
            _parameters!.WriteChanged(_block);

        if (IsServer)
            RpcOnAnimationClientMessage(stateHash, normalizedTime, layerId, _layers[layerId].LayerWeight, _block.Written);
        else
            CmdOnAnimationServerMessage(stateHash, normalizedTime, layerId, _layers[layerId].LayerWeight, _block.Written);

        if (_requestFullSync)
            AnimatorSpeed = Animator!.Speed;
        _requestFullSync = false;
    }

    void CheckSpeed(float speed)
    {
        if (MathF.Abs(speed - _previousSpeed) <= AnimatorParameterBlock.Tolerance)
            return;

        _previousSpeed = speed;
        if (IsServer)
            AnimatorSpeed = speed;
        else
            CmdSetAnimatorSpeed(speed);
    }

    void OnAnimatorSpeedChanged(float old, float speed)
    {
        if (!IsServer && !DrivenHere)
            Animator?.Speed = speed;
    }

    [Command]
    void CmdOnAnimationServerMessage(int stateHash, float normalizedTime, int layerId, float weight, Bytes parameters)
    {
        if (Sent(stateHash, normalizedTime, layerId, weight, parameters))
            return;
        if (!TakesCommands)
            return;

        HandleAnimMsg(stateHash, normalizedTime, layerId, weight, parameters);
        RpcOnAnimationClientMessage(stateHash, normalizedTime, layerId, weight, parameters);
    }

    [Command]
    void CmdOnAnimationParametersServerMessage(Bytes parameters)
    {
        if (Sent(parameters))
            return;
        if (!TakesCommands)
            return;

        HandleAnimParamsMsg(parameters);
        RpcOnAnimationParametersClientMessage(parameters);
    }

    [Command]
    void CmdSetAnimatorSpeed(float newSpeed)
    {
        if (Sent(newSpeed))
            return;
        if (Animator is not null)
            AnimatorSpeed = Animator.Speed = Math.Clamp(newSpeed, 0, FastestSpeed);
    }

    [Command(AnyClient = true)]
    void CmdRequestFullSync()
    {
        if (Sent())
            return;
        _requestFullSync = true;
    }

    // On a host these values are the server's own from a frame ago, and would set its animator back.
    [ToAll]
    void RpcOnAnimationClientMessage(int stateHash, float normalizedTime, int layerId, float weight, Bytes parameters)
    {
        if (Sent(stateHash, normalizedTime, layerId, weight, parameters))
            return;
        if (!IsServer)
            HandleAnimMsg(stateHash, normalizedTime, layerId, weight, parameters);
    }

    [ToAll]
    void RpcOnAnimationParametersClientMessage(Bytes parameters)
    {
        if (Sent(parameters))
            return;
        if (!IsServer)
            HandleAnimParamsMsg(parameters);
    }
}
