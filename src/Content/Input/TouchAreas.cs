namespace Zarvel.Content;

/// <summary>The unseen parts of the screen that take fingers: the left thumb moves, the right one aims.</summary>
public static class TouchAreas
{
    const float StraightDown = 180;
    const float SwipeArc = 60;

    /// <summary>Keeps the menu's button and the teams' portraits free.</summary>
    const float TopBand = 130;

    static JoyStickSettingsSO Sticks => Values.Get<JoyStickSettingsSO>();

    public static Widget ForFighter(out Widget aimArea) => new Widget(At.Fill())
    {
        // Below the aiming area, which takes a finger only where nothing lies over it.
        Edges(),
        Half(right: false).Named("Movement Area").As(out var moveArea).Holding(new SwipeMovementPanel()),
        Half(right: true).Named("Touch Area").As(out aimArea),
        Stick(moveArea, Sticks, out var stick).Holding(new MovementInput { _joystick = stick }).Named("Movement Input"),
        Stick(aimArea, Sticks with { JoystickVisible = false }, out var cameraStick).Named("Camera Stick"),
        new Panel(Theme.Ring(5), At.Centre(110, 110)).As(out var swapRing),
        new Icon(Icons.Sprint, 120, Theme.Hi.WithAlpha(0.35f), At.Right(640)) { new UIInputBlockedIcon() },
        new UICameraInputPanel { _joystick = cameraStick, _swipeArea = aimArea }.As(out var camera),
        new UIPlayerInput { _cameraInput = camera, _startMovingObject = moveArea },
        new UIReloadWeaponInputPanel { _touchArea = aimArea },
        new UISwapWeaponInputPanel { _swapProgressImage = swapRing },
        new UIShowInventoryWheelInputPanel { _touchArea = aimArea },
    }.Named("Touch Areas").OnlyForFingers();

    public static Widget ForSpectator() => new Widget(At.Fill())
    {
        Half(right: false).Holding(new UIJoystick { _radius = 0.7f }),
        Half(right: true).Holding(new UILookInput()),
    }.Named("Spectator Areas").OnlyForFingers();

    static Widget Edges()
    {
        var left = new Widget(At.TopLeft(0, TopBand, 130, 420)) { RayTarget = true };
        var right = new Widget(At.TopRight(0, TopBand, 130, 300)) { RayTarget = true };
        var edges = new UIEdgeInput { _leftSide = left, _rightSide = right };
        return new Widget(At.Fill()) { left, right, edges, new SwipeRecogniser(StraightDown, SwipeArc, edges.OnSwipeDown) }.Named("Edges");
    }

    static Widget Half(bool right) =>
        new(At.Fill(0, TopBand, 0, 0) with { AnchorMin = new(right ? 0.5f : 0, 0), AnchorMax = new(right ? 1 : 0.5f, 1) })
        {
            RayTarget = true,
        };

    static Widget Stick(Widget area, JoyStickSettingsSO settings, out UIVirtualJoystick stick)
    {
        var rest = At.BottomLeft(300, 400) with { Pivot = new Vector2(0.5f) };
        return new Widget(At.Fill())
        {
            new Panel(new Look(Theme.Ink9.WithAlpha(0.3f)).Edge(Theme.Hi.WithAlpha(0.5f), 2.5f).Round(), rest).As(out var bottom),
            new Panel(new Look(Theme.Hi.WithAlpha(0.75f)).Round(), rest with { Size = new Vector2(76) }).As(out var top),
            new UIVirtualJoystick { _inputSettings = settings, _visualizerBottom = bottom, _visualizerTop = top, _touchArea = area }
                .As(out stick),
        };
    }
}
