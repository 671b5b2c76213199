namespace Zarvel.Content;

/// <summary>The lower left of the HUD: portrait, health, armour, money and fame; and what else tells the player how he is.</summary>
static class HudVitals
{
    const float BarWidth = 324;

    public static Widget Create() => MatchHud.Group(
        "Vitals",
        new Panel(new Look(Theme.RedLo.WithAlpha(0), Theme.Red.WithAlpha(0.6f), Shading.Outwards), At.Fill()) { Opacity = 0 }
            .As(out var rim),
        new Column(12, At.BottomLeft(Theme.MatchMargin, 36), cross: Side.Start)
        {
            Purse(),
            new Row(16, cross: Side.End)
            {
                Portrait(),
                new Column(6, At.Sized(BarWidth))
                {
                    Numbers(out var health, out var maxHealth, out var armour, out var armourNumber),
                    Bar(Theme.Hi, 20, out var healthBar),
                    Bar(Theme.Cyan, 11, out var armourBar).As(out var armourTrack),
                    new UIVitalsNumbers
                    {
                        _health = health, _maxHealth = maxHealth, _armor = armour, _armorParts = [armourNumber, armourTrack],
                    },
                },
            },
        }.With(panel => panel.RayTarget = true).As(out var vitals).Holding(new UIVitalsAndWeaponPanelDrag { _moveTransform = vitals }),
        Regeneration(),
        new Row(10, At.Centre(y: -150))
        {
            new Icon(Icons.Eye, 30, Theme.Orange) { Halo = Theme.Halo },
            new Label(Theme.H3.Coloured(Theme.Orange).Haloed(), MatchHud.Texts[nameof(UIScan)]["Scanned"]),
            new UIScan(),
            new SignBarrier(),
        },
        new UIPlayerHealthDisplay { _overlayImage = rim, _healthBar = healthBar, _armorBar = armourBar });

    static Row Purse() => new(8)
    {
        new Icon(Icons.Wallet, 26, Theme.Volt) { Halo = Theme.Halo },
        new Label(Theme.Score.Sized(30).Coloured(Theme.Volt).Haloed(), "$0").As(out var money),
        new Widget(At.Sized(8)),
        new Label(Theme.Score.Sized(30).Haloed()).Named("UIFame").As(out var fame),
        new UIHajsDisplay { _hajsText = money },
        new UIGameplayFameDisplay { _fame = fame },
    };

    static Widget Portrait() => new(At.Sized(104, 104))
    {
        new Picture(null, At.Fill(), new Look(Theme.BlueLo, Theme.Ink8).Cut(16).Edge(Theme.Blue, 2.5f)) { Covers = true }.As(out var face),
        Gauge().Placed(At.Centre(46, 46, x: 44, y: 44)),
        new UIAvatar { _content = face, _avatar = face, _isMainAvatar = true },
    };

    /// <summary>Says what the next hit will take, and beats when that is the last of the health.</summary>
    static Panel Gauge() => new(new Look(Theme.Ink9).Round())
    {
        new Panel(Theme.Ring(2), At.Fill(7)).As(out var ring),
        Segments(6, out var segments),
        new Icon(Icons.Cross, 18).As(out var health),
        new Icon(Icons.Shield, 20, Theme.Cyan).As(out var armour),
        new DoScale { _endValue = new(1.35f), _duration = 0.3f, _loops = -1, _loopType = LoopType.BackAndForth, _restartOnDisable = true }
            .As(out var pulse),
        new UIHealthAndArmorProgress
        {
            _progressItems = segments, _highlightImage = ring, _healthImage = health, _armorImage = armour, _scaleTween = pulse,
            _healthGradient = new((0.25f, Theme.Red), (0.5f, Theme.Volt2), (1, Theme.Hi)),
            _armorGradient = new((0, Theme.Ink5), (1, Theme.Cyan)),
        },
    };

    /// <summary>Arcs that make up a ring, clockwise from the top.</summary>
    static Panel[] Segments(int count, out Panel[] segments) => segments =
    [
        .. Enumerable.Range(0, count).Select(i => new Panel(Theme.Ring(3.5f), At.Fill(2))
        {
            FillFrom = FillFrom.Clockwise, Fill = 0.8f / count, Rotation = -360 * (i + 0.1f) / count,
        }),
    ];

    static Row Numbers(out Label health, out Label maxHealth, out Label armour, out Row armourNumber) => new(8, cross: Side.End)
    {
        new Label(Theme.Score.Sized(60).Haloed(), "0").As(out health),
        new Label(Theme.Strong.Coloured(Theme.Mid).Haloed()).As(out maxHealth),
        Kit.Spacer(),
        new Row(6, pad: new(0, 0, 8, 0))
        {
            new Icon(Icons.Shield, 24, Theme.Cyan) { Halo = Theme.Halo },
            new Label(Theme.Score.Sized(36).Coloured(Theme.Cyan).Haloed(), "0").As(out armour),
        }.As(out armourNumber),
    };

    static Panel Bar(Colour colour, float height, out UIVitalsBar bar) => new(Theme.Track, At.Sized(BarWidth, height))
    {
        new Widget(At.Left(1, BarWidth - 2, height))
        {
            new Panel(Theme.BarFill, At.Left(0, BarWidth - 2, height - 2)) { Colour = colour },
        }.With(mask => mask.Clips = true).As(out var mask),
        Kit.Ticks(4),
        new UIVitalsBar { _maskRectTransform = mask }.As(out bar),
    };

    static Widget Regeneration() => new(At.Bottom(40))
    {
        new Row(12)
        {
            new Picture(Icons.Regen, At.Sized(28, 28)) { Halo = Theme.Halo },
            Kit.Bar(Theme.Hi, out var fill, At.Sized(220, 12))
                .Holding(new Panel(new Look(Colour.Clear).Slanted().Glow(Theme.Hi.WithAlpha(0.35f), 10), At.Fill()).As(out var shine)),
        }.As(out var group),
        new UIVitalsRegenerationDisplay
        {
            _canvasGroup = group, _progressImage = fill, _gradientProgressImage = shine, _armorColor = Theme.Cyan,
        },
    };
}
