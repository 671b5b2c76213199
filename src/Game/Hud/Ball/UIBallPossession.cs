namespace Zarvel.Game.Hud;

/// <summary>A ball in the colour of the side that has it, and of another shape while that is the local player himself.</summary>
public sealed class UIBallPossession : TeamView
{
    const float PunchScale = 0.3f;
    const float PunchSeconds = 0.3f;

    public required Picture _ballImage;
    public required Sprite _localHoldingBall, _localNotHoldingBall;
    public required Colour _blueTeamColor, _redTeamColor, _neutralColor;

    /// <summary>Shown only while he carries it.</summary>
    public Widget? _carrierHints;

    [Inject] BallManager _ballManager = null!;

    Ownership _blueTeam = Ownership.Team1;

    public void Refresh(bool animateChange)
    {
        var carrier = _ballManager.PlayerWithBall?.TeamController;
        var holding = carrier is not null && carrier == LocalSide.Player;
        _ballImage.Sprite = holding ? _localHoldingBall : _localNotHoldingBall;
        _ballImage.Colour = carrier is null ? _neutralColor : carrier.Team == _blueTeam ? _blueTeamColor : _redTeamColor;
        _carrierHints?.Active = holding;
        if (!animateChange)
            return;
        Tween.Kill(_ballImage);
        _ballImage.Scale = Vector2.One;
        _ballImage.Punch(PunchScale, PunchSeconds);
    }

    public override void SwitchToTeam1View() => ShowAsBlue(Ownership.Team1);

    public override void SwitchToTeam2View() => ShowAsBlue(Ownership.Team2);

    protected override void OnCreated()
    {
        _ballManager.OnPlayerWithBallChange += OnPlayerWithBallChange;
        Refresh(animateChange: false);
    }

    protected override void OnDestroyed() => _ballManager.OnPlayerWithBallChange -= OnPlayerWithBallChange;

    void OnPlayerWithBallChange() => Refresh(animateChange: true);

    void ShowAsBlue(Ownership team)
    {
        _blueTeam = team;
        Refresh(animateChange: false);
    }
}
