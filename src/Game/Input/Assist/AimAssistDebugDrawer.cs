/*
 * Draws the assist's state as an overlay that is thrown away and built anew in each late step. The
 * figures are read from AimAssist as they stand, while the targets come from a fresh query to the
 * tracker. That query also updates the boxes and visibility on the target objects which the assist
 * itself uses.
 */
namespace Zarvel.Game.Input;

/// <summary>Shows a developer the aim assist's figures, and the boxes of its targets.</summary>
public sealed class AimAssistDebugDrawer : Component, ILateStep
{
    const float LineWidth = 3;
    const int OverTheHud = 40;

    static readonly Colour Inner = new(0, 0, 1, 1);
    static readonly Colour Outer = new(1, 0, 0, 1);

    [Inject] AimAssist _aimAssist = null!;
    [Inject] AimAssistTargetTracker _aimAssistTargetTracker = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;

    Canvas? _overlay;

    public void LateStep()
    {
        // The old overlay goes before the options are checked, so switching either one off clears
        // the screen on the next step.
        _overlay?.SceneObject.Destroy();
        _overlay = _aimAssist.IsActive && _debugOptionsManager.GetValue(DebugOption.AimAssistDebugDraw) ? SceneObject.Add(Draw()) : null;
    }

    Canvas Draw()
    {
        // One list feeds the text and both sets of outlines, so they describe the same targets.
        var targets = _aimAssistTargetTracker.GetVisibleTargets();
        return new Canvas(nameof(AimAssistDebugDrawer), OverTheHud)
        {
            new Column(at: At.Left() with { Pivot = Vector2.UnitY })
            {
                Line($"Assist Strength: {_aimAssist.AssistStrength:0.00}"),
                Line($"Assist Strength 2D: {_aimAssist.AssistStrength2D:0.00}"),
                Line($"Target Angle Delta: {_aimAssist.TargetAngleDelta:0.00}"),
                new Widget(At.Sized(h: 30)),
                targets.Select(target => Line($"{target.PlayerTeamController.SceneObject.Name}, {target.ScreenInnerRect.Min:0}"
                    + $" {target.ScreenInnerRect.Max:0}")),
            },
            targets.Select(target => Outline(target.ScreenInnerRect, Inner)),
            targets.Select(target => Outline(target.ScreenOuterRect, Outer)),
        };
    }

    static Label Line(string text) => new(new TextStyle(Face.Strong, 22, Colour.White), Label.Plain(text));

    static Panel Outline(Area pixels, Colour colour)
    {
        // The boxes are in screen pixels, but the panel is placed in canvas units: at a scale of
        // 2, a corner at pixel 300 lands at 150.
        var scale = Canvas.ScaleFor(Screen.Size);
        var (corner, size) = (pixels.Min / scale, pixels.Size / scale);
        return new Panel(new Look(Colour.Clear).Edge(colour, LineWidth), At.BottomLeft(corner.X, corner.Y, size.X, size.Y));
    }
}
