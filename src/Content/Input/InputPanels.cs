namespace Zarvel.Content;

/// <summary>The aiming panels with their crosshairs. They fill the screen, so that their middle is where the mouse aims.</summary>
public static class InputPanels
{
    static readonly Halo Outline = Theme.Halo with { Radius = 2.5f };

    public static Widget Create() => new Widget(At.Fill())
    {
        TouchAreas.ForFighter(out var aimArea),
        Shooting(aimArea, out var shooting),
        Grenade(aimArea, out var grenade),
        Shield(aimArea, out var shield),
        new Widget(At.Fill()) { new UIBlindShootInput().As(out var blind) }.Named("Blind Shoot Input"),

        // Last, so that the panels have been created, and listen, when this hides them.
        new Widget
        {
            new UIInputsContainer { _shootingInput = shooting, _grenadeInput = grenade, _shieldInput = shield, _blindShootInput = blind },
        },
    }.Named("Input Panels");

    static Widget Shooting(Widget touchArea, out UIShootingInputPanel panel) => new Widget(At.Fill())
    {
        new Widget(At.Centre(0, 0))
        {
            // A reload switches the inner one, a tutorial the outer.
            new Widget(At.Centre(0, 0)).Named("RecoilContainer").Holding(new Widget(At.Centre(0, 0))
            {
                Mark(Icons.CrosshairDot, 40).As(out var image),
                new UICrosshairTweenScale { _punch = 0.3f },
            }.As(out var recoil)),
            Mark(Icons.CrosshairRing, 66).With(Radial).As(out var aimRing),
            ReloadRing(out var reload),
            DragRing(out var leanRing),
        }.Named("Crosshair").As(out var crosshair),
        new UIShootingInputPanel { _touchArea = touchArea, CrosshairTransform = crosshair }.As(out panel),
        new UIShootingInputPanelCrosshairController
        {
            _crosshairImage = image,
            _recoilTransform = recoil,
            _startAimProgressImage = aimRing,
            _reloadProgress = reload,
            _leanOutProgress = leanRing,
        },
    }.Named("Shooting Input");

    static Widget Grenade(Widget touchArea, out UIGrenadeInputPanel panel) => new Widget(At.Fill())
    {
        new Widget(At.Centre(0, 0))
        {
            Mark(Icons.CrosshairGrenade, 48).As(out var image),
            DragRing(out var leanRing),
            new UIGrenadeCrosshair { _crosshair = image },
        }.Named("Crosshair").As(out var crosshair),
        Mark(Icons.CrosshairRing, 96).As(out var indicator),
        new UIGrenadeInputPanel
        {
            _touchArea = touchArea,
            CrosshairTransform = crosshair,
            _dragProgress = leanRing,
            _dragIndicator = indicator,
        }.As(out panel),
    }.Named("Grenade Input");

    static Widget Shield(Widget touchArea, out UIShieldInputPanel panel) => new Widget(At.Fill())
    {
        new Widget(At.Centre(0, 0)).Named("Crosshair").As(out var crosshair),
        new Panel(Theme.Ring(5), At.Centre(110, 110)).As(out var ring),
        new UIShieldInputPanel { _touchArea = touchArea, CrosshairTransform = crosshair, _shieldInputProgressImage = ring }.As(out panel),
    }.Named("Shield Input");

    static Widget ReloadRing(out UICrosshairReloadProgress progress) => new Widget(At.Centre(0, 0))
    {
        new Panel(new Look(Theme.Ink9.WithAlpha(0.45f)).Round(), At.Centre(26, 26)),
        new Panel(new Look(Theme.Hi).Round(), At.Centre(22, 22)).With(Radial).As(out var ring),
        new UICrosshairReloadProgress { _progress = ring }.As(out progress),
    }.Hidden();

    static Widget DragRing(out UIDragProgress progress) => new Widget(At.Centre(0, 0))
    {
        new Panel(Theme.Ring(5), At.Centre(110, 110)).With(Radial).As(out var ring)
            .Holding(new UICenteredCircleFillImage { _image = ring }.As(out var fill)),
        new UIDragProgress { _circleFillImage = fill, _progressGradient = new Gradient((0, Theme.Hi), (1, Theme.Volt)) }.As(out progress),
    };

    static Picture Mark(Sprite sprite, float size) => new(sprite, At.Centre(size, size)) { Halo = Outline };

    static void Radial(Panel ring) => (ring.FillFrom, ring.Fill) = (FillFrom.Clockwise, 0);
}
