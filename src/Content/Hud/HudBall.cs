namespace Zarvel.Content;

/// <summary>What the HUD says about the ball: where it is, who has it, and where its carrier must go.</summary>
static class HudBall
{
    public static ScreenTexts Texts => MatchHud.Texts["Ball"];

    public static Widget Score() => HudScore.Yard(HudZones.Create(out _), HudScore.Line(Icons.Ball, Texts["Attack"]), Possession());

    public static Widget Signs() => new(At.Fill()) { Pointer(), GoalPointer(), Notice() };

    static Row Possession() => new(18)
    {
        new Icon(Icons.Ball, 42) { Halo = Theme.Halo }.As(out var ball),
        new Row { CarrierKeys().OnlyForKeys() }.As(out var hints),
        new UIBallPossession
        {
            _ballImage = ball, _localHoldingBall = Icons.Sprint, _localNotHoldingBall = Icons.Ball, _carrierHints = hints,
            _blueTeamColor = Theme.Blue, _redTeamColor = Theme.Red, _neutralColor = Theme.Volt,
        },
    };

    /// <summary>On a plate, for the arena's signs hang in the air behind it.</summary>
    static Panel CarrierKeys() => new(Theme.GlassStrip, null, Flow.Row, gap: 18, pad: (20, 4))
    {
        Hint(ActionNames.ThrowBall, Texts["Throw"]),
        Hint(ActionNames.DropBall, Texts["Drop"]),
    };

    static Row Hint(string action, string does) =>
        new Row(8) { Kit.KeyCap(KeyMap.NameOf(action)), new Label(Theme.H3.Haloed(), does) };

    static Widget Pointer() => new(At.Fill())
    {
        new Widget(At.Centre(150, 0))
        {
            new Column(2, At.Bottom(24), cross: Side.Centre)
            {
                new Label(Theme.H3.Haloed(), Texts["PickUp"]).As(out var pickUp),
                new Label(Theme.H3.Haloed(), Texts["Support"]).As(out var support),
                new Label(Theme.H3.Haloed(), Texts["Retrieve"]).As(out var retrieve),
                new Panel(Theme.Glass.Round(), At.Sized(h: 56), Flow.Row, gap: 8, pad: (10, 0))
                {
                    new Icon(Icons.Ball, 42, Theme.Volt).As(out var ball),
                    new Label(Theme.Score.Sized(26)).As(out var metres),
                },
            }.As(out var sign),
        }.As(out var pointer),
        new UIBallDistanceText { _distanceText = metres, _pickUpText = pickUp, _supportText = support, _retrieveText = retrieve }
            .As(out var distance),
        new UIBallPointer(Values.Get<UIBallPointer.Offsets>(nameof(UIBallPointer)))
        {
            _ballPointer = pointer, _canvasGroup = sign, _ballImage = ball, _distanceText = metres, _distanceBall = distance,
            _neutralTeam = Theme.Volt, _blueTeam = Theme.BlueHi, _redTeam = Theme.Red,
        },
    };

    static Widget GoalPointer() => new(At.Fill())
    {
        new Widget(At.Centre(170, 0))
        {
            new Column(2, At.Bottom(70), cross: Side.Centre)
            {
                HudMarks.Sign(Icons.Flag, Texts["Goal"]),
                new Row(4) { new Label(Theme.Strong.Haloed()).As(out var metres), new Label(Theme.Strong.Haloed(), "m") },
            },
        }.Hidden().As(out var pointer),
        new UIDistanceText { _distanceText = metres }.As(out var distance),
        new UIScorePointer
        {
            _scoreLinePointer = pointer, _scoreLineDistanceText = distance,
            _pointerScreenYOffset = Values.Named<float>("_pointerScreenYOffset", nameof(UIScorePointer)),
        },
    };

    static Widget Notice() => new(At.Fill())
    {
        // Below the ball's sign: the lower half has the countdown of who has just fallen, and the key to the next cover.
        new Panel(Theme.GlassStrip, At.Top(262, h: 56), Flow.Row, pad: (36, 0))
        {
            new Label(Theme.H2.Coloured(Theme.BlueHi), Texts["TeamGotTheBall"]).As(out var teamGot),
            new Label(Theme.H2.Coloured(Theme.RedHi), Texts["EnemyGotTheBall"]).As(out var enemyGot),
            new Label(Theme.H2.Coloured(Theme.Orange), Texts["TeamDroppedTheBall"]).As(out var teamDropped),
            new Label(Theme.H2.Coloured(Theme.Volt), Texts["EnemyDroppedTheBall"]).As(out var enemyDropped),
        }.Hidden().As(out var content),
        new UIBallOwnershipInfo
        {
            _content = content,
            TeamGotTheBall = teamGot, EnemyGotTheBall = enemyGot, TeamDroppedTheBall = teamDropped, EnemyDroppedTheBall = enemyDropped,
        }.As(out var info),
        new BallModeCanvasController { _uiBallOwnershipinfo = info },
    };
}
