namespace Zarvel.Game.Network;

// Triggers: the driving peer applies one at once, and every other peer when the call arrives.
public sealed partial class ZarvelNetworkAnimator
{
    public void SetTrigger(string triggerName) => SetTrigger(Animator.Hash(triggerName));

    public void SetTrigger(int hash)
    {
        if (!MayTrigger("set"))
            return;

        HandleAnimTriggerMsg(hash);
        if (ClientAuthority)
            CmdOnAnimationTriggerServerMessage(hash);
        else
            RpcOnAnimationTriggerClientMessage(hash);
    }

    public void ResetTrigger(string triggerName) => ResetTrigger(Animator.Hash(triggerName));

    public void ResetTrigger(int hash)
    {
        if (!MayTrigger("reset"))
            return;

        HandleAnimResetTriggerMsg(hash);
        if (ClientAuthority)
            CmdOnAnimationResetTriggerServerMessage(hash);
        else
            RpcOnAnimationResetTriggerClientMessage(hash);
    }

    bool MayTrigger(string verb)
    {
        if (ClientAuthority ? HasAuthority : IsServer)
            return true;

        Log.Warning(
            !ClientAuthority ? $"Tried to {verb} animation in the client for a server-controlled animator"
            : !IsClient ? $"Tried to {verb} animation in the server for a client-controlled animator"
            : $"Only the client with authority can {verb} animations",
            this);
        return false;
    }

    [Command]
    void CmdOnAnimationTriggerServerMessage(int hash)
    {
        if (Sent(hash))
            return;
        if (!ClientAuthority)
            return;

        if (!HasAuthority)
            HandleAnimTriggerMsg(hash);
        RpcOnAnimationTriggerClientMessage(hash);
    }

    [ToAll]
    void RpcOnAnimationTriggerClientMessage(int hash)
    {
        if (Sent(hash))
            return;
        if (!IsServer && !DrivenHere)
            HandleAnimTriggerMsg(hash);
    }

    void HandleAnimTriggerMsg(int hash)
    {
        if (Animator is { Enabled: true })
            Animator.SetTrigger(hash);
    }

    [Command]
    void CmdOnAnimationResetTriggerServerMessage(int hash)
    {
        if (Sent(hash))
            return;
        if (!ClientAuthority)
            return;

        if (!HasAuthority)
            HandleAnimResetTriggerMsg(hash);
        RpcOnAnimationResetTriggerClientMessage(hash);
    }

    [ToAll]
    void RpcOnAnimationResetTriggerClientMessage(int hash)
    {
        if (Sent(hash))
            return;
        if (!IsServer && !DrivenHere)
            HandleAnimResetTriggerMsg(hash);
    }

    void HandleAnimResetTriggerMsg(int hash)
    {
        if (Animator is { Enabled: true })
            Animator.ResetTrigger(hash);
    }
}
