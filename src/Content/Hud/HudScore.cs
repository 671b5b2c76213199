/*
 * Builds the top of the HUD and lends its pieces to the other modes. `Create` makes the row of
 * zones and passes it to `Yard`, which adds the points, the clocks and the lines for each phase;
 * `Frame` then puts the portraits on either side and connects them to `UIHud`. Modes with another
 * kind of score skip `Yard` and call `Frame` with their own score, made from `Plate`, `Middle` and
 * `Joined`. `Line` returns its panel hidden, so whoever asks for one also has to see that it gets
 * shown.
 */
namespace Zarvel.Content;

/// <summary>The top of the HUD: both teams, their points, the clocks, the row of zones and what to do now.</summary>
static class HudScore
{
    const float Face = 62;
    const float FaceGap = 8;
    /// <summary>
    /// Room for four portraits and the three gaps between them: 4 * 62 + 3 * 8 = 272. Both teams
    /// get this width however many portraits they hold, which keeps the score in the middle.
    /// </summary>
    const float SideWidth = 4 * Face + 3 * FaceGap;
    const float PlateHeight = 72;

    public static Widget Create()
    {
        // The zones come first because they produce `goal`, the detail that the attack line
        // carries.
        var (zones, texts) = (HudZones.Create(out var goal), MatchHud.Texts[nameof(UIGamePhase)]);
        return Yard(zones, Line(Icons.Sprint, texts["_attackMesseges"], goal));
    }

    /// <summary>The top of a match that is played for points on the yard.</summary>
    /// <param name="attack">The line that says what to do during the attack.</param>
    public static Widget Yard(Widget zones, Widget attack, params Component[] more) =>
        Frame(Points(Clocks().As(out var clocks), out var overtime), clocks, overtime, [zones, Phase(attack), .. more, QuitOvertime()]);

    /// <summary>Both teams' portraits on either side of a mode's score, and its further rows below.</summary>
    public static Widget Frame(Widget score, Widget clocks, Widget overtime, params Component[] rows) => MatchHud.Group(
        "Score",
        new Panel(new Look(Theme.Ink9.WithAlpha(0.55f), Theme.Ink9.WithAlpha(0)), At.FillTop(190)),
        new Column(10, At.Top(20), cross: Side.Centre)
        {
            new Row(16, cross: Side.Start)
            {
                // Packed towards the end, and the other team towards the start, so that both rows
                // of portraits lie against the score and grow outwards.
                Team("UITeam1", Side.End, Theme.Blue, Theme.BlueLo, out var ownTeam),
                score,
                Team("UITeam2", Side.Start, Theme.Red, Theme.RedLo, out var otherTeam),
            },
            rows,
            new SignBarrier(),
        },
        new UIHud { _team1Avatars = ownTeam, _team2Avatars = otherTeam, _timerPanel = clocks, _overTimerPanel = overtime });

    /// <summary>
    /// The gap is negative, so neighbouring plates overlap: -72 / 5 + 2 = -12.4. It follows from
    /// `PlateHeight` and changes with it.
    /// </summary>
    public static Row Joined(params Component[] plates) => new(-PlateHeight / 5 + 2) { plates };

    /// <summary>
    /// Shows "0" until the component that receives `number` writes to it.
    /// </summary>
    public static Panel Plate(Look side, float width, out Label number) =>
        new(side, At.Sized(width, PlateHeight)) { new Label(Theme.Score.Sized(56), "0").As(out number) };

    /// <summary>The dark plate between the teams' two.</summary>
    public static Panel Middle(Widget clocks, out Label overtime) =>
        new(Theme.GlassStrip with { A = Theme.Ink8.WithAlpha(0.95f), B = Theme.Ink9.WithAlpha(0.95f) }, At.Sized(184, PlateHeight))
        {
            // The clocks and the overtime label share this plate, and neither is hidden here.
            // `Frame` gives both to `UIHud`, so a caller has to pass it the same two widgets.
            clocks,
            Overtime().As(out overtime),
        };

    /// <summary>
    /// The row starts empty, and `UITeamAvatars` has it as the parent for its portraits. The two
    /// templates differ only in the edge: the team's colour for the others, `Theme.Hi` for the
    /// local player.
    /// </summary>
    static Row Team(string name, Side packed, Colour colour, Colour foot, out UITeamAvatars avatars) =>
        new Row(FaceGap, At.Sized(SideWidth), main: packed).Named(name).As(out var row).Holding(new UITeamAvatars
        {
            _content = row,
            _avatarTemplate = new("Avatar", () => Avatar(new Look(foot).Edge(colour, 2))),
            _localAvatarTemplate = new("Own Avatar", () => Avatar(new Look(foot).Edge(Theme.Hi, 2))),
        }.As(out avatars));

    /// <summary>
    /// The button is 76 high and the face takes the upper 62. In the 14 below, the life bar covers
    /// 0 to 7 from the bottom and the armour 8 to 11, which leaves 3 up to the face. The veil and
    /// the seconds have the same box as the face, so all three must change size together.
    /// </summary>
    static Button Avatar(Look backdrop) => new Button(ButtonStyle.Bare, at: At.Sized(Face, PlateHeight + 4)).As(out var button).Holding(
        new Picture(null, At.Top(0, Face, Face), backdrop.Cut(10)) { Covers = true }.As(out var face),
        new Panel(new Look(Theme.Ink9.WithAlpha(0.75f)).Cut(10), At.Top(0, Face, Face)) { FillFrom = FillFrom.Bottom }.As(out var veil),
        new Label(Theme.Score.Sized(36).Haloed(), at: At.Top(0, Face, Face), align: Side.Centre).As(out var seconds),
        new Panel(Theme.Cyan, At.Bottom(8, Face, 3)).As(out var armour),
        new Panel(Theme.Ink9.WithAlpha(0.8f), At.Bottom(0, Face, 7)) { new Panel(Theme.Hi, At.Fill(1)).As(out var life) },
        new Icon(Icons.Eye, 24, Theme.Volt, At.TopRight(-6, -8)) { Halo = Theme.Halo }.As(out var watched),
        new UIAvatar
        {
            _content = face, _avatar = face, _armor = armour, _life = life, _button = button, _spectatingIndicator = watched,
            _respawnTimer = seconds, _respawnCircle = veil, _showRespawnTimer = true,
        });

    /// <summary>
    /// Needs no `TeamSwitch`, unlike the plates in `HudPillars`: the labels go in as the player's
    /// team and the enemy's, so blue on the left is right for either team.
    /// </summary>
    static Row Points(Widget clocks, out Label overtime) => Joined(
        Plate(Theme.BlueSide, 104, out var own),
        Middle(clocks, out overtime),
        Plate(Theme.RedSide, 104, out var other),
        new UIYardModePoints { _playerTeamScore = own, _enemyTeamScore = other });

    /// <summary>
    /// Two timers of the same type run side by side, told apart only by `_type`: the large label
    /// follows the round, the small one the game.
    /// </summary>
    public static Column Clocks() => new(cross: Side.Centre)
    {
        new Label(Theme.Score.Sized(44), "0:00").Named("RoundTimerText").As(out var round),
        new Row(6)
        {
            new Label(Theme.Tag, MatchHud.Texts["UIRoundTimer"]["Match"]),
            new Label(Theme.Tag.Coloured(Theme.Mid), "0:00").As(out var game),
        },
        new UIRoundTimer { _timer = round, _type = UIRoundTimer.TimerType.RoundTimer },
        new UIRoundTimer { _timer = game, _type = UIRoundTimer.TimerType.GameTimer },
    };

    public static Label Overtime() => new(Theme.H2.Sized(32).Coloured(Theme.Orange), MatchHud.Texts["UIRoundTimer"]["Overtime"]);

    /// <summary>
    /// `attack` is placed here and also given to `UIGamePhase`, so the caller must not put it
    /// anywhere else. The lines take turns in one space of fixed height, and the rows below do not
    /// move when they change.
    /// </summary>
    static Widget Phase(Widget attack)
    {
        var texts = MatchHud.Texts[nameof(UIGamePhase)];
        var detail = Theme.H3.Haloed();
        return new Widget(At.Sized(h: 40))
        {
            Line(Icons.Clock, texts["_roundStartsMesseges"], new Label(Theme.H2.Coloured(Theme.Volt).Haloed()).As(out var warmUp))
                .As(out var ready),
            attack,
            Line(Icons.Shield, texts["_deffendMesseges"]).As(out var defend),
            Line(Icons.Warn, texts["_breakStartsMesseges"], LastSeconds(detail)).As(out var hurry),
            AttackNotice().As(out var go),
            new UIBreakTimer { _timer = warmUp },
            new UIGamePhase
            {
                _roundStartsMesseges = ready, _attackMesseges = attack, _deffendMesseges = defend, _breakStartsMesseges = hurry,
                _attackNotice = go,
            },
        };
    }

    /// <summary>
    /// The details follow the icon and the text in the order given; with none, the line is just
    /// those two.
    /// </summary>
    public static Panel Line(Sprite icon, string text, params Component[] details) =>
        new Panel(Theme.GlassStrip, At.Sized(h: 42), Flow.Row, gap: 14, pad: (24, 0))
        {
            new Icon(icon, 24, Theme.Volt),
            new Label(Theme.H2.Sized(30), text),
            details,
        }.Hidden();

    /// <summary>
    /// Floats at its own place, and so takes no room among the lines of `Phase`. The hidden label
    /// carries its own component, and `Phase` also hands it to `UIGamePhase`.
    /// </summary>
    static Widget AttackNotice() => new Label(Theme.Mega.Haloed().Coloured(Theme.Volt), MatchHud.Texts[nameof(UIAttackMessege)]["Text"])
        .Floating(At.Top(64)).Hidden().Holding(new UIAttackMessege());

    /// <summary>
    /// Passed as a detail into the line for the end of the break. The message has a hidden state of
    /// its own, so showing the line is not enough to show the countdown.
    /// </summary>
    static Widget LastSeconds(TextStyle style) => new()
    {
        new Row(8)
        {
            new Label(style, MatchHud.Texts[nameof(UIBreakStartsMessege)]["_breakStartsInMessege"]),
            new Label(style.Coloured(Theme.Volt)).As(out var seconds),
        }.Hidden().As(out var message),
        new UIBreakStartsMessege { _timer = seconds, _breakStartsInMessege = message },
    };

    /// <summary>
    /// The offer starts hidden and is given to `UIQuitOvertimeButton` together with its button. The
    /// key cap names the key bound to `FreePointer`, as the button has to be reached with the
    /// pointer.
    /// </summary>
    static Widget QuitOvertime() => new()
    {
        new Panel(Theme.GlassStrip, null, Flow.Row, gap: 14, pad: (24, 6))
        {
            new Label(Theme.Strong.Coloured(Theme.Orange), MatchHud.Texts[nameof(UIHudMesseges)]["_messege"]),
            Kit.Quiet(MatchHud.Texts[nameof(UIQuitOvertimeButton)]["_quitButton"], h: 44).As(out var quit),
            Kit.KeyCap(KeyMap.NameOf(ActionNames.FreePointer)),
        }.Hidden().As(out var offer),
        new UIQuitOvertimeButton { _quitButton = quit, _quitButtonGameObject = offer },
    };
}
