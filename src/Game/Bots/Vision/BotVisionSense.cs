/*
 * Tracks on the server which players a bot has a clear line to, and posts an event with the result
 * of each test. Players enter the list at start or when their model loads, and leave it with their
 * team. PhysicsStep walks the list in turn, a few entries per round with a pause between rounds.
 * Each target stores the bare line of sight, while the posted event also demands that the target
 * lies in front of the bot's body. Death and disabling wipe what was seen.
 */
using System.Runtime.InteropServices;

namespace Zarvel.Game.Bots;

/// <summary>A bot's eye. It tests a few players at a time, head to head, which spreads the cost over many physics steps.</summary>
public sealed class BotVisionSense : Component, IPhysicsStep
{
    /// <summary>About 72 degrees to either side.</summary>
    const float LeastDotInView = 0.3f;
    /// <summary>
    /// Radius of the sphere around the bot's own eye in which a blocker calls for the cast back.
    /// </summary>
    const float HeadRadius = 0.5f;

    /// <summary>What blocks the line of sight.</summary>
    public required LayerMask VisibilityLayerMask { private get; init; }

    /// <summary>Smoke and the like, in which a head may be.</summary>
    public required LayerMask VisibilityBlockerLayerMask { private get; init; }

    /// <summary>A cast does not see the blocker in which it starts; with this, the way back is then tested too.</summary>
    public bool RaycastBothDirections { private get; init; }
    public bool RaycastEnemies { private get; init; } = true;
    public bool RaycastFriends { private get; init; }
    public bool TriggersBlock { private get; init; }
    public int RaycastTargetsPerFixedFrame { private get; init; } = 1;
    public int FixedFramesIntervalBetweenTargets { private get; init; } = 3;

    [Inject] readonly TeamManager _teamManager = null!;

    readonly List<VisionSenseTarget> _targets = new(4);
    PlayerTeamController _playerTeam = null!;
    PlayerVisibilityComponent _playerVisibility = null!;
    PlayerCharacterContainer? _characterContainer;
    PlayerVitals _myVitals = null!;
    /// <summary>
    /// Next target to test. Removals do not adjust it, so it may point past the end of the list.
    /// </summary>
    int _index;
    int _fixedFramesCooldown;
    bool _isAlive;

    protected override void OnCreated()
    {
        _playerTeam = SceneObject.Need<PlayerTeamController>();
        _playerVisibility = SceneObject.Need<PlayerVisibilityComponent>();
        _characterContainer = Get<PlayerCharacterContainer>(In.Children);
        _myVitals = SceneObject.Need<PlayerVitals>();
        if (NetworkManager.IsServer)
            Register(this);
    }

    protected override void OnStarted()
    {
        if (!NetworkManager.IsServer)
            return;

        // Picks up the players who are already there; later ones come through the model event.
        foreach (var player in _teamManager.Players.Values)
            AddPlayer(player);
    }

    protected override void OnDisabled()
    {
        if (NetworkManager.IsServer)
            ResetSense();
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnPlayerJoinedTeamEvent(CharacterModelLoadedEvent e) => AddPlayer(e.PlayerTeamController);

    [Subscribe]
    public void OnPlayerLeftTeamEvent(PlayerLeftTeamEvent e) => RemovePlayer(e.PlayerNetId);

    /// <summary>
    /// The span looks straight into the list's storage, so use it up before a player is added or
    /// removed.
    /// </summary>
    public ReadOnlySpan<VisionSenseTarget> Targets() => CollectionsMarshal.AsSpan(_targets);

    public IEnumerable<VisionSenseTarget> VisibleTargets() => _targets.Where(target => target.IsVisible);

    /// <summary>Whether something that the bot cannot see through lies between two points.</summary>
    public bool IsBlocked(Vector3 from, Vector3 to) => Physics.Line(from, to, VisibilityLayerMask, TriggersBlock).Found;

    /// <summary>Whether the way is free from a point to where the bot would aim at a target.</summary>
    public bool HasLineOfFire(Vector3 from, SceneObject target) =>
        !IsBlocked(from, BotPlayerShootingController.TryToGetChest(target).Position);

    public void PhysicsStep()
    {
        // _isAlive still holds the last step's value here, so the reset runs once per death and
        // not on every step spent dead.
        if (_isAlive && !_myVitals.IsAlive)
            ResetSense();

        _isAlive = _myVitals.IsAlive;
        // The cooldown only runs down while the bot lives and has targets. An interval of 3 skips
        // three steps and tests on the fourth, so four targets at one per round are each tested
        // every 16 steps.
        if (!_isAlive || _targets.Count == 0 || _fixedFramesCooldown-- > 0)
            return;

        // The cap by the list's length keeps a target from being tested twice in one round.
        for (var left = Math.Min(RaycastTargetsPerFixedFrame, _targets.Count); left > 0; left--)
        {
            // After removals the index can be too high: 3 with two targets left tests nothing,
            // then wraps to 0.
            if (_index < _targets.Count)
                UpdateVisibility(_targets[_index]);
            _index = (_index + 1) % _targets.Count;
        }
        _fixedFramesCooldown = FixedFramesIntervalBetweenTargets;
    }

    void AddPlayer(PlayerTeamController player)
    {
        if (player == _playerTeam)
            return;

        // Dropping the old entry first keeps one per player and makes the new one fetch its
        // components afresh, with nothing seen yet.
        RemovePlayer(player.NetId);
        if (_playerTeam.IsEnemy(player) ? RaycastEnemies : RaycastFriends)
            _targets.Add(new VisionSenseTarget(player));
    }

    /// <summary>
    /// Also sweeps out entries whose scene object is gone, whichever player was meant.
    /// </summary>
    void RemovePlayer(uint netId) => _targets.RemoveAll(target => target.NetId == netId || !target.RootObject.Exists());

    void UpdateVisibility(VisionSenseTarget target)
    {
        target.Note(target.PlayerVitals.Exists() && target.PlayerVitals.IsAlive && CanHitWithLinecast(target.HeadObject));
        // A player behind the bot thus stays IsVisible on the target but is reported as unseen.
        Report(target, target.IsVisible && IsInView(target.RootObject.Position));
    }

    /// <summary>
    /// Measured from the body's forward direction, not the head's; without a character container
    /// nobody is in view.
    /// </summary>
    bool IsInView(Vector3 position) =>
        _characterContainer?.SceneObject is { } body && Vector3.Dot((position - body.Position).Normalized, body.Forward) >= LeastDotInView;

    bool CanHitWithLinecast(SceneObject? targetHead)
    {
        // A missing head on either side counts as no sight.
        if (!targetHead.Exists() || _playerTeam.Body.Head is not { } head)
            return false;

        var (eye, aim) = (head.Position, targetHead.Position);
        if (IsBlocked(eye, aim))
            return false;

        return !RaycastBothDirections || !Physics.Touches(eye, HeadRadius, VisibilityBlockerLayerMask) || !IsBlocked(aim, eye);
    }

    void ResetSense()
    {
        // Reports every target as unseen, so that no earlier sighting by this bot stays in force.
        _index = 0;
        foreach (var target in _targets)
        {
            target.Forget();
            Report(target, false);
        }
    }

    void Report(VisionSenseTarget target, bool seen)
    {
        if (target.PlayerVisibility.Exists())
            Post(new ServerSetVisibilityEvent(target.PlayerVisibility, _playerVisibility, seen));
    }
}
