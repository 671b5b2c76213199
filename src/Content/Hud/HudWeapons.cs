namespace Zarvel.Content;

/// <summary>The lower right of the HUD: grenades and weapons, each with its key; and the rings around the crosshair.</summary>
static class HudWeapons
{
    const float ReloadBarWidth = 150;

    static ScreenTexts Texts => MatchHud.Texts[nameof(UICurrentWeaponPanel)];

    public static Widget Create() => MatchHud.Group(
        "Weapons",
        new Column(10, At.BottomRight(Theme.MatchMargin, 36), cross: Side.End)
        {
            new Row(12, cross: Side.Start)
            {
                Perk(),

                // The one in hand is lit. To hide them all for it, as UIGrenadePanel does, would tell a player with keys less.
                new Row(12) { Grenade(0, out var first).OnlyForKeys(), Grenade(1, out var second).OnlyForKeys() }.As(out var grenades),
            },
            InHand().As(out var gun),
            Spare().OnlyForKeys(),
            new SignBarrier(),
        },
        AroundCrosshair()).With(_ => grenades.Add(new UIHeldGrenade { _slots = [first, second], _weaponPanel = gun }));

    static Panel InHand() => new(Theme.Glass.Cut(14) with { Corners = new(0, -14, 2, 0) }, At.Sized(448, 128))
    {
        new Panel(Theme.Volt, At.FillLeft(5)).As(out var highlight),
        new Picture(null, At.TopLeft(24, 4, 210, 72)).As(out var picture),
        new Label(Theme.H3.Sized(22), at: At.BottomLeft(24, 8, 250)) { Ellipsis = true }.As(out var name),
        new Row(8, At.TopRight(20, 2), cross: Side.End)
        {
            new Label(Theme.Score.Sized(76), "0").As(out var rounds),
            new Label(Theme.Score.Sized(34).Coloured(Theme.Mid) with { LineHeight = 1.2f }, "0").As(out var reserve),
        }.As(out var ammo),
        new Column(8, At.TopRight(20, 16), cross: Side.End)
        {
            new Label(Theme.H3.Coloured(Theme.Volt), Texts["Reloading"]),
            new Panel(Theme.Track, At.Sized(ReloadBarWidth, 10))
            {
                new Panel(Theme.BarFill, At.Left(0, ReloadBarWidth, 10)) { Colour = Theme.Volt }.As(out var bar),
            },
        }.Hidden().As(out var reloading),
        KeyHint(ActionNames.Reload, new Label(Theme.Tag.Coloured(Theme.Mid), Texts["Reload"])).Placed(At.BottomRight(20, 8))
            .OnlyForKeys().As(out var reload),
        new Row(1.5f, At.FillBottom(7, 42, sides: 24), cross: Side.Stretch).As(out var magazine),
        new UIWeaponPanel
        {
            _weaponIconImage = picture, _bulletsContainer = magazine,
            _bulletTemplate = new("Round", () => new Panel(Theme.Hi, At.Sized(0)).Grown()),
            _bulletFullColor = Theme.Hi, _bulletEmptyColor = Theme.Hi.WithAlpha(0.16f),
        },
        new UIReloadButton { _button = reload },
        new UICurrentWeaponImage { _weaponImage = picture, _weaponName = name },
        new AmmoPanel(),
        new UIAmmoPanel { _currentBullets = rounds, _leftBullets = reserve },
        new UIDeltaSizeProgressBar { _progressRectTransform = bar }.As(out var progress),
        new UICurrentWeaponPanel
        {
            _ammoPanel = ammo, _reloadingPanel = reloading, _reloadProgress = progress, _highlightImage = highlight,
            _ammoGradient = new((0.15f, Theme.Red), (0.35f, Theme.Orange), (0.6f, Theme.Volt)),
        },
    };

    static Widget Spare() => new(At.Sized(h: 36))
    {
        KeyHint(ActionNames.ChangeWeapon, new Picture(null, At.Sized(100, 36)).As(out var picture)).As(out var swap),
        new UISwapWeaponButton { _button = swap },
        new UISpareWeapon { _content = swap, _weaponImage = picture },
    };

    static Widget Grenade(int slot, out (UIGrenadeItem Item, Widget Light) parts) => new()
    {
        new Column(6, cross: Side.Centre)
        {
            new Panel(Theme.Glass.Edge(Theme.Ink5, 1.5f), At.Sized(72, 66))
            {
                new Panel(Theme.CardButton.Selected.Edge(Theme.Volt, 4).Glow(Theme.Volt.WithAlpha(0.7f), 22), At.Fill(-5))
                    .Hidden().As(out parts.Light),
                new Icon(null, 40).As(out var icon),
                new Label(Theme.Score.Sized(22), at: At.BottomRight(6, 4)).As(out var count),
            }.With(plate => plate.RayTarget = true),
            Kit.KeyCap(KeyMap.NameOf($"Grenade{slot + 1}")),
            new UIGrenadeItem { _icon = icon }.As(out parts.Item),
        },
        new UIGrenadeSlot { _slotIndex = slot, _item = parts.Item, _count = count },
    };

    static Row Perk()
    {
        var texts = MatchHud.Texts[nameof(UIPerkStatus)];
        return new Row(12, cross: Side.Start)
        {
            new Panel(Theme.Glass, At.Sized(h: 66), Flow.Column, pad: (14, 0), main: Side.Centre, cross: Side.End)
            {
                new Label(Theme.H3.Sized(20).Haloed()).As(out var name),
                new Label(Theme.Strong.Sized(20).Haloed()).Hidden().As(out var status),
            },
            new Column(6, cross: Side.Centre)
            {
                new Panel(Theme.Glass.Edge(Theme.Ink5, 1.5f), At.Sized(72, 66))
                {
                    new Icon(null, 30).As(out var icon),
                    Ring(56, 4, Theme.Volt).As(out var ring),
                    Combo(),
                },
                Kit.KeyCap("", out var keyName).Hidden().As(out var key),
            }.As(out var sign),
            new UIEquippedPerk
            {
                _perkName = name, _equippedStatus = sign, _originalTextColor = Colour.Clear, _equippedTextColor = Theme.Hi,
            },
            new UIPerkStatus
            {
                _icon = icon, _ring = ring, _key = key, _keyName = keyName, _status = status,
                _readyColor = Theme.Volt, _activeColor = Theme.Cyan, _spentColor = Theme.Mid,
                _nameOfKey = KeyMap.NameOf,
                _texts = Enum.GetValues<AbilityText>().ToDictionary(text => text, text => KeyMap.InText(texts[$"{text}"])),
            },
        }.OnlyForKeys();
    }

    static Panel Combo() => new(default(Look), At.Fill())
    {
        Ring(56, 4, Theme.Volt).As(out var window),
        new UIComboPerkTimer { _comboTimerImage = window, _timerGradient = new((0, Theme.Red), (0.5f, Theme.Volt)) },
    };

    static Widget AroundCrosshair() => new Widget(At.Centre(0, 0))
    {
        Magazine(Ring(76, 3, Theme.Hi)).As(out var round),
        Magazine(new Panel(Theme.Hi, At.Centre(5, 84, x: 64)) { FillFrom = FillFrom.Bottom }).As(out var upright),
        new Widget { Ring(120, 5, Theme.Orange).As(out var fuse) }.As(out var fuseRing),
        new UIGrandeTimer { _timer = fuse, _content = fuseRing },

        // Last, so that both gauges have been created, and listen, when this hides one.
        new Widget
        {
            new UICrosshairStyleSwitcher
            {
                _styleItems = [new(CrosshairDisplayStyle.Round, round), new(CrosshairDisplayStyle.Vertical, upright)],
            },
        },
    }.As(out var centre).Holding(new UICrosshairTracker { _crosshairTransform = centre });

    /// <summary>It shows no reload, for which the crosshair has a ring of its own.</summary>
    static Widget Magazine(Panel gauge) => new()
    {
        new Widget { gauge }.As(out var group),
        new UIAmmoInMagProgress
        {
            _bulletsInMagProgress = gauge, _canvasGroup = group, _ammoColor = Theme.Hi.WithAlpha(0.7f), _reloadColor = Colour.Clear,
        },
    };

    static Panel Ring(float size, float width, Colour colour) =>
        new(Theme.Ring(width), At.Centre(size, size)) { Colour = colour, FillFrom = FillFrom.Clockwise, Fill = 0 };

    static Button KeyHint(string action, Widget what) =>
        new Button(ButtonStyle.Bare) { Flow = Flow.Row, Cross = Side.Centre, Gap = 10 }
            .Holding(Kit.KeyCap(KeyMap.NameOf(action).ToUpperInvariant()), what);
}
