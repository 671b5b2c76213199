namespace Zarvel.Game.Network;

// What the peers that do not drive the animator make of what they are sent.
public sealed partial class ZarvelNetworkAnimator
{
    const int MaxBacklog = 256;

    readonly WireReader _received = new() { Strict = true };

    // A newcomer gets a fighter's state before it has his model. Dropped, a crouching fighter would stand there until he next moves.
    readonly List<Action> _backlog = [];

    protected override void ReadState(WireReader reader, bool full)
    {
        base.ReadState(reader, full);
        if (!full || reader.Remaining == 0)
            return;

        var state = reader.ReadRest().Span.ToArray();
        if (Animator is null)
            _backlog.Add(() => ApplyFullState(state));
        else
            ApplyFullState(state);
    }

    void ApplyFullState(byte[] state)
    {
        var reader = _received.Open(new Bytes(state));
        for (var layerId = 0; layerId < Animator!.Layers.Count; layerId++)
            ApplyState(reader.ReadInt(), reader.ReadFloat(), layerId, reader.ReadFloat());
        _parameters!.ReadParameters(reader);
    }

    void CatchUp()
    {
        foreach (var apply in _backlog)
            Log.Guard(apply, this);
        _backlog.Clear();
    }

    void Postpone(Bytes parameters, int stateHash = 0, float normalizedTime = 0, int layerId = -1, float weight = 0)
    {
        if (_backlog.Count is 0 or >= MaxBacklog)
            return;

        var copy = new Bytes(parameters.Span.ToArray());
        _backlog.Add(layerId < 0 ? () => HandleAnimParamsMsg(copy) : () => HandleAnimMsg(stateHash, normalizedTime, layerId, weight, copy));
    }

    void HandleAnimMsg(int stateHash, float normalizedTime, int layerId, float weight, Bytes parameters)
    {
        if (Animator is null)
        {
            Postpone(parameters, stateHash, normalizedTime, layerId, weight);
        }
        else if (!DrivenHere)
        {
            ApplyState(stateHash, normalizedTime, layerId, weight);
            HandleAnimParamsMsg(parameters);
        }
    }

    void HandleAnimParamsMsg(Bytes parameters)
    {
        if (_parameters is null)
            Postpone(parameters);
        else if (!DrivenHere)
            _parameters.ReadParameters(_received.Open(parameters));
    }

    void ApplyState(int stateHash, float normalizedTime, int layerId, float weight)
    {
        if ((uint)layerId >= Animator!.Layers.Count)
            throw new WireException($"The animator has no layer {layerId}.");

        if (stateHash != 0 && Animator.Enabled)
            Animator.Play(stateHash, layerId, normalizedTime);
        Animator.Layers[layerId].Weight = Maths.Clamp01(weight);
    }
}
