/*
 * The server lists the fighters and grenades standing in the doorway as trigger events come in,
 * and in its frame step it writes one animator flag from that list and the lock. Peers that are
 * clients compare the flag with what they last showed, then switch the portal and play the sounds.
 * Owner and lock change through ServerUpdateOwnership and UpdateCloseStatus, which call the
 * handlers that Synced names, so the server also repaints. Looks depend on the local player's team
 * and are worked out on the peer itself.
 */
namespace Zarvel.Game.Match;

/// <summary>A door that, unless locked, opens for its owner's fighters and grenades, or without an owner for anybody.</summary>
public sealed class TerritoryGate : NetworkComponent, IFrameStep, ITriggerEnter, ITriggerExit
{
    public const string DoorOpenAnimatorState = "DoorFriendlyIdle";
    /// <summary>
    /// Despite its name this is the animator parameter that SetBool and GetBool use; the state to
    /// wait for is the one above.
    /// </summary>
    public const string DoorOpenAnimationName = "Open";

    static readonly int DoorOpenAnimatorHash = Animator.Hash(DoorOpenAnimationName);
    static readonly int DoorOpenStateHash = Animator.Hash(DoorOpenAnimatorState);

    [Inject] TeamManager _teamManager = null!;

    readonly List<Collider> _collidersInTrigger = [];
    /// <summary>
    /// One slot is enough, because only whether the overlap count exceeds zero is read.
    /// </summary>
    readonly Collider[] _overlappingColliders = new Collider[1];
    /// <summary>
    /// What this peer last showed. It differs from IsOpening just while a change still has to be
    /// played.
    /// </summary>
    bool _isPlayingAnimationOpen;

    [Synced(nameof(SyncGateOwhership))] public Ownership Owneship { get; private set => Set(ref field, value); }

    /// <summary>Locked.</summary>
    [Synced(nameof(SyncGateStatus))] public bool Closed { get; private set => Set(ref field, value); }

    [Synced(nameof(SyncAnimationOpen))] public bool Opened { get; private set => Set(ref field, value); }

    /// <summary>While nothing on these layers is near, whoever is thought to stand in the gate is forgotten.</summary>
    public required LayerMask Mask { private get; init; }

    public Collider[] Colliders { private get; init; } = [];
    public SceneObject[] GatesOpenedElements { private get; init; } = [];
    public SceneObject[] GatesClosedElements { private get; init; } = [];
    public MaterialData[] MaterialsTochange { private get; init; } = [];
    public OcclusionPortal? OcclusionPortal { get; init; }
    public Emitter? OpenSoundEmitter { private get; init; }
    public Emitter? CloseSoundEmitter { private get; init; }

    /// <summary>The server's word, which reaches the clients with the animator.</summary>
    public bool IsOpening => Animator.GetBool(DoorOpenAnimatorHash);

    Animator Animator => field ??= SceneObject.Need<Animator>();
    Collider TriggerCollider => field ??= SceneObject.Need<Collider>();

    /// <summary>
    /// The owner is tested on entering, the lock in FrameStep. So a fighter who walks up to his own
    /// locked gate is listed at once, and the gate opens when it is unlocked, without his stepping
    /// out and in again.
    /// </summary>
    public void TriggerEnter(Collider other)
    {
        if (IsServer && PlayerOf(other) is { } player && (Owneship == Ownership.Neutral || player.Team == Owneship))
            _collidersInTrigger.Add(other);
    }

    public void TriggerExit(Collider other) => _collidersInTrigger.Remove(other);

    public void FrameStep()
    {
        if (IsServer)
        {
            // Pruning comes first, so that a visitor destroyed inside the trigger, for whom no
            // exit may come, does not hold the door open. Bodies stay listed but are tested each
            // frame, since a fighter can fall after he has entered.
            RemoveAllDestroyedColliders();
            Animator.SetBool(DoorOpenAnimatorHash, !Closed && _collidersInTrigger.Exists(static visitor => !IsBody(visitor)));
        }

        HandleAnimation();
    }

    public void ServerUpdateOwnership(Ownership ownership)
    {
        if (NotServer())
            return;
        // The handler does not read its old value, so Neutral serves here.
        SyncGateOwhership(Ownership.Neutral, ownership);
    }

    public void UpdateCloseStatus(bool status)
    {
        if (NotServer())
            return;
        SyncGateStatus(Closed, status);
    }

    /// <summary>To the other team it always looks locked.</summary>
    public void UpdateVisuals()
    {
        // A neutral gate looks open even when locked. With an owner, a fighter of the other team
        // gets open false and closed true; the owner's own fighter gets open true, and closed true
        // as well if the gate is locked. Until there is a local player the elements stay as they
        // are.
        if (Owneship == Ownership.Neutral)
            SetVisuals(openVisual: true, closedViuals: false);
        else if (LocalPlayerTeamController.LocalController is { } local)
            SetVisuals(openVisual: local.Team == Owneship, closedViuals: Closed || local.Team != Owneship);
    }

    /// <summary>
    /// Goes by the lock alone, whoever owns the gate or looks at it.
    /// </summary>
    public void UpdateGateElements() => SetVisuals(!Closed, Closed);

    public void SetVisuals(bool openVisual, bool closedViuals)
    {
        foreach (var element in GatesOpenedElements)
            element.Active = openVisual;
        foreach (var element in GatesClosedElements)
            element.Active = closedViuals;
    }

    public void SetUpGates(bool enable) => SetColliderStatus(enable);

    public void SetColliderStatus(bool enabled)
    {
        foreach (var collider in Colliders)
            collider.Enabled = enabled;
    }

    /// <summary>
    /// Runs the handler with the present owner, so that elements and materials fit it before any
    /// change arrives.
    /// </summary>
    protected override void OnCreated() => SyncGateOwhership(Ownership.Neutral, Owneship);

    /// <summary>
    /// A grenade counts as its thrower and opens his team's gates. If he is no longer in the match
    /// the lookup gives null, and the grenade is not listed.
    /// </summary>
    PlayerTeamController? PlayerOf(Collider visitor) => visitor.Get<PlayerTeamController>(In.Parents)
        ?? (visitor.Get<GranadeBase>() is { } grenade ? _teamManager.GetPlayer(grenade.OwnerNetId) : null);

    void RemoveAllDestroyedColliders()
    {
        _collidersInTrigger.RemoveAll(static collider => IsColliderDestroyed(collider));
        if (_collidersInTrigger is [var first, ..] && !IsColliderInside(first))
            _collidersInTrigger.Clear();
    }

    /// <summary>Whoever has fallen in a doorway does not hold it open for his enemies.</summary>
    static bool IsBody(Collider visitor) => visitor is CharacterController { Passable: true };

    static bool IsColliderDestroyed(Collider collider) => !collider.Exists();

    /// <summary>It asks only whether anything is near, which is enough to notice a missed exit.</summary>
    bool IsColliderInside(Collider collider)
    {
        var near = new Box(SceneObject.Position, 2 * TriggerCollider.Bounds.Half);
        return !IsColliderDestroyed(collider) && Physics.Overlap(near, SceneObject.Rotation, Mask, _overlappingColliders) > 0;
    }

    /// <summary>A door that has begun to open finishes that before it closes.</summary>
    void HandleAnimation()
    {
        // Acts on a change, not on a state, and without a portal neither picture nor sound
        // follows. While the opening state has not played through, the two flags go on differing,
        // so closing is tried again each frame. If the server opens the door again meanwhile, they
        // agree and nothing is played.
        if (!IsClient || OcclusionPortal is null || IsOpening == _isPlayingAnimationOpen)
            return;
        if (IsOpening)
            OnAnimationOpen();
        else if (Animator.Layers[0] is { Phase: >= 1 } layer && layer.State == DoorOpenStateHash)
            OnAnimationClose();
    }

    void OnAnimationOpen()
    {
        OcclusionPortal!.Open = _isPlayingAnimationOpen = true;
        OpenSoundEmitter?.Play();
    }

    void OnAnimationClose()
    {
        OcclusionPortal!.Open = _isPlayingAnimationOpen = false;
        CloseSoundEmitter?.Play();
    }

    /// <summary>
    /// The property is assigned first, because UpdateVisuals reads it and not the argument.
    /// </summary>
    void SyncGateOwhership(Ownership oldValue, Ownership newValue)
    {
        Owneship = newValue;
        UpdateVisuals();
        foreach (var material in MaterialsTochange)
            material.UpdateRender(newValue);
    }

    void SyncGateStatus(bool oldValue, bool newValue)
    {
        Closed = newValue;
        UpdateVisuals();
    }

    void SyncAnimationOpen(bool oldValue, bool newValue) => Opened = newValue;
}
