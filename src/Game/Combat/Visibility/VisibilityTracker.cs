/*
 * OnStarted leaves this running only where the fighter has authority, and fills the list with the
 * players who already have a team. Join and leave events then keep the list up to date. Each frame
 * step refreshes IsVisible on every target and afterwards posts an event, upon which others can
 * read Targets or ask IsPlayerVisible.
 */
namespace Zarvel.Game.Combat;

/// <summary>Knows in every frame which enemies are in view of the local player's camera.</summary>
public sealed class VisibilityTracker : Component, IFrameStep
{
    /// <summary>One enemy and whether he is in view.</summary>
    public sealed class VisionTarget(PlayerTeamController player)
    {
        /// <summary>
        /// Kept on the target because the leave event names the player by this id alone.
        /// </summary>
        public uint NetId { get; } = player.NetId;
        public PlayerTeamController PlayerTeamController => player;
        public PlayerVisibilityComponent PlayerVisibilityController { get; } = player.Get<PlayerVisibilityComponent>()!;
        public PlayerVitals PlayerVitals { get; } = player.Get<PlayerVitals>()!;
        public bool IsVisible { get; internal set; }
    }

    public required PlayerVisibilityComponent _playerTeam;

    [Inject] PlayerVisibilityComponentSO _settings = null!;

    readonly List<VisionTarget> _targets = [];

    public IReadOnlyList<VisionTarget> Targets => _targets;

    protected override void OnStarted()
    {
        Enabled = _playerTeam.HasAuthority;
        if (!Enabled)
            return;

        Register(this);
        var players = new List<PlayerTeamController>();
        Scenes.FindAll(players);
        // Players whose team id is still 0 are left to OnPlayerJoinedTeam.
        foreach (var player in players.Where(player => player.TeamId != 0))
            Track(player, player.TeamId);
    }

    protected override void OnDestroyed() => UnRegisterIfRegistered(this);

    [Subscribe]
    public void OnPlayerJoinedTeam(PlayerJoinedTeamEvent e) => Track(e.PlayerTeamController, e.TeamId);

    [Subscribe]
    public void OnPlayerLeftTeam(PlayerLeftTeamEvent e) => _targets.RemoveAll(target => target.NetId == e.PlayerNetId);

    public void FrameStep()
    {
        // Without a main camera the targets keep their last state and no event is posted.
        if (Camera.Main is not { } camera)
            return;

        foreach (var target in _targets)
        {
            target.IsVisible = CameraSight.Sees(
                camera, target.PlayerVisibilityController,
                _settings.CameraVisibilityRaycastDistance, _settings.CameraVisibilityCollissionLayer);
        }

        // Posted after the loop, so that listeners find all targets judged for the same frame.
        Post(new LocalVisibilityTrackerUpdatedEvent());
    }

    /// <summary>
    /// A fighter who is not tracked, such as a team-mate, counts as not visible.
    /// </summary>
    public bool IsPlayerVisible(PlayerVisibilityComponent component) =>
        _targets.FirstWith(component, static target => target.PlayerVisibilityController) is { IsVisible: true };

    /// <summary>
    /// If the fighter still has team id 0, players of teams 1 and 2 are both added; when he joins
    /// team 1, those of team 1 are removed and team 2 stays. The NetId check keeps a player from
    /// being listed twice when he is found at the start and also announced by an event.
    /// </summary>
    void Track(PlayerTeamController player, int teamId)
    {
        // On a remote client the fighter starts before he knows his team, so friends may have been taken for enemies.
        if (player.SceneObject == _playerTeam.SceneObject)
            _targets.RemoveAll(target => target.PlayerTeamController.TeamId == teamId);
        else if (teamId != _playerTeam.TeamId && !_targets.Exists(target => target.NetId == player.NetId))
            _targets.Add(new VisionTarget(player));
    }
}
