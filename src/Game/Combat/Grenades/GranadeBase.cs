namespace Zarvel.Game.Combat;

/// <summary>A thrown grenade. The server burns its fuse, lets it land if it must, and then uses it.</summary>
public abstract class GranadeBase : NetworkComponent
{
    public const string CountdownParamKey = "FragCntDwn";

    const int CountdownSteps = 3;
    const float LandingAllowanceSeconds = 4;
    const float RestingSpeed = 0.8f;

    public Emitter? _countdownSoundEmitter;

    public required GranadeSO Settings { get; init; }

    /// <summary>The share of the fuse that has burnt.</summary>
    [Synced] public float Timer { get; private set => Set(ref field, value); }

    /// <summary>The thrower's mapped network id.</summary>
    public uint OwnerNetId { get; private set; }

    protected int GrenadeLevel { get; private set; }

    bool Landed => Get<GrenadeCollisionChecker>() is { IsInCollision: true } contacts
        && (contacts.IsInCollisionWithFloor || Get<RigidBody>()!.Velocity.Length() < RestingSpeed);

    public void SetGrenadeOwner(uint ownerNetId) => OwnerNetId = ownerNetId;

    public void SetGrenadeLevel(int grenadeLevel) => GrenadeLevel = grenadeLevel;

    /// <summary>Lights a fuse of so many seconds.</summary>
    public void Activate(float currentTimer)
    {
        if (NotServer())
            return;
        SetTimerOff(currentTimer);
    }

    public void SetTimerOff(float timer) => Run(GrenadeTimer(timer));

    /// <summary>Does what this kind is for, and takes the grenade away on every peer.</summary>
    public virtual void Use()
    {
        if (NotServer())
            return;
        NetworkManager.Despawn(SceneObject);
    }

    [Command]
    public void Deactivate()
    {
        if (Sent())
            return;
        StopRoutines();
        Log.Info("Grenade Deactivated");
        NetworkManager.Despawn(SceneObject);
    }

    /// <summary>Has every client show this kind's explosion.</summary>
    protected void SendExplosionReq()
    {
        if (NotServer())
            return;
        Post(new ServerGrenadeExplosionEvent(OwnerNetId, this));
    }

    /// <summary>Valid until the next grenade goes off.</summary>
    protected ReadOnlySpan<Collider> CollidersInReach()
    {
        var found = App.Current.One<Scratch>().Found;
        return found.AsSpan(0, Physics.Overlap(SceneObject.Position, Settings.ExplosionRadius, LayerMask.All, found));
    }

    IEnumerator<Wait> GrenadeTimer(float explosionDelay)
    {
        var count = CountdownSteps;
        _countdownSoundEmitter?.Set(CountdownParamKey, count);
        _countdownSoundEmitter?.Play();
        for (var left = explosionDelay; left > 0;)
        {
            yield return Wait.Frame;
            left -= Time.Delta;
            if (count > 0 && left <= explosionDelay * count / (CountdownSteps + 1))
                _countdownSoundEmitter?.Set(CountdownParamKey, --count);
            Timer = 1 - left / explosionDelay;
        }

        for (var left = LandingAllowanceSeconds; Settings.ActivateAfterLanding && left > 0 && !Landed; left -= Time.Delta)
            yield return Wait.Frame;
        Use();
    }

    sealed class Scratch
    {
        // A scan reaches every body part of every fighter and half the arena besides.
        public Collider[] Found { get; } = new Collider[512];
    }
}
