namespace Zarvel.Content;

/// <summary>What the HUD says while the player is not fighting: the rules, his respawn, whom he watches, a round's end.</summary>
static class HudNotices
{
    public static Widget Rules(string howToScore)
    {
        var texts = MatchHud.Texts[nameof(UIMatchRules)];
        ScreenTexts first = texts["_fakeGameRules"], league = texts["_leagueRules"];
        return MatchHud.Group(
            "Rules",
            new Panel(Theme.Card, At.Bottom(72, 720), Flow.Column, pad: 32)
            {
                new Column(8, cross: Side.Centre)
                {
                    new Label(Theme.H1, first["Title"]),
                    first["Lines"].Lines.Select(line => new Label(Theme.Body.Sized(28), line)),
                }.As(out var firstMatch),
                new Column(12, cross: Side.Centre)
                {
                    new Row(12)
                    {
                        new Label(Theme.H3.Coloured(Theme.Volt)).As(out var kind),
                        Kit.Pips(3, out var rank).With(_ => rank._disableInactiveItems = true),
                    },
                    new Label(Theme.H2.Sized(40), howToScore),
                    new Row(56)
                    {
                        Figure(Icons.Flag, league["Points"], out var points),
                        Figure(Icons.Clock, league["Time"], out var minutes),
                    },
                }.As(out var leagueMatch),
                MissionScreens.Overview(texts["_missions"]["Title"]).As(out var missions),
            }.Hidden().As(out var card),
            new UIMatchRules
            {
                _content = card, _fakeGameRules = firstMatch, _leagueRules = leagueMatch, _missions = missions,
                _matchTypeText = kind, _pointsText = points, _timeText = minutes, _imageListProgress = rank,
            });
    }

    public static Widget Respawn(At at) => MatchHud.Group(
        "Respawn",
        new Panel(Theme.GlassStrip, at, Flow.Row, gap: 18, pad: (48, 0))
        {
            new Icon(Icons.Skull, 44, Theme.RedHi),
            new Label(Theme.H1, MatchHud.Texts[nameof(UIRespawnTimer)]["Label"]),
            new Label(Theme.Score.Sized(84).Coloured(Theme.Volt)).As(out var seconds),
            new UIRespawnTimer { _timer = seconds },
        });

    public static Widget Watching() => MatchHud.Group(
        "Watching",
        TouchAreas.ForSpectator(),
        Kit.Quiet(MatchHud.Texts["Spectator"]["Next"], Icons.Eye).Placed(At.Bottom(64, h: 56)).As(out var next),
        Kit.Quiet(MatchHud.Texts["Spectator"]["Show"]).Placed(At.BottomRight(Theme.MatchMargin, 64, h: 56)).As(out var show),
        Kit.Card(At.BottomRight(Theme.MatchMargin, 64, 440)).Holding(
            new Label(Theme.Body, MatchHud.Texts["Spectator"]["Controls"], wrap: true),
            Kit.Quiet(MatchHud.Texts["Spectator"]["Hide"]).As(out var hide)).Hidden().As(out var controls),
        new UISpectatorHUD { nextPlayerButton = next, showControlsButton = show, hideControlsButton = hide, controlsContainer = controls },
        new PointerLockComponent(PointerLockComponent.Mode.Unlock));

    /// <summary>For who has no team, and would wait in vain to be given one. It leaves its place to the result of a round.</summary>
    public static Widget NoRoom() => MatchHud.Group(
        "No Room",
        new Panel(Theme.GlassStrip, At.Bottom(150, h: 104), Flow.Column, gap: 4, pad: (48, 14))
        {
            new Label(Theme.H2, MatchHud.Texts["Spectator"]["NoRoom"]),
            new Label(Theme.Body, MatchHud.Texts["Spectator"]["WayIn"]),
        }.As(out var notice),
        new UIShownWhile(notice, mode => mode.RoundInProgress));

    public static Widget RoundEnd()
    {
        var texts = MatchHud.Texts[nameof(UIEndRoundScore)];
        var headline = Theme.Mega.Sized(84);
        return MatchHud.Group(
            "Round End",
            new Panel(new Look(Theme.Ink9.WithAlpha(0.8f)), new At(new(0, 0.5f), new(1, 0.5f), new(0.5f), new(0, 40), new(0, 330))).Holding(
                new Column(20, cross: Side.Centre)
                {
                    new Label(headline.Coloured(Theme.BlueHi), texts["_blueTeamMessage"]).As(out var blueScored),
                    new Label(headline.Coloured(Theme.RedHi), texts["_redTeamMessage"]).As(out var redScored),
                    new Label(headline.Coloured(Theme.Orange), texts["_overTime"]).As(out var overtime),
                    new Label(headline, texts["_timeUpMessage"]).As(out var timeUp),
                    new Row(-20) { Points(Theme.BlueSide, out var blue), Points(Theme.RedSide, out var red) },
                },
                new UICanvasGroupFadeInEffect { _fadeInDelay = 0, _tweenIndependentUpdateMode = true }),
            new UIEndRoundScore
            {
                _blueTeamScore = blue, _redTeamScore = red,
                _blueTeamMessage = blueScored, _redTeamMessage = redScored, _overTime = overtime, _timeUpMessage = timeUp,
            });
    }

    static Row Figure(Sprite icon, string what, out Label number) =>
        new(12) { new Icon(icon, 36, Theme.Volt), new Label(Theme.Score).As(out number), new Label(Theme.H3.Coloured(Theme.Mid), what) };

    static Panel Points(Look side, out Label points) =>
        new(side, At.Sized(200, 136)) { new Label(Theme.Mega.Sized(112), "0").As(out points) };
}
