namespace Zarvel.Game.Hud;

/// <summary>The sign over the ball or its carrier, in the colour of the side that has it, with a word on what to do.</summary>
public sealed class UIBallPointer(UIBallPointer.Offsets offsets) : SignMarker
{
    const float RecolourSeconds = 0.3f;
    const float ShowSeconds = 0.25f;
    const float HideSeconds = 0.5f;

    public required Colour _neutralTeam, _blueTeam, _redTeam;
    public required Widget _ballPointer, _canvasGroup;
    public required Graphic _ballImage, _distanceText;
    public required UIBallDistanceText _distanceBall;

    [Inject] BallManager _ballManager = null!;

    FadingGroup _fade = null!;
    PlayerTeamController? _localPlayerController;

    [Subscribe]
    public void OnLocalPlayerTeamControllerInitialized(LocalPlayerTeamControllerInitializedEvent e)
    {
        _localPlayerController = e.LocalPlayerTeamController;
        RefreshBallState();
    }

    /// <summary>Who joins a running match has his fighter before he has his side.</summary>
    [Subscribe]
    public void OnLocalPlayerSetToTeam(LocalPlayerSetToTeamEvent e) => RefreshBallState();

    [Subscribe]
    public void OnGamePhaseChanged(GamePhaseChangedEvent e) => _ballPointer.Active = e.GamePhase != GamePhase.Introduction;

    public void RefreshBallState()
    {
        if (_localPlayerController is { } local)
            SetTeamColor(_ballManager.PlayerWithBall is not { } carrier ? 0 : carrier.TeamController.IsEnemy(local) ? 2 : 1);
    }

    /// <param name="team">0 for nobody, 1 for the local side, 2 for the other.</param>
    public void SetTeamColor(int team)
    {
        _distanceBall.SetPickUp(team == 0);
        _distanceBall.SetSupport(team == 1);
        _distanceBall.SetRetrieve(team == 2);
        var colour = team switch { 0 => _neutralTeam, 1 => _blueTeam, 2 => _redTeam, _ => _ballImage.Colour };
        foreach (var graphic in (ReadOnlySpan<Graphic>)[_ballImage, _distanceText])
        {
            Tween.Kill(graphic);
            graphic.ColourTo(colour, RecolourSeconds).With(Ease.OutSine);
        }
    }

    public void Show() => _fade.Show(ShowSeconds, Ease.OutSine);

    public void Hide() => _fade.Hide(HideSeconds, Ease.OutSine);

    protected override void OnCreated()
    {
        base.OnCreated();
        _fade = new FadingGroup(_canvasGroup);
        _ballPointer.Active = false;
        _ballManager.OnPlayerWithBallChange += RefreshBallState;
    }

    protected override void OnDestroyed()
    {
        _ballManager.OnPlayerWithBallChange -= RefreshBallState;
        base.OnDestroyed();
    }

    protected override void Follow(Camera camera)
    {
        if (_localPlayerController is not { } local)
            return;
        var carrier = _ballManager.PlayerWithBall;
        if (carrier is null || IsWorthPointingAt(carrier, local))
            Show();
        else
            Hide();
        UpdatePointer(camera, carrier is null
            ? _ballManager.Ball.Position + Vector3.Up * offsets.PointerYOffsetFromBall
            : carrier.SceneObject.Position + Vector3.Up * offsets.PointerYOffsetFromPlayer);
    }

    /// <summary>The sign gives away no enemy whom the side has not seen.</summary>
    static bool IsWorthPointingAt(PlayerBallController carrier, PlayerTeamController local) =>
        carrier.TeamController.IsEnemy(local) ? carrier.VisibilityController.WasVisible : carrier.TeamController != local;

    void UpdatePointer(Camera camera, Vector3 target)
    {
        var place = Utilities.ScreenWorldPosition(camera, target, _ballPointer.Size * _ballPointer.ScaleFactor, snapToSides: true);
        var over = new Vector2(place.X, Math.Max(place.Y, (int)Screen.Height / 2) + offsets.PointerScreenYOffset);
        if (_ballPointer.Active && _canvasGroup.Active)
            MakeWay(_ballPointer.CoveredAt(over));
        _ballPointer.PlaceAt(over + Shift);
    }

    /// <summary>How far above the ball and its carrier the sign stands in the arena, and how many pixels higher on the screen.</summary>
    public sealed record Offsets(float PointerYOffsetFromBall, float PointerYOffsetFromPlayer, float PointerScreenYOffset);
}
