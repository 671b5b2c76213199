/*
 * Builds the replay screen: a band with a timer, which holds the plan of the arena, the header and
 * the notice that the match is over. `Create` collects these parts through `out` variables and
 * gives them to `ScoreReplayCanvas`, so they have to exist before it is made. `Plan` turns arena
 * units into screen units by `Scale`, with the arena's length running across the screen and its
 * width running up and down. Score lines and spawn slots are made in pairs, -1 for team 1 on the
 * left and 1 for team 2 on the right, and `ReplayMap` gets them together with the ball, the avatar
 * template and the progress bars.
 */
using static Zarvel.Content.HudBreaks;

namespace Zarvel.Content;

/// <summary>The replay of a point: a plan of the arena with everybody's avatar on it, under the verdict and the points.</summary>
static class HudReplay
{
    /// <summary>
    /// Used for the avatars and for the spawn slots, so that an avatar covers its slot exactly.
    /// </summary>
    const float AvatarSize = 58;
    /// <summary>
    /// Negative is down: the plan sits 110 below the middle of the band, which leaves the upper
    /// part to the header.
    /// </summary>
    const float PlanDrop = -110;

    static ScreenTexts Texts => MatchHud.Texts[nameof(ScoreReplayCanvas)];

    /// <summary>
    /// The playback and the canvas component stand beside the band rather than inside it. The delay
    /// is looked up in `Values` under the name of the field it fills, so the two names have to
    /// change together.
    /// </summary>
    public static Widget Create(Arena arena) => MatchHud.Group(
        "Replay",
        Band(800, out var timer).Holding(
            Plan(arena, out var map),
            Header(out var header),
            new Label(Theme.H2.Coloured(Theme.Volt), Texts["_gameEndTimeline"], At.Bottom(20)).Hidden().As(out var matchOver)),
        new ReplayStreamPlayback().As(out var playback),
        new ScoreReplayCanvas
        {
            _replayStreamPlayback = playback, _scoreReplayHeader = header, _replayMap = map, _gameEndTimeline = matchOver,
            _uiFillImage = timer, _startReplayDelay = Values.Named<float>("_startReplayDelay", nameof(ScoreReplayCanvas)),
        });

    /// <summary>
    /// A verdict takes the colour of the side it favours: "_blueTeamEliminated" is red and
    /// "_redTeamEliminated" blue. None of the four is hidden here; `ScoreReplayHeader` receives
    /// them all and has to leave only the fitting one on view.
    /// </summary>
    static Column Header(out ScoreReplayHeader header) => new(14, At.Top(26), cross: Side.Centre)
    {
        Verdict("_blueTeamWon", Theme.BlueHi).As(out var blueWon),
        Verdict("_redTeamWon", Theme.RedHi).As(out var redWon),
        Verdict("_blueTeamEliminated", Theme.RedHi).As(out var blueOut),
        Verdict("_redTeamEliminated", Theme.BlueHi).As(out var redOut),
        new Row(-14) { Points(Theme.BlueSide, out var blue), Points(Theme.RedSide, out var red) },
        new ScoreReplayHeader
        {
            _blueTeamWon = blueWon, _redTeamWon = redWon, _blueTeamEliminated = blueOut, _redTeamEliminated = redOut,
            _blueTeamScore = blue, _redTeamScore = red,
        }.As(out header),
    };

    /// <summary>
    /// The key has to exist in the texts of `ScoreReplayCanvas`; the keys used are also the names
    /// of the header's fields.
    /// </summary>
    static Label Verdict(string key, Colour colour) => new(Theme.Mega.Sized(84).Coloured(colour), Texts[key]);

    /// <summary>The digits hang from their upper edge, so that they swell away from the verdict.</summary>
    static Panel Points(Look side, out Label points) =>
        new(side, At.Sized(150, 84)) { new Label(Theme.Score.Haloed(), "0", At.Top(10)) { Order = 1 }.As(out points) };

    /// <summary>Every arena is its own twin after half a turn, so one plan serves both sides.</summary>
    static Panel Plan(Arena arena, out ReplayMap map) =>
        Line(At.Centre(Arena.Length * Scale, Arena.Width * Scale, y: PlanDrop), tint: 0.4f, out var track, out var blue, out var red)
            .As(out var plan)
            .With(_ => plan.Add(arena.Fittings.Where(IsOnPlan).Select(Cover)))
            .Holding(
                ScoreLine(-1, out var ownLine),
                ScoreLine(1, out var otherLine),
                Slots(-1, out var ownSlots),
                Slots(1, out var otherSlots),

                // Fighters, and so the bots' waypoints that give the map its scale, keep a unit from the walls.
                new Widget(At.Centre((Arena.Length - 2) * Scale, (Arena.Width - 2) * Scale)) { Ball(out var ball) }.As(out var ground),
                map = new ReplayMap
                {
                    _replayAvatarTemplate = new("Replay Avatar", Avatar), _replayAvatarContainer = ground, _replayBall = ball,
                    _team1SpawnPoints = ownSlots, _team2SpawnPoints = otherSlots, _team1ScoreLine = ownLine, _team2ScoreLine = otherLine,
                    _parentRectTransform = track, _blueTeamProgressRectTransform = blue, _redTeamProgressRectTransform = red,
                    _yardZonesCount = Arena.ZoneCount, _yardPointCount = FightZones,
                });

    /// <summary>
    /// Only covers and crates whose box lies below a height of 0.5 are drawn, so that what is set
    /// higher does not darken the plan twice: 0 is drawn, 0.5 is not. A fitting without a kind
    /// fails the pattern and is left out.
    /// </summary>
    static bool IsOnPlan(Fitting fitting) => fitting is { Kind.Class: KindClass.Cover or KindClass.Crate, Box.At.Y: < 0.5f };

    /// <summary>
    /// Draws one cover as seen from above, relative to the middle of the plan.
    /// </summary>
    static Panel Cover(Fitting cover)
    {
        var (at, size) = (cover.Box.At * Scale, cover.Size * Scale);
        // Takes the unscaled height, because the limit for crouching is in arena units. Low covers
        // come out fainter, at 0.22 against 0.45.
        var isLow = MaldrekUtilities.IsCrouchingHeight(cover.Size.Y);
        // The arena's Z runs to the right and its X runs down, hence the swapped sizes and the
        // minus. A cover of size X 1, Z 3 at X 2, Z 5 becomes 3 wide and 1 high, 5 to the right of
        // the middle and 2 below it, each times `Scale`.
        return new(new Look(Theme.Mid.WithAlpha(isLow ? 0.22f : 0.45f)).Round(3), At.Centre(size.Z, size.X, at.Z, -at.X))
        {
            // The sign goes with the mapping of the axes above; whoever changes one has to check
            // the other, or turned covers will lean the wrong way.
            Rotation = -cover.Box.Turn,
        };
    }

    /// <summary>The edge of the last zone before a base.</summary>
    static Widget ScoreLine(int side, out ReplayScoreLine line) => new(At.Centre(0, Arena.Width * Scale, x: side * 2.5f * ZoneWidth))
    {
        new Panel(Theme.Mid, At.Bottom(0, 4, Arena.Width * Scale - 48)).As(out var stroke),
        new Label(Theme.Tag.Coloured(Theme.Mid).Haloed(), Texts["_scorelineText"], At.Top(14)).As(out var text),
        new ReplayScoreLine
        {
            _lineImage = stroke, _scorelineText = text, _normalColor = Theme.Mid, _highlightedColor = Theme.Volt,
        }.As(out line),
    };

    static Column Slots(int side, out Widget[] slots)
    {
        // Made into an array at once, because the column and `ReplayMap` must hold the same
        // widgets. A lazy sequence would build a second set when read again.
        slots = [.. Enumerable.Range(0, FightersATeam).Select(_ => new Widget(At.Sized(AvatarSize, AvatarSize)))];
        // The last zone is a base, and its middle is mirrored by `side`: team 1's slots stand in
        // the left base, team 2's in the right one.
        return new Column(24, At.Centre(x: side * MiddleOf(Arena.ZoneCount - 1))) { slots };
    }

    /// <summary>
    /// The component is held by the hidden icon that it colours, and goes out through `ball` to
    /// `ReplayMap`.
    /// </summary>
    static Widget Ball(out ReplayBall ball) =>
        new Icon(Icons.Ball, 34) { Halo = Theme.Halo }.Hidden().As(out var icon).Holding(new ReplayBall
        {
            _teamColorImage = icon, _neutralTeamColor = Theme.Volt, _blueTeamColor = Theme.BlueHi, _redTeamColor = Theme.RedHi,
        }.As(out ball));

    /// <summary>
    /// The round layers are nested by their insets: the outline reaches 3 beyond the edge, the
    /// side's colour fills the disc, the face starts 2 inside and the veil of wounds 4 inside. So 2
    /// units of the side's colour stay visible round the face, and the outline stays visible round
    /// that. The veil fills from the top. `Plan` passes this method itself to the avatar template,
    /// so it must not depend on a particular fighter.
    /// </summary>
    static Widget Avatar() => new(At.Centre(AvatarSize, AvatarSize))
    {
        new Panel(new Look(Theme.Hi).Round(), At.Fill(-3)).As(out var outline),
        new Panel(new Look(Theme.Hi).Round(), At.Fill()).As(out var side),
        new Picture(null, At.Fill(2), new Look(Colour.Clear).Round()) { Covers = true }.As(out var face),
        new Panel(new Look(Theme.Ink9.WithAlpha(0.7f)).Round(), At.Fill(4)) { FillFrom = FillFrom.Top }.As(out var wounds),
        new Icon(Icons.Skull, 30).As(out var skull),
        new Icon(Icons.TriDown, 26, Theme.Volt, At.Top(-30)) { Halo = Theme.Halo }.As(out var you),
        new ReplayAvatar
        {
            _avatarImage = face, _teamColorImage = side, _outlineImage = outline, _damageImage = wounds,
            _deathIndicator = skull, _localPlayerIndicator = you,
            _blueTeamColor = Theme.Blue, _redTeamColor = Theme.Red,
            _inOpponentBaseColor = Theme.Volt, _outsideOpponentBaseColor = Theme.Ink9,
        },
    };
}
