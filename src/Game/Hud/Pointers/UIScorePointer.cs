namespace Zarvel.Game.Hud;

/// <summary>While the local player carries the ball: an arrow to the line he must bring it to, with the distance.</summary>
public sealed class UIScorePointer : SignMarker
{
    public required Widget _scoreLinePointer;
    public required UIDistanceText _scoreLineDistanceText;
    public float _pointerScreenYOffset;
    [Inject] BallManager _ballManger = null!;

    Vector3? _scoreLinePosition;

    [Subscribe]
    public void OnLocalPlayerInitialized(LocalPlayerTeamControllerInitializedEvent e)
    {
        _ballManger.OnPlayerWithBallChange -= RefreshScoreLinePointer;
        _ballManger.OnPlayerWithBallChange += RefreshScoreLinePointer;
        RefreshScoreLinePointer();
    }

    public void RefreshScoreLinePointer()
    {
        var carrier = _ballManger.PlayerWithBall?.TeamController;
        _scoreLinePointer.Active = carrier is not null && carrier == LocalSide.Player;
        _scoreLinePosition = _scoreLinePointer.Active
            ? _ballManger.ZoneSpawnPoints[carrier!.Team == Ownership.Team1 ? ^1 : 0].SpawnPosition
            : null;
    }

    protected override void Follow(Camera camera)
    {
        if (_scoreLinePosition is not { } line || LocalSide.Player is not { } carrier)
            return;

        var x = Utilities.ScreenWorldPosition(camera, line, _scoreLinePointer.Size * _scoreLinePointer.ScaleFactor, snapToSides: true).X;
        var place = new Vector2(x, (int)Screen.Height / 2 + _pointerScreenYOffset);
        MakeWay(_scoreLinePointer.CoveredAt(place));
        _scoreLinePointer.PlaceAt(place + Shift);
        _scoreLineDistanceText.UpdateDistance((int)Vector3.Distance(line, carrier.SceneObject.Position));
    }

    protected override void OnDestroyed()
    {
        _ballManger.OnPlayerWithBallChange -= RefreshScoreLinePointer;
        base.OnDestroyed();
    }
}
