/*
 * Builds the HUD of pillar-scored modes as trees of widgets, with components beside them that keep
 * them up to date. A layout hands out its labels and panels through `out` variables, and these go
 * into the fields of the components, so the layout has to be built first. Both score methods make
 * a middle widget, pass it through `Scores` to get the teams' plates, and let `HudScore.Frame` add
 * the portraits and the further rows. Elements belong to team 1 or team 2 for good; `TeamSwitch`
 * callbacks only change the order and the colours, so that the local side comes first and in blue.
 */
namespace Zarvel.Content;

/// <summary>The HUD of the modes that score by pillars: the rules, the scores, a tile for each pillar, and the signs over them.</summary>
static class HudPillars
{
    /// <summary>
    /// Passed to `Plates` by `Scores`, and so shared by the territory and the domination score;
    /// wider than the 104 of the plates in `HudScore.Points`.
    /// </summary>
    const float ScoreWidth = 132;

    /// <summary>A sign is kept on the screen with its whole size as a margin, and so clear of the score and the weapons.</summary>
    static readonly At SignRoom = At.Centre(200, 350);

    /// <summary>
    /// The card starts hidden and is shown while the round number is 0, before the first round.
    /// `UIShownWhile` stands beside the card, not in it, so it is no part of what it hides.
    /// </summary>
    public static Widget Briefing(ScreenTexts texts) => MatchHud.Group(
        "Rules",
        new Panel(Theme.Card, At.Bottom(72, 820), Flow.Column, gap: 8, pad: 32, cross: Side.Centre)
        {
            new Label(Theme.H1, texts["Title"]),
            texts["Rules"].Lines.Select(line => new Label(Theme.Body.Sized(28), line)),
        }.Hidden().As(out var card),
        new UIShownWhile(card, mode => mode.CurrentRound == 0));

    /// <summary>
    /// The points labels are tied to team numbers, not to sides: `team1` shows team 1's points even
    /// when the row is reversed for a local player of team 2.
    /// </summary>
    public static Widget TerritoryScore(TerritoryModeSettingsSO settings, ScreenTexts texts)
    {
        // One and the same column serves twice: `Scores` puts it into the middle plate, and
        // `Frame` hands it to `UIHud` as the timer panel, paired with the overtime label.
        var clock = new Column(cross: Side.Centre) { Clock(Theme.Score.Sized(44), settings), Round(out var round) };
        var scores = Scores(clock, out var overtime, out var team1, out var team2);
        return HudScore.Frame(scores, clock, overtime, Tiles(), Advice(texts, settings), OvertimeNotice()).Holding(
            new UIYardPoints { _team1Points = team1, _team2Points = team2 },
            new UIRoundClockSource { _roundNumber = round },
            new UIRoundWithoutWarmUp());
    }

    /// <summary>
    /// Here the middle plate holds the `_maxPoints` label and the round instead of a clock. The
    /// time has its own label in the last row.
    /// </summary>
    public static Widget DominationScore(DominationSettingsSO settings, ScreenTexts texts)
    {
        var most = new Label(Theme.Score.Sized(44).Coloured(Theme.Volt));
        var aim = new Column(cross: Side.Centre) { most, Round(out var round) };
        var scores = Scores(aim, out var overtime, out var team1, out var team2);
        // Hidden from the start and without text, so `UIDominationScorePanel`, which gets it as
        // `_timeLabel`, has to supply both.
        var time = new Label(Theme.H3.Haloed()).Hidden();
        return HudScore.Frame(scores, aim, overtime, Tiles(), Advice(texts, settings), time).Holding(
            new UIDominationScorePanel
            {
                _settings = settings, _score1Label = team1, _score2Label = team2, _timeLabel = time, _maxPoints = most,
            },
            new UIRoundClockSource { _roundNumber = round },
            new UIRoundWithoutWarmUp());
    }

    /// <summary>The pillars' badges, and a sign over the one that the local side must take next.</summary>
    public static Widget Signs(string word) => Markers().Holding(
        new Widget(SignRoom) { HudMarks.Sign(Icons.Flag, word).Placed(At.Top(104, h: 40)) }.Hidden().As(out var sign),
        new UINodePointers { _pointer = sign, _nodePointerYOffset = PillarKit.Height });

    /// <summary>
    /// The callback adds one marker to `all` for the pillar it is given. `all` is already assigned
    /// when the callback is made, because `As` runs before the argument of `Holding` is evaluated.
    /// </summary>
    public static Widget Markers() => new Widget(At.Fill()).As(out var all).Holding(new OneForEach<PillarBase>(pillar =>
        all.Add(new Widget(SignRoom)
        {
            new Panel(new Look(Theme.Hi, Theme.Mid).Edge(Theme.Ink9, 2).Round(), At.Centre(52, 52))
            {
                // The name is read once, while the marker is being built; a later change of
                // `PillarName` does not reach this label by itself.
                new Label(Theme.Score.Sized(30).Haloed(), pillar.PillarName),
            }.As(out var badge),
            Kit.Bar(Theme.Hi, out var fill, At.Bottom(122, 140, 20)).As(out var bar),
            new Icon(Icons.TriDown, 26, Theme.Hi, At.Bottom(120)) { Halo = Theme.Halo }.As(out var behind),
            new UIPillarMarker(pillar)
            {
                _badge = badge, _bar = bar, _progressImage = fill, _behindArrow = behind,
                _blue = Theme.Blue, _red = Theme.Red, _neutral = Theme.Volt2,
            },
        })));

    /// <summary>
    /// The first text comes from the settings: a `RoundTime of 90 gives "1:30". The format has
    /// minutes and seconds only, so whole hours drop out and 3690 would also give "1:30".
    /// </summary>
    public static Label Clock(TextStyle style, GameModeSettingsBase settings) =>
        new Label(style, $"{TimeSpan.FromSeconds(settings.RoundTime):m\\:ss}").As(out var clock)
            .Holding(new UIRoundTimer { _timer = clock, _overTimeColor = Theme.Orange });

    /// <summary>
    /// The key "_messege" is spelled like the field it fills, and `HudScore.QuitOvertime` reads the
    /// same entry, so a change of the key touches both.
    /// </summary>
    public static Widget OvertimeNotice() => new()
    {
        new Label(Theme.H3.Coloured(Theme.Orange).Haloed(), MatchHud.Texts[nameof(UIHudMesseges)]["_messege"]).Hidden().As(out var notice),
        new UIHudMesseges { _messege = notice },
    };

    /// <summary>A plate for each team's number, of which the local side's is the blue one.</summary>
    public static (Panel Team1, Panel Team2) Plates(float width, out Label team1, out Label team2)
    {
        // The starting colours are those for a local player of team 1.
        var (first, second) = (HudScore.Plate(Theme.BlueSide, width, out team1), HudScore.Plate(Theme.RedSide, width, out team2));
        // Only the looks change places; the labels stay with their teams. For a player of team 2,
        // team 1's plate turns red and team 2's blue. The switch sits on the first plate but
        // recolours both, so the two belong in the same layout.
        first.Add(new TeamSwitch(asTeam2 =>
            (first.Look, second.Look) = asTeam2 ? (Theme.RedSide, Theme.BlueSide) : (Theme.BlueSide, Theme.RedSide)));
        return (first, second);
    }

    /// <summary>A tile that fills in blue for the local side, whichever team that is.</summary>
    public static Widget Tile(At at, Label? name = null)
    {
        var tile = HudZones.Tile().Placed(at);
        // `HudZones.Tile` has to supply this component on the tile's own object, since `Need`
        // looks for it there.
        var item = tile.SceneObject.Need<UiPillartItem>();
        item.SetBackgrundColor(Theme.Ink7.WithAlpha(0.85f));
        // The label becomes a child of the tile and the item's name label in one step. Without a
        // name, `_pillarName` is left as it is.
        if (name is not null)
            tile.Add(item._pillarName = name);
        // The first colour is team 1's and the second team 2's: (blue, red) for a player of team
        // 1, (red, blue) for one of team 2.
        return tile.Holding(new TeamSwitch(asTeam2 => item.SetColours(asTeam2 ? Theme.Red : Theme.Blue, asTeam2 ? Theme.Blue : Theme.Red)));
    }

    static Row Scores(Widget middle, out Label overtime, out Label team1, out Label team2)
    {
        var plates = Plates(ScoreWidth, out team1, out team2);
        // The plates are joined in team order, 1, middle, 2, and the whole row is turned round for
        // team 2, which leaves the middle where it is.
        return OwnSideFirst(HudScore.Joined(plates.Team1, HudScore.Middle(middle, out overtime), plates.Team2));
    }

    /// <summary>
    /// The "1" stands until the component that receives `number` changes it. The tally of rounds
    /// won appears from round 2 on, as no round can have been won before.
    /// </summary>
    static Row Round(out Label number) => new(14)
    {
        new Row(6)
        {
            new Label(Theme.Tag, MatchHud.Texts["UIRoundTimer"]["Round"]),
            new Label(Theme.Tag.Coloured(Theme.Mid), "1").As(out number),
        },
        new Label(Theme.Tag.Coloured(Theme.Volt)).Hidden().As(out var tally),
        new UIRoundsWon { _tally = tally },
        new UIShownWhile(tally, mode => mode.CurrentRound > 1),
    };

    /// <summary>
    /// The row starts empty and is given to `PillarsDisplay` as the parent for its tiles. The
    /// template gets a lambda that builds a tile with a name label of its own, not a finished tile.
    /// </summary>
    static Row Tiles() => OwnSideFirst(new Row(4)).As(out var row).Holding(new PillarsDisplay
    {
        _pillarParent = row,
        _tileTemplate = new("Pillar", () => Tile(At.Sized(72, 32), new Label(Theme.Score.Sized(24).Haloed()))),
    });

    /// <summary>
    /// The row keeps a height of 42, that of a `HudScore.Line`, whichever line is showing. "Aim" is
    /// a format string that takes `MaxScore` when the HUD is built, so a later change of the
    /// setting would not show.
    /// </summary>
    static Widget Advice(ScreenTexts texts, GameModeSettingsBase settings) => new(At.Sized(h: 42))
    {
        HudScore.Line(Icons.Flag, texts["Attack"], new Label(Theme.H3.Haloed(), string.Format(texts["Aim"], settings.MaxScore)))
            .As(out var advice),
        new UIShownWhile(advice, mode => mode.RoundInProgress),
        EndReason(),
    };

    /// <summary>It takes the place of the line that says what to do.</summary>
    public static Widget EndReason()
    {
        // The two elimination texts come from the replay's group, so `HudReplay.Header` and these
        // lines share their wording.
        var (texts, knockedOut) = (MatchHud.Texts[nameof(UIEndRoundScore)], MatchHud.Texts[nameof(ScoreReplayCanvas)]);
        var rule = new Label(Theme.H3.Haloed(), MatchHud.Texts[nameof(UIRoundEndReason)]["Rule"]);
        // All three lines come hidden from `HudScore.Line`, and `UIRoundEndReason` gets them to
        // choose from. They fill the same space, so only one should show at a time.
        return new(At.Fill())
        {
            HudScore.Line(Icons.Clock, texts["_timeUpMessage"], rule).As(out var timeUp),
            HudScore.Line(Icons.Skull, knockedOut["_blueTeamEliminated"]).As(out var blue),
            HudScore.Line(Icons.Skull, knockedOut["_redTeamEliminated"]).As(out var red),
            new UIRoundEndReason { _timeUp = timeUp, _blueEliminated = blue, _redEliminated = red },
        };
    }

    /// <summary>
    /// Reverses the order of layout and leaves the children's own order alone, so code that goes by
    /// child index still finds team 1 first.
    /// </summary>
    static Row OwnSideFirst(Row row) => row.Holding(new TeamSwitch(asTeam2 => row.Reverse = asTeam2));
}
