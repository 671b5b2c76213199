namespace Zarvel.Game.Input;

// How far and how fast the crosshair goes with this weapon, fire mode and stance.
public sealed partial class UIShootingInputPanel
{
    [Inject] CameraSettingsSO _cameraSettings = null!;
    [Inject] CrosshairSettingsSO _crosshairSettings = null!;
    [Inject] FPPSubCameraController _fppSubCameraController = null!;

    // Developers step through alternative curves with these.
    public int SensitivityYCurveIndex { get; set; }
    public int SensitivityYCurveBottomIndex { get; set; }

    WeaponSettingsSO Settings => Weapon!.Settings;

    protected override bool PanelReady() => Weapon != null;

    protected override float DragDistanceToStartAimPx()
    {
        var pixels = ScreenUtils.InchesToPixels(_inputSettings.DragDistanceToStartAimInch);
        return Crosshair.RetractingCrosshair
            ? pixels * _inputSettings.DragDistanceToStartAimRetractionMultiplier.Evaluate(Crosshair.RetractionProgressNormalized)
            : pixels;
    }

    protected override float AimSensitivityX()
    {
        var cameras = _cameraSettings.UseMixCamera ? Settings.CamerasSettingsMix : Settings.CamerasSettings;
        return Settings.AimSensitivityX * (InSecondaryFireMode ? cameras.SecondaryFov / cameras.PrimaryFov : 1);
    }

    protected override float AimSensitivityY() =>
        !AimReady && PlayerCanLeanOut() ? (Settings.AimSensitivityYMin + Settings.AimSensitivityYMax) / 2 : Settings.AimSensitivityY;

    protected override float AimAccelerationX() => Settings.AimAccelerationX;

    protected override float AimAccelerationY() => Settings.AimAccelerationY;

    protected override float StandbySensitivityX() => Settings.StandbyAimSensitivityX;

    protected override float StandbyAccelerationX() => Settings.StandbyAccelerationX;

    protected override float AimMovementYMultiplier(float yDelta)
    {
        var all = _inputSettings;
        var curve = (Upwards: yDelta > 0, InSecondaryFireMode) switch
        {
            (true, true) => all.SecondaryFireSensitivityYCurve,
            (false, true) => all.SecondaryFireSensitivityYCurveBottom,
            (true, false) => all.SensitivityYCurves.ElementAtOrDefault(SensitivityYCurveIndex) ?? all.SensitivityYCurve,
            (false, false) => all.SensitivityYCurvesBottom.ElementAtOrDefault(SensitivityYCurveBottomIndex) ?? all.SensitivityYCurveBottom,
        };
        return curve.Evaluate(Crosshair.GetNormalizedCrosshairPositionY());
    }

    protected override Curve XMultiplierOverDistanceCurve() => _inputSettings.GetXMultiplierOverDistanceCurveFromType(
        InSecondaryFireMode ? Settings.XMultiplierOverDistanceCurveSecondary : Settings.XMultiplierOverDistanceCurvePrimary);

    protected override float DragDistanceToMoveCrosshairYPx() => ScreenUtils.InchesToPixels(Settings.DragDistanceToMoveCrosshairYInch);

    protected override float MaxCrosshairPositionYNormalized()
    {
        if (_fppSubCameraController.IsInStandingHeight() || _playerStanceInformer.Sliding())
            return InSecondaryFireMode ? _crosshairSettings.SecondaryMaxCrosshairYPosition : Settings.MaxCrosshairYPosition;
        return InSecondaryFireMode ? _crosshairSettings.SecondaryCrouchMaxCrosshairYPosition : Settings.CrouchMaxCrosshairYPosition;
    }

    float GetAimEndDelayTime()
    {
        var delay = InSecondaryFireMode ? _inputSettings.AimEndDelayTimeSecondaryFireMode : _inputSettings.AimEndDelayTime;
        return Weapon is { UsingBurstFireMode: true } ? delay + Settings.BurstFireRate * Settings.BurstRate : delay;
    }
}
