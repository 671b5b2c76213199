using Id = Zarvel.Game.Input.LayoutItemIdentifiers;

namespace Zarvel.Content;

/// <summary>The buttons of the touch schemes. Their places come from input-layout.json, or from the player.</summary>
public static class OnScreenButtons
{
    public const float Size = 112;

    static readonly Look Plate = new Look(Theme.Ink9.WithAlpha(0.55f)).Edge(Theme.Hi.WithAlpha(0.6f), 2.5f).Round();
    static readonly Gradient Recharging = new((0, Theme.Red), (0.99f, Theme.Orange), (1, Theme.Volt));

    /// <summary>Every movable control: its id, the icon that stands for it, and what it holds in a match.</summary>
    public static IReadOnlyList<Control> All { get; } =
    [
        new(Id.Shoot, Icons.Target, Trigger),
        new(Id.SecondShoot, Icons.Target, Trigger),
        new(Id.Reload, Icons.Reload, icon => Disc(icon).Holding(new UIClassicNavigationReloadButton())),
        new(Id.ChangeWeapon, Icons.Swap, icon => Disc(icon).Holding(new UIClassicNavigationSwapWeaponButton())),
        new(Id.LeanOut, Icons.Eye, icon => Disc(icon).Holding(new UIClassicNavigationLeanOutButton())),
        new(Id.AimMode, Icons.Zoom, AimMode),
        new(Id.Grenade1, Icons.Frag, _ => Grenade(0)),
        new(Id.Grenade2, Icons.Smoke, _ => Grenade(1)),
        new(Id.Shield, Icons.Shield, Abilities),
        new(Id.Slide, Icons.Dodge, icon => Disc(icon).Holding(new UIClassicNavigationSlideButton())),
        new(Id.ThrowLow, Icons.ThrowLow, icon => Throw(icon, high: false)),
        new(Id.ThrowHigh, Icons.ThrowHigh, icon => Throw(icon, high: true)),
        new(Id.DropBall, Icons.Down, icon => Disc(icon).Holding(new UIClassicNavigationDropBallButton())),
        new(Id.ThrowBall, Icons.Ball, icon => Disc(icon).Holding(new UIClassicNavigationThrowBallButton())),
    ];

    /// <summary>With keys the HUD's weapon panel shows the same things, each with its key.</summary>
    public static Widget Create() => new Widget(At.Fill())
    {
        All.Select(control => new Widget(At.Sized(Size, Size))
        {
            control.InMatch(control.Icon),
            new UILayoutItem { ElementId = control.Id },
        }.Named(control.Id)),
        new UILayoutRoot().As(out var root),
        new UIInputLayoutApplier { _layoutRoot = root },
        new UIClassicNavigation(),
    }.Named("On-Screen Buttons").OnlyForFingers();

    public static Panel Disc(Sprite? icon = null)
    {
        var disc = new Panel(Plate, At.Sized(Size, Size)) { RayTarget = true };
        var picture = new Icon(icon, Size / 2);
        return disc.Holding(picture, new UIGraphicsPressedColor { _targetGraphics = [disc, picture], _pressedColor = Theme.Volt });
    }

    // The thumb on a trigger aims as well.
    static Panel Trigger(Sprite icon) => Disc(icon).Holding(new UIClassicNavigationShootButton(), new InputTouchPassThrough());

    static Panel Throw(Sprite icon, bool high) =>
        Disc(icon).Holding(new UIClassicNavigationThrowButton { _throwHigh = high, Enabled = false }, new InputTouchPassThrough());

    static Panel AimMode(Sprite icon) => Disc().Holding(
        new Icon(icon, Size / 2).As(out var fromHip),
        new Icon(icon, Size / 2, Theme.Volt).As(out var closer),
        new UIClassicNavigationAimModeButton { _primaryModeIndicator = fromHip, _secondaryModeIndicator = closer });

    static Panel Grenade(int slot) => Disc().Holding(
        new Icon(null, Size / 2).As(out var carried),
        new Panel(Theme.OwnRow.Round(), At.Fill()) { new Icon(null, Size / 2, Theme.Ink9).As(out var held) }.As(out var inHand),
        Count().As(out var count),
        new UITwoStates { _activeState = inHand, _inactiveState = carried }.As(out var selection),
        new UIClassicNavigationGrenadeButton
        {
            _grenadeIndex = slot, _grenadeIcon = carried, _throwingIcon = held, _selection = selection, _count = count,
        });

    /// <summary>The perks' buttons share one place; a fighter with several gets them side by side.</summary>
    static Row Abilities(Sprite shield) => new(12, At.Right())
    {
        Disc(shield).Holding(new UIClassicNavigationShieldButton()),
        Disc(Icons.Mine).Holding(
            Count().As(out var minesLeft),
            new UIClassicNavigationMineButton
            {
                _minesLeftText = minesLeft, _mineSettings = Values.Get<PerkManagerSO>().Perks.OfType<MineSettingsSO>().First(),
            }),
        Disc(Icons.Regen).Holding(
            Timer().As(out var armour), new UIClassicNavigationActiveArmorButton { _timerImage = armour, _timerGradient = Recharging }),
        Disc(Icons.Sprint).Holding(
            Timer().As(out var sprint), new UIClassicNavigationSprintPerkButton { _timerImage = sprint, _timerGradient = Recharging }),
        Disc().Holding(
            new Icon(Icons.Pin, Size / 2).As(out var setBeacon),
            new Icon(Icons.Teleport, Size / 2, Theme.Volt).Hidden().As(out var jumpBack),
            Timer().As(out var teleport),
            new UIClassicNavigationTeleportButton
            {
                _timerImage = teleport, _timerGradient = Recharging, _beaconPlacedIcon = jumpBack, _beaconNotPlacedIcon = setBeacon,
            }),
    };

    static Panel Timer() => new(Theme.Ring(6), At.Fill()) { FillFrom = FillFrom.Clockwise };

    static Label Count() => new(Theme.Score.Sized(28).Haloed(), at: At.BottomRight(6, 4));

    /// <summary>One movable control.</summary>
    public sealed record Control(string Id, Sprite Icon, Func<Sprite, Widget> InMatch);
}
