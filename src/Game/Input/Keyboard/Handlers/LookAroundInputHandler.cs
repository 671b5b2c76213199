namespace Zarvel.Game.Input;

/// <summary>The mouse's motion: turns the aim in every frame, and lets the pictures between frames turn ahead.</summary>
public sealed class LookAroundInputHandler(
    IPhysicalInput input, InputSettingsSO settings, ClassicNavigationSettingsSO limits, UIShootingInputPanel shootingPanel)
    : IPhysicalInputHandler
{
    const float Resting = 0.001f;

    [Inject("MainCamera")] Camera _camera = null!;

    bool _enabled;

    static float Sensitivity => SettingsManager.LerpFloat(Setting.LookAroundSensitivity, 1, 30);

    bool AnyPanelLooks => shootingPanel.Looks || Scenes.Live<UIAimInputPanelBase>().Length > 0;

    public void Initialize() =>
        _camera.Lead = _ =>
            Turn(new Vector2(input.GetPendingAxis(ActionNames.HorizontalLook), input.GetPendingAxis(ActionNames.VerticalLook)));

    public void Dispose() => _camera.Lead = null;

    public void Update(bool enabled)
    {
        _enabled = enabled;
        var look = new Vector2(input.GetAxis(ActionNames.HorizontalLook), input.GetAxis(ActionNames.VerticalLook));
        if (!enabled || look.Length() <= Resting)
            return;

        // The rig follows only at the frame's end, but a shot of this frame must go where the player already looks.
        _camera.TurnAhead(Turn(look));
        Post(new PhysicalInputAimEvent(look * Sensitivity));
    }

    /// <summary>The degrees, to the right and down, by which this much of the look axes turns the view.</summary>
    Vector2 Turn(Vector2 look)
    {
        if (!_enabled || _camera.Driver?.Follow is not { } followed || !AnyPanelLooks)
            return Vector2.Zero;

        look *= Sensitivity;
        var pitch = Maths.DeltaAngle(0, followed.LocalAngles.X);
        return new Vector2(settings.YawDegrees(look.X), Math.Clamp(pitch - look.Y, -limits.UpLookAngle, limits.DownLookAngle) - pitch);
    }
}
