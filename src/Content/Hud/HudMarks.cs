namespace Zarvel.Content;

/// <summary>What stands over points of the arena: names, the next goal, a tutorial's arrow and the eye over a scanned player.</summary>
static class HudMarks
{
    /// <summary>The goal's point and the eye stay this far below the top edge, which keeps them clear of the score.</summary>
    const float Ceiling = 290;

    public static Widget Create(Widget goals) => MatchHud.Group(
        "Marks",
        new Widget(At.Fill()).As(out var tags),
        goals,
        new Picture(Icons.Pin, At.Centre(48, 48)) { Colour = Theme.Volt, Halo = Theme.Halo }.Hidden().As(out var arrow),
        Eye(),
        new UINIckDisplay { _content = tags, _nickTemplate = new("Nick", Nick) },
        new UIPointerManager { _pointer = arrow, _nodePointerYOffset = 2.1f });

    public static Widget NextZone() => new(At.Fill()) { new Widget(At.Top(Ceiling, 0, 0)).As(out var ceiling), Goal(ceiling) };

    /// <summary>The plate that names a place to go to.</summary>
    public static Panel Sign(Sprite icon, string word) =>
        new(Theme.MainButton.Rest.Edge(Theme.Ink9, 2), At.Sized(h: 40), Flow.Row, gap: 6, pad: (18, 0))
        {
            new Icon(icon, 22, Theme.Ink9),
            new Label(Theme.H2.Sized(26).Coloured(Theme.Ink9), word),
        };

    static Widget Nick() => new(At.Centre(0, 0))
    {
        new Column(3, At.Bottom(), cross: Side.Centre)
        {
            new Row(5)
            {
                new Icon(Icons.Crown, 20, Theme.Gold) { Halo = Theme.Halo }.As(out var crown),
                Kit.Avatar(28).As(out var avatar),
                new Icon(Icons.Shield, 20, Theme.Blue) { Halo = Theme.Halo }.As(out var own),
                new Icon(Icons.Diamond, 20, Theme.Red) { Halo = Theme.Halo }.As(out var enemy),
                new Label(Theme.Strong.Sized(27) with { Halo = new(Theme.Ink9, 6) }).As(out var name),
            },
            Kit.Bar(Theme.Hi, out var life, At.Sized(80, 8)),
        }.As(out var body),
        new UINickItem
        {
            _settings = Values.Get<NickSettings>(nameof(UINickItem)),
            _parent = body, _avatar = avatar, _nickText = name, _mvpIcon = crown, _ownMark = own, _enemyMark = enemy, _life = life,
            _team1Color = Theme.BlueTx, _team2Color = Theme.Red,
        },
    };

    /// <summary>It hangs below its point on the floor, where it hides no fighter beyond it, nor the sign in the air.</summary>
    static Widget Goal(Widget ceiling) => new(At.Centre(0, 0))
    {
        new Panel(Theme.BarFill.Edge(Theme.Ink9, 2), At.Top(16, 92, 34), Flow.Row, gap: 6, main: Side.Centre)
        {
            new Icon(Icons.Flag, 22, Theme.Ink9),
            HudZones.Yards(Theme.Score.Sized(26).Coloured(Theme.Ink9), out var value),
        }.As(out var sign),
        new Icon(Icons.TriUp, 18, Theme.Hi, At.Top()) { Halo = Theme.Halo },
        new Row(4, At.Left(54, y: -33))
        {
            new Label(Theme.Small.Coloured(Theme.Hi).Haloed()).As(out var metres),
            new Label(Theme.Small.Coloured(Theme.Hi).Haloed(), "m"),
        },
        new UIDistanceText { _distanceText = metres }.As(out var distance),
        new UIYardPointer
        {
            _pointerBackground = sign, _yardText = value, _distanceText = distance, _maxYPositionTransform = ceiling,
            _neutralColor = Theme.Volt, _blueColor = Theme.BlueHi, _redColor = Theme.Red, _scales = new(MinScale: 0.7f),
        },
    };

    static Widget Eye() => new(At.Fill())
    {
        // It is kept on the screen with its whole size as a margin.
        new Widget(At.Centre(44, Ceiling))
        {
            new Picture(Icons.Eye, At.Centre(44, 44)) { Colour = Theme.Ink6, Halo = Theme.Halo }
                .Holding(new Picture(Icons.Eye, At.Fill()) { Colour = Theme.Orange }.As(out var left)),
        }.As(out var eye),
        new UIFillController { _image = left }.As(out var fill),
        new UIPlayerVisibilityIndicator
        {
            _eyeIcon = eye, _fillController = fill,
            _pointerScreenYOffset = Values.Named<float>("_pointerScreenYOffset", nameof(UIPlayerVisibilityIndicator)),
        },
    };
}
