/*
 * Follows the local fighter with an eye icon whose fill is his VisibilityProgress. A team event
 * supplies the two components that IsExposed reads; on that answer Follow fades the eye out, or
 * fades it in, fills it and keeps it on screen above him. Until the event arrives IsExposed is
 * false, so Follow only hides.
 */
namespace Zarvel.Game.Hud;

/// <summary>An eye over the local fighter while enemies can locate him; it empties as that runs out.</summary>
public sealed class UIPlayerVisibilityIndicator : SignMarker
{
    const float FadeSeconds = 0.4f;

    public required UIFillController _fillController;
    public required Widget _eyeIcon;

    /// <summary>World units above the fighter's feet.</summary>
    public float _pointerScreenYOffset;

    FadingGroup _eye = null!;
    PlayerBallController? _playerBallontroller;
    PlayerVisibilityComponent? _playerVisibility;

    /// <summary>
    /// A scan exposes him by itself; having been visible counts only while he holds the ball.
    /// </summary>
    bool IsExposed => _playerVisibility.Exists()
        && (_playerVisibility.Scanned || (_playerVisibility.WasVisible && _playerBallontroller is { HasBall: true }));

    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e)
    {
        _playerBallontroller = e.LocalController.Get<PlayerBallController>();
        _playerVisibility = e.LocalController.Get<PlayerVisibilityComponent>();
    }

    protected override void Follow(Camera camera)
    {
        if (!IsExposed)
        {
            _eye.Hide(FadeSeconds, Ease.OutQuad);
            return;
        }

        _eye.Show(FadeSeconds, Ease.OutQuad);
        _fillController.SetFill(_playerVisibility!.VisibilityProgress);

        var point = _playerVisibility.SceneObject.Position + Vector3.Up * _pointerScreenYOffset;
        MakeWay(_eyeIcon.CoveredAt(_eyeIcon.NearestTo(point, camera).XY));
        _eyeIcon.KeepOnScreen(point, camera, Shift);
    }

    protected override void OnCreated()
    {
        // Follow uses _eye without a null check, so it has to be made here, before Follow first
        // runs.
        _eye = new FadingGroup(_eyeIcon);
        base.OnCreated();
    }
}
