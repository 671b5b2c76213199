namespace Zarvel.Content;

/// <summary>The interface over the armory's bays: a tag under every item, and the bar of groups.</summary>
static class ArmoryOverlay
{
    const float BarHeight = 64;

    static readonly Dictionary<Armory, Sprite> GroupIcons = new()
    {
        [Armory.SideArms] = Icons.Pistol,
        [Armory.Smgs] = Icons.Smg,
        [Armory.Shotguns] = Icons.Shotgun,
        [Armory.Rifles] = Icons.Rifle,
        [Armory.Snipes] = Icons.Sniper,
        [Armory.Heavy] = Icons.Heavy,
        [Armory.Grenades] = Icons.Frag,
    };

    static ScreenTexts Texts => ArmoryRoom.Texts;

    public static ArmoryUIManager Create(out Button heroGuns, out Panel heroGunsWaiting)
    {
        var titles = ArmoryRoom.Groups.ToDictionary(group => group, group => RoomKit.Title(Texts["Groups"][$"{group}"]));
        var tags = ArmoryRoom.Groups.ToDictionary(group => group, Tags);
        var canvas = new Canvas("ArmoryNavigation", CanvasOrder.Menu)
        {
            tags.Values,
            RoomKit.Header(out var exit, [.. titles.Values, RoomKit.Subtitle(Texts["Hint"])]),
            RoomKit.Coins(),
            RoomKit.Steps(out var previous, out var next),
            new Row(-4, At.Bottom(48, h: BarHeight)) { ArmoryRoom.Groups.Select(group => GroupButton(group, titles[group], tags[group])) },
            Kit.Quiet(Texts["HeroGuns"], Icons.Person, BarHeight)
                .Placed(At.BottomRight(Theme.MenuMargin, 48, h: BarHeight))
                .Holding(WaitingMark().As(out heroGunsWaiting))
                .Named("HeroGuns")
                .As(out heroGuns),
        };
        return new SceneObject("Overlay") { canvas }.Add(new ArmoryUIManager
        {
            ArmoryNavigationCanvas = canvas, ExitArmoryButton = exit, PreviousArmoryButton = previous, NextArmoryButton = next,
        });
    }

    static Row GroupButton(Armory group, Label title, Widget tags) => new()
    {
        new Button(Theme.TabButton, at: At.Sized(h: BarHeight))
        {
            new Icon(GroupIcons[group], 30, Theme.Mid),
            WaitingMark().As(out var waiting),
        }.With(tab => (tab.Flow, tab.Cross, tab.Pad) = (Flow.Row, Side.Centre, (30, 0))).Named($"{group}").As(out var button),
        new Panel(Theme.TabButton.Selected, At.Sized(h: BarHeight), Flow.Row, gap: 14, pad: (30, 0))
        {
            new Icon(GroupIcons[group], 30, Theme.Ink9),
            new Label(Theme.H3.Sized(24).Coloured(Theme.Ink9), Texts["Groups"][$"{group}"]),
        }.As(out var mark),
        new ArmoryUIButton { _armory = group, _button = button, _whileCurrent = [mark, title, tags], _waitingMark = waiting },
    };

    static Panel WaitingMark() => new Panel(new Look(Theme.Red).Edge(Theme.Ink9, 2).Round()).Floating(At.TopRight(6, -8, 22, 22)).Hidden();

    static Widget Tags(Armory group) =>
        new(At.Fill()) { ArmoryRoom.Room.Things.Where(thing => ArmoryRoom.SlotOf(thing).Armory == group).Select(Tag) };

    static Column Tag(RoomThing thing) => new Column(10, At.Top(w: 270), cross: Side.Centre)
    {
        new Label(Theme.H3.Sized(30)).As(out var name),
        new Label(Theme.H3.Sized(30).Coloured(Theme.Mid)).As(out var lockedName),
        new Row(10, At.Sized(h: 44))
        {
            Circles(out var progress),
            new Row(6) { new Label(Theme.Tag.Coloured(Theme.Mid), Texts["Level"]), new Label(Theme.Score.Sized(26)).As(out var level) },
            new Row(6) { new Icon(Icons.Lock, 18, Theme.Mid), new Label(Theme.Strong.Sized(20).Coloured(Theme.Mid)).As(out var points) },
        },
        new Column(8, cross: Side.Centre)
        {
            Kit.Main(Texts["Claim"], h: 56).Named("ClaimPrimary").As(out var claim),
            Kit.Main(Texts["ClaimSecondary"], h: 56).Named("ClaimSecondary").Identified($"ClaimSecondary_{thing.Model}")
                .As(out var claimSecondary),
            Kit.Main(Texts["Upgrade"], Icons.TriUp, 56).Named("ToUpgrade").As(out var upgrade),
            Kit.Quiet(Texts["Details"], h: 46).Named("Details").As(out var details),
        }.As(out var buttons),
        new ArmoryUIView
        {
            _slot = ArmoryRoom.SlotOf(thing), _weaponNameUnlocked = name, _weaponNameLocked = lockedName, _levelText = level,
            _pointsText = points, _progress = progress, _claimButtonCanvasGroup = buttons, _claimButtonPrimary = claim,
            _claimButtonSecondary = claimSecondary, _upgradeButton = upgrade, _selectDetailsButton = details,
            _claimText = Texts["Claim"], _claimSecondaryText = Texts["ClaimSecondary"],
        },
        new WorldMark(new SceneObject("Label") { LocalPosition = thing.Label!.Value }, offset: default),
    }.Named(thing.Name);

    static Row Circles(out ArmoryProgress progress) => new(6)
    {
        Circle("I", 32, Theme.Hi, out var primarySmall),
        Circle("I", 44, Theme.Volt, out var primaryBig),
        Circle("II", 32, Theme.Hi, out var secondarySmall),
        Circle("II", 44, Theme.Volt, out var secondaryBig),
        new ArmoryProgress
        {
            _primarySmall = primarySmall, _primaryBig = primaryBig, _secondarySmall = secondarySmall, _secondaryBig = secondaryBig,
        }.As(out progress),
    };

    static Panel Circle(string mode, float size, Colour colour, out ArmoryProgressView view) =>
        new(new Look(Theme.Ink9.WithAlpha(0.7f)).Round(), At.Sized(size, size))
        {
            new Panel(Theme.Ring(size / 9), At.Fill()) { Colour = colour, FillFrom = FillFrom.Clockwise }.As(out var ring),
            new Label(Theme.Strong.Sized(18).Coloured(colour), mode),
            new ArmoryProgressView { _progressImage = ring }.As(out view),
        };
}
