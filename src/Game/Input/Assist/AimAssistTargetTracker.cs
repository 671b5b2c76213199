/*
 * Keeps one target object per other fighter and works out on demand which of them the local player
 * can see. Fighters come in through Initialize and through the model event, and leave when they
 * leave their team. GetVisibleTargets filters them by life, side, angle and line of sight, and
 * writes the screen boxes into the targets it returns. The target objects live on between calls,
 * so a caller may hold one and read its Visible flag later.
 */
namespace Zarvel.Game.Input;

/// <summary>Knows the other fighters, and where on the screen those enemies are whom the local player can see.</summary>
public sealed class AimAssistTargetTracker : BusComponent
{
    // About 40 degrees off the view.
    const float LeastDot = 0.77f;

    // The outer box is at least this share of the screen's height wide, so that a far enemy pulls too.
    const float LeastOuterWidth = 0.08f;

    [Inject] TeamManager _teamManager = null!;
    [Inject] InputSettingsSO _inputSettings = null!;

    readonly List<AimAssistTarget> _trackedTargets = [];
    readonly List<AimAssistTarget> _visibleTargets = [];
    PlayerTeamController? _playerTeamController;
    Camera _camera = null!;

    [Subscribe]
    public void OnCharacterModelLoaded(CharacterModelLoadedEvent e)
    {
        // Earlier arrivals can be passed over, because Initialize goes through the team manager's
        // players itself.
        if (_playerTeamController != null)
            AddTarget(e.PlayerTeamController);
    }

    [Subscribe]
    public void OnPlayerLeftTeam(PlayerLeftTeamEvent e)
    {
        // The assist may still hold on to him.
        foreach (var target in _trackedTargets)
            target.Visible &= target.NetId != e.PlayerNetId;
        _trackedTargets.RemoveAll(target => target.NetId == e.PlayerNetId);
    }

    public void Initialize(PlayerTeamController playerTeamController, Camera lookCamera)
    {
        if (_playerTeamController != null)
            return;

        (_playerTeamController, _camera) = (playerTeamController, lookCamera);
        // The local player is in this call's way only once: AddTarget leaves him out, which needs
        // the field to be set beforehand.
        foreach (var player in _teamManager.Players.Values)
            AddTarget(player);
    }

    /// <summary>With their boxes worked out anew. The list is reused by the next call.</summary>
    public List<AimAssistTarget> GetVisibleTargets()
    {
        _visibleTargets.Clear();
        foreach (var target in _trackedTargets)
        {
            // Only a living enemy is located, which spares the others the projection and the ray.
            target.Visible = IsLivingEnemy(target.PlayerTeamController) && Locate(target);
            if (target.Visible)
                _visibleTargets.Add(target);
        }

        return _visibleTargets;
    }

    void AddTarget(PlayerTeamController player)
    {
        // A fighter may arrive both from the team manager and by event, and must not be tracked
        // twice.
        if (player != _playerTeamController && !_trackedTargets.Exists(target => target.PlayerTeamController == player))
            _trackedTargets.Add(new AimAssistTarget(player));
    }

    /// <summary>
    /// Existence is tested first, so that the rest is not read from a fighter who is gone.
    /// </summary>
    bool IsLivingEnemy(PlayerTeamController player) =>
        player.Exists() && player is { CharacterSpawned: true, Vitals.IsAlive: true } && player.IsEnemy(_playerTeamController!);

    bool Locate(AimAssistTarget target)
    {
        var eye = _camera.SceneObject;
        var way = target.PlayerTeamController.SceneObject.Position - eye.Position;
        // The dot product of two unit vectors is the cosine of the angle between them, so a larger
        // value lies nearer the view's middle. Points behind the camera give a negative one and
        // never reach the projection.
        if (Vector3.Dot(way.Normalized, eye.Forward) <= LeastDot)
            return false;

        target.Distance = way.Length();
        target.ScreenInnerRect = GetScreenRect(target);
        target.ScreenOuterRect = GetOuterScreenRect(target.ScreenInnerRect);
        // A target without a head counts as unseen, and so does one whose head is hidden from the
        // eye by anything in the mask.
        return target.Body.Head is { } head
            && !Physics.Line(eye.Position, head.Position, _inputSettings.AimAssistVisibilityMask, triggers: false).Found;
    }

    Area GetScreenRect(AimAssistTarget target)
    {
        var centre = target.CenterPosition;
        var side = _camera.SceneObject.Right * target.WorldSize.X / 2;
        var up = Vector3.Up * target.WorldSize.Y / 2;
        // The first corner takes its X from the left edge and its Y from the bottom, the second
        // from the right edge and the top.
        return new Area(
            new Vector2(_camera.ToScreen(centre - side).X, _camera.ToScreen(centre - up).Y),
            new Vector2(_camera.ToScreen(centre + side).X, _camera.ToScreen(centre + up).Y));
    }

    /// <summary>
    /// On a screen 1000 high, an inner width of 30 gives max(80, 60) = 80, hence a margin of 25; a
    /// width of 50 gives 100, and again 25.
    /// </summary>
    static Area GetOuterScreenRect(Area inner) =>
        inner.Grown((Math.Max(LeastOuterWidth * Screen.Height, 2 * inner.Size.X) - inner.Size.X) / 2);
}
