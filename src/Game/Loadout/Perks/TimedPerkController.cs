namespace Zarvel.Game.Loadout;

/// <summary>An ability that lasts for a while and then recharges. The server runs both clocks, through deaths and rounds.</summary>
public abstract class TimedPerkController : NetworkBusComponent, IPerkAbility, IFrameStep
{
    float _durationTimer;
    float _regainTimer;

    [Synced(nameof(SyncActivated))] protected bool Activated { get; private set => Set(ref field, value); }

    /// <summary>The share of the duration that is left while it is active, and of the recharge that is done afterwards.</summary>
    [Synced(nameof(SyncTimer))] public float TimerNormalized { get; private set => Set(ref field, value); } = 1;

    public abstract Perk Perk { get; }

    public abstract string Action { get; }

    public AbilityState State =>
        Activated ? AbilityState.AtWork(TimerNormalized, TextAtWork) : AbilityState.Recharging(TimerNormalized, RegainTime);

    protected abstract AbilityText TextAtWork { get; }

    protected abstract float Duration { get; }

    protected abstract float RegainTime { get; }

    public virtual void FrameStep()
    {
        if (!IsServer)
            return;

        if (!Activated)
            Recharge();
        else if (_durationTimer > 0)
            RunDown();
        else
            Activated = false;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _regainTimer = RegainTime;
    }

    /// <summary>Does nothing while the ability is active or recharges.</summary>
    protected void Activate()
    {
        if (Activated || _regainTimer < RegainTime)
            return;

        (_regainTimer, _durationTimer) = (0, Duration);
        Activated = true;
    }

    protected void Deactivate() => Activated = false;

    /// <summary>On every client.</summary>
    protected abstract void OnStatusChanged();

    /// <summary>On the owner's client.</summary>
    protected abstract void OnOwnTimerChanged();

    void RunDown()
    {
        _durationTimer = Math.Max(_durationTimer - Time.Delta, 0);
        TimerNormalized = _durationTimer / Duration;
    }

    void Recharge()
    {
        if (_regainTimer >= RegainTime)
            return;

        _regainTimer = Math.Min(_regainTimer + Time.Delta, RegainTime);
        TimerNormalized = _regainTimer / RegainTime;
    }

    void SyncActivated(bool old, bool activated) => OnStatusChanged();

    void SyncTimer(float old, float timer)
    {
        if (HasAuthority)
            OnOwnTimerChanged();
    }
}
