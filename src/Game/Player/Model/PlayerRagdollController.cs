namespace Zarvel.Game.Player;

/// <summary>Lets a character's model fall limp when its fighter dies, and hands it back to the animator when he returns.</summary>
public sealed class PlayerRagdollController : BusComponent
{
    const float HitReach = 0.1f;

    Animator _animator = null!;
    Ragdoll _ragdoll = null!;
    List<BodyPart> _parts = [];
    PlayerRuntimeIdentity? _runtimeIdentity;

    [Subscribe]
    public void OnPlayerKilled(PlayerKilledEvent e)
    {
        if (_runtimeIdentity?.MappedNetId != e.VictimNetId)
            return;

        SetRagdollEnabled(true);
        if (!e.RagdollForce.Position.Same(Vector3.Zero))
            ApplyForce(e.RagdollForce);
    }

    /// <summary>
    /// A fighter who is placed for a new round stands up too, though he only counts as alive once he has chosen his hero.
    /// </summary>
    [Subscribe]
    public void OnPlayerStateUpdated(PlayerStateUpdatedEvent e)
    {
        if (e.SceneObjectId == SceneObject.Root.Id && e.CurrentState != PlayerTeamController.PlayerState.Dead)
            SetRagdollEnabled(false);
    }

    public void SetRagdollEnabled(bool enabled)
    {
        if (!Enabled)
            return;

        _ragdoll.Limp = enabled;
        _animator.Enabled = !enabled;
    }

    /// <summary>A hit that lies beside the body only lifts it.</summary>
    public void ApplyForce(RagdollForce force)
    {
        foreach (var part in _parts)
        {
            if (Vector3.Distance(part.Collider.ClosestPoint(force.Position), force.Position) > HitReach)
                continue;

            _ragdoll.Push(force.Direction * force.WeaponForce.Force, force.Position);
            break;
        }

        _ragdoll.PushAll(Vector3.Up * force.WeaponForce.UpwardsModifier);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _animator = SceneObject.Need<Animator>();
        _ragdoll = SceneObject.Need<Ragdoll>();
        _parts = SceneObject.GetAll<BodyPart>(In.Children);
        _runtimeIdentity = Get<PlayerRuntimeIdentity>(In.Parents);
    }

    /// <summary>Somebody who joins late has missed the death.</summary>
    protected override void OnStarted()
    {
        if (_runtimeIdentity?.TeamController.State == PlayerTeamController.PlayerState.Dead)
            SetRagdollEnabled(true);
    }
}
