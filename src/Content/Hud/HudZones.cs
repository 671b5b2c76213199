namespace Zarvel.Content;

/// <summary>The yard under the clock: the row of zones, or who stands in the one that is fought over.</summary>
static class HudZones
{
    static Look Plate => new Look(Theme.Ink9.WithAlpha(0.88f)).Round(2).Slanted();

    /// <param name="goal">Names the zone to take, for the caller to put into a sentence.</param>
    public static Widget Create(out Widget goal)
    {
        var settings = Values.Get<Settings>(nameof(UIYardZoneInfoController));
        goal = new Row(10)
        {
            new Label(Theme.H3, MatchHud.Texts[nameof(UIGamePhase)]["Goal"]),
            Yards(Theme.H3.Coloured(Theme.Volt), out var zone),
        }.Hidden();
        return new Widget
        {
            Zones(out var zones),
            Members(out var members, out var left, out var right).Hidden(),
            new UIYardZoneInfoController
            {
                _easyZonePanel = zones, _advancedZonePanel = members, _viewMode = settings.ViewMode, _yardText = zone, _goal = goal,
                _leftPanel = left, _rightPanel = right, TeamCount = settings.TeamCount,
            },
        };
    }

    /// <summary>Names a zone as the arena's signs do: zones are ten yards deep, so by its number and a nought.</summary>
    public static Row Yards(TextStyle style, out Label zone) => new() { new Label(style).As(out zone), new Label(style, "0") };

    static Panel Zones(out UIZonePanel panel) => new(Plate, flow: Flow.Row, gap: -1, pad: (7, 5))
    {
        Base(Theme.BlueSide).Named("LeftPanel"),
        new Row(-1).Named("MiddlePanel").As(out var tiles),
        Base(Theme.RedSide).Named("RightPanel"),
        new UIZonePanel
        {
            _layout = tiles, _tileTemplate = new("Zone", Tile), _backgroundNeutralTeam = Theme.Ink6,
        }.As(out panel),
    };

    static Panel Base(Look side) => new(side, At.Sized(52, 32)) { new Icon(Icons.Home, 20) };

    public static Widget Tile() => new Panel(Theme.BarFill, At.Sized(68, 32)).As(out var background).Holding(
        new Panel(new Look(Theme.Hi, Colour.Hex(0xA0A8C0)).Slanted(), At.Fill()) { Fill = 0 }.As(out var owner),
        new Panel(new Look(Colour.Clear).Slanted().Edge(Theme.Volt, 2.5f).Glow(Theme.Volt.WithAlpha(0.5f), 10), At.Fill())
        {
            Enabled = false,
        }.As(out var next),
        new UiPillartItem
        {
            _backgroundImage = background, _progressImage = owner, _outlineImage = next,
            _team1ProgressColor = Theme.Blue, _team2ProgressColor = Theme.Red, _pops = Values.Get<TilePops>(nameof(UiPillartItem)),
        });

    static Panel Members(out UIZoneMembers members, out Row left, out Row right) => Ground().As(out var ground).Holding(
        new Row(3).Hidden().As(out left),
        new Row(4) { Reverse = true }.As(out var own),
        new Row(4).As(out var other),
        new Row(3).Hidden().As(out right),
        new UIZoneMembers
        {
            _memberTemplate = new("Member", () => new Panel(Theme.Ring(2), At.Sized(28, 28)) { new Icon(Icons.Person, 16) }),
            _teamMembersPanel = own, _enemyMembersPanel = other, _backgroundImage = ground,
            _blue = new(Theme.BlueLo, Theme.BlueTx, Theme.Blue), _red = new(Theme.RedLo, Theme.RedTx, Theme.Red),
            _neutral = new(Theme.Ink8, Theme.Ink5, Theme.Ink6),
        }.As(out members));

    static Panel Ground() => new(Theme.BarFill, flow: Flow.Row, gap: 24, pad: (20, 4));

    sealed record Settings(int TeamCount, UIYardZoneInfoController.ZoneViewMode ViewMode);
}
