namespace Zarvel.Content;

/// <summary>The armory's workbench: one item in the middle, its modes below it, its values and its upgrade on the right.</summary>
static class WeaponDetailsPage
{
    const float Margin = Theme.MenuMargin;
    const float CardWidth = 470;
    const float BarWidth = CardWidth - 2 * 24;

    static ScreenTexts Texts => ArmoryRoom.Texts;

    static WeaponDetailsWeaponIdentifier[] Items =>
    [
        .. ArmoryRoom.HeroGuns.Select(gun => new WeaponDetailsWeaponIdentifier(gun)),
        .. ArmoryRoom.Room.Things.Select(thing => ArmoryRoom.SlotOf(thing).Item),
    ];

    public static WeaponDetailsCanvas Create()
    {
        var levels = Values.Get<WeaponLevelSettings>().MaxLevel + 1;
        var page = new Widget(At.Fill()) { RayTarget = true };
        var playback = Playback(covered: page);
        var items = Array.ConvertAll(Items, item => Item(item, playback));
        page.Holding(
            RoomKit.Header(out var close, RoomKit.Title().As(out var name), RoomKit.Subtitle(Texts["DetailsHint"]).As(out var levelHint)),
            RoomKit.Coins(),
            new Widget(At.Fill()) { items.Select(item => item.SceneObject.Need<Widget>()) },
            Kit.Card(At.TopRight(Margin, 130, CardWidth), gap: 16).Holding(
                new Row(14, cross: Side.End)
                {
                    new Label(Theme.Score.Sized(36).Coloured(Theme.Volt)).As(out var level),
                    new Label(Theme.Score.Sized(30).Coloured(Theme.Mid), string.Format(Texts["LastLevel"], levels)),
                },
                Stats(out var stats),
                new Column(8)
                {
                    Line(Texts["Experience"], out var experienceText),
                    RoomKit.ScaledBar(Theme.Volt, out var experienceBar),
                }.As(out var experience)).As(out var card),
            Kit.IconButton(Icons.Left, 84).Placed(At.BottomLeft(Margin, 54, 68, 84)).Named("Previous").As(out var previous),
            Kit.IconButton(Icons.Right, 84).Placed(At.BottomLeft(Margin + 80, 54, 68, 84)).Named("Next").As(out var next),
            Kit.Main(Texts["Upgrade"], h: 96).Placed(At.BottomRight(Margin, 48, CardWidth, 96)).Named("Upgrade").As(out var upgrade));
        upgrade.Add(Kit.Chip(Icons.Coin, Theme.Volt, out var cost).Floating(At.TopRight(0, -56, h: 48)));
        var bench = Bench();
        var root = new SceneObject("WeaponDetails")
        {
            ArmoryRoom.Camera("Details", blendSeconds: 0.5f),
            bench.SceneObject,
            new Canvas("WeaponDetails", CanvasOrder.Menu) { page },
            playback.SceneObject,
        };
        root.Active = false;
        return root.Add(new WeaponDetailsCanvas
        {
            _canvasGroup = page, _closeButton = close, _previousButton = previous, _nextButton = next, _upgradeButton = upgrade,
            _weaponDetailsItems = items, _weaponDetailsModel = bench, _playbackPanel = playback, _stats = stats, _nameText = name,
            _levelCard = card, _levelHint = levelHint, _levelText = level, _experienceContainer = experience, _experienceBar = experienceBar,
            _experienceText = experienceText, _upgradeCostText = cost,
        });
    }

    static WeaponDetailsModelManager Bench()
    {
        var spot = ArmoryRoom.Room.Spot("Details").Create();
        return spot.Add(new WeaponDetailsModelManager { _models = Array.ConvertAll(Items, Model) });

        WeaponDetailsModelManager.DetailsModel Model(WeaponDetailsWeaponIdentifier item)
        {
            // A small thing stays smaller than a large one, but not by as much as in life.
            var length = item.IsGrenade ? 0.36f : ShapeLibrary.Thing(item.Key).OneHanded ? 0.66f : 1.2f;
            var model = Models.Thing(item.Key);
            var place = new RoomThing { Name = item.Key, Model = item.Key, Fit = length, Turn = item.IsGrenade ? 90 : 0, Hidden = true };
            var holder = spot.Add(place.Hold(model));
            holder.Add(new CloseUp([model.Need<ShapeModel>()]));
            return new(item, ArmoryRoom.View(holder));
        }
    }

    static Column Stats(out UIWeaponDetailsStats stats) => new(16)
    {
        Stat("Accuracy", _ => 100, out var accuracy),
        Stat("Damage", gun => UIWeaponDetailsStats.DamageAt(gun, Math.Max(gun.LevelUpgrades.Length - 1, 0)), out var damage),
        Stat("FireRate", gun => gun.WeaponDetailsStats.FireRate, out var fireRate),
        Stat("Range", gun => gun.WeaponDetailsStats.Range, out var range),
        Stat("Magazine", gun => gun.AutoFireShots, out var magazine),
        new UIWeaponDetailsStats
        {
            _statAccuracy = accuracy, _statDamage = damage, _statFireRate = fireRate, _statRange = range, _statMagazine = magazine,
        }.As(out stats),
    };

    /// <param name="valueOf">The bar is full at the best of all guns.</param>
    static Column Stat(string name, Func<WeaponSettingsSO, int> valueOf, out UIWeaponDetailsStatsItem stat)
    {
        var guns = Values.Get<WeaponsListSO>().Weapons.Where(gun => gun.Category != WeaponSettingsSO.WeaponCategory.NoWeapon);
        var green = Theme.Score.Sized(24).Coloured(Theme.Green);
        return new(8)
        {
            Line(Texts[name], out var value)
                .Holding(new Row { new Label(green, "+"), new Label(green).As(out var gain) }.As(out var gains)),
            Kit.SizedBar(Theme.Hi, BarWidth, out var bar, h: 12),
            new UIWeaponDetailsStatsItem
            {
                _maxValue = guns.Max(valueOf), _progressBar = bar, _valueText = value, _showUpgradeValue = true,
                _upgradeValueContainer = gains, _upgradeValueText = gain,
            }.As(out stat),
        };
    }

    static Row Line(string name, out Label value) =>
        new(8) { new Label(Theme.Strong.Coloured(Theme.Mid), name), Kit.Spacer(), new Label(Theme.Score.Sized(30)).As(out value) };

    static WeaponDetailsItem Item(WeaponDetailsWeaponIdentifier item, WeaponDetailsPlaybackPanel playback)
    {
        var cards = new Row(16, At.Bottom(190, x: -220), cross: Side.Stretch).Hidden();
        var gun = item.WeaponType;
        UIUnlockView primary = item.IsGrenade
            ? new UIGrenadeUnlock { _grenadeType = item.GrenadeType, _widgets = ModeCard(cards, item, primary: true) }
            : new UIPrimaryWeaponUnlock { _weaponType = gun, _widgets = ModeCard(cards, item, primary: true) };
        var secondary = item.IsGrenade
            ? null
            : new UISecondaryWeaponUnlock { _weaponType = gun, _widgets = ModeCard(cards, item, primary: false) };
        foreach (var view in new[] { primary, secondary }.OfType<UIUnlockView>())
            cards.SceneObject.Add(view)._weaponDetailsPlaybackPanel = playback;
        return cards.SceneObject.Add(
            new WeaponDetailsItem { _identifier = item, _primary = primary, _secondary = secondary, _autoShowPlaybackOnUnlock = true });
    }

    static UIUnlockView.Widgets ModeCard(Row cards, WeaponDetailsWeaponIdentifier item, bool primary)
    {
        var words = ModeWords.Of(item, primary);
        cards.Add(Kit.Card(At.Sized(500), gap: 10, pad: 20).Holding(
            new Row(14)
            {
                new Panel(new Look(Theme.Ink9).Round(), At.Sized(52, 52))
                {
                    new Panel(Theme.Ring(5), At.Fill()) { Colour = Theme.Volt, FillFrom = FillFrom.Clockwise }.As(out var ring),
                    new Icon(Icons.Lock, 22, Theme.Mid),
                }.As(out var locked),
                new Panel(new Look(Theme.Green).Round(), At.Sized(52, 52)) { new Icon(Icons.Check, 26, Theme.Ink9) }.As(out var unlocked),
                new Column(cross: Side.Start)
                {
                    new Label(Theme.H3, words.Name),
                    new Row(6)
                    {
                        new Label(Theme.Strong.Sized(20).Coloured(Theme.Volt)).As(out var fame),
                        new Label(Theme.Strong.Sized(20).Coloured(Theme.Mid)).As(out var cost),
                    }.As(out var costs),
                }.Grown(),
                Kit.Quiet(Texts["Watch"], Icons.Play, 46).Named(primary ? "WatchPrimary" : "WatchSecondary").As(out var watch),
            },
            new Label(Theme.Small, words.Use, wrap: true)));
        return new(costs, fame, cost, ring, locked, unlocked, watch);
    }

    static WeaponDetailsPlaybackPanel Playback(Widget covered)
    {
        var screen = new Canvas("Playback", CanvasOrder.Menu + 1)
        {
            new Widget(At.Fill())
            {
                RoomKit.Header(out var close, RoomKit.Title().As(out var title), RoomKit.Subtitle().As(out var line)),
                Kit.Main(Texts["Ok"], h: 96).Placed(At.BottomRight(Margin, 48, 300, 96)).Named("Ok").As(out var ok),
            }.As(out var buttons),
        }.With(canvas => canvas.RayTarget = true);
        var panel = new WeaponDetailsPlaybackPanel { _closeButtons = buttons, _closeButton = close, _okButton = ok };
        var demonstration = new WeaponDemonstration { _panel = panel, _covered = covered, _titleText = title, _useText = line };
        new SceneObject("Playback") { screen, panel, demonstration }.Active = false;
        return panel;
    }
}
