/*
 * Gives the developer console its input options, which ConsoleOption finds by reflection among the
 * public properties and parameterless methods. Most switches go through Flag and SetFlag, which
 * turn the property's own name into a DebugOption and leave storing and announcing to
 * DebugOptionsManager. The aim assist numbers are written straight into the input settings, and
 * the curve indices into the shooting panel, so neither passes through the preferences here.
 */
using System.Runtime.CompilerServices;

namespace Zarvel.Game.Services;

// How the controls behave: the developer flags, the aim assist and the curves of sensitivity.
public sealed partial class DebugConsoleGameOptions
{
    const string Shooting = "Shooting", Retraction = "CrosshairRetraction", Cover = "Cover Search", Sensitivity = "Sensitivity";

    [Inject] DebugOptionsManager _debugOptionsManager = null!;
    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject] UIShootingInputPanel _shootingInputPanel = null!;

    /// <summary>
    /// The property must be spelled like its DebugOption. Setting this one to true calls SetFlag
    /// with "UseAlternativeFireModes", which stores 1 under that name; a name without a matching
    /// entry makes Enum.Parse throw.
    /// </summary>
    [Category(Shooting)] public bool UseAlternativeFireModes { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool HoldCrosshairRetraction { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool ReadyWeaponWhenHoldingCrosshair { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool DistanceMultiplierCurve { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool ActiveFullAutoWithSwipeDown { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool StopShootingInCover { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool FullAutoOnFingerUpDown { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool AimAssist { get => Flag(); set => SetFlag(value); }
    [Category(Shooting)] public bool AimAssistDebugDraw { get => Flag(); set => SetFlag(value); }

    /// <summary>
    /// The range makes a slider of 20 steps, since (1 - 0) / 0.05 = 20; step 7 sets 0.35.
    /// </summary>
    [Category(Shooting), NumberRange(0, 1, 0.05)]
    public float AimAssistLookMagnetism
    {
        get => _inputSettings.AimAssistLookMagnetism;
        set => _inputSettings.AimAssistLookMagnetism = value;
    }

    /// <summary>
    /// Has no range, so it gets no slider, and no bounds are applied here.
    /// </summary>
    [Category(Shooting)]
    public float AimAssistAimMagnetism
    {
        get => _inputSettings.AimAssistAimMagnetism;
        set => _inputSettings.AimAssistAimMagnetism = value;
    }

    /// <summary>
    /// One step is one unit, so the slider has 360 steps.
    /// </summary>
    [Category(Shooting), NumberRange(0, 360, 1)]
    public float AimAssistSpeed { get => _inputSettings.AimAssistSpeed; set => _inputSettings.AimAssistSpeed = value; }

    [Category(Carried)] public bool OpenInventoryDuringRetraction { get => Flag(); set => SetFlag(value); }
    [Category(Carried)] public bool OpenInventoryWhenAiming { get => Flag(); set => SetFlag(value); }
    [Category(Carried)] public bool DisableInventoryWheel { get => Flag(); set => SetFlag(value); }

    [Category(Retraction)] public bool ReloadDuringRetraction { get => Flag(); set => SetFlag(value); }
    [Category(Retraction)] public bool ChangeFireModeDuringRetraction { get => Flag(); set => SetFlag(value); }

    [Category("AutoFire")] public bool AutoFireReadyWeapon { get => Flag(); set => SetFlag(value); }
    [Category("LeanOut")] public bool MoveCrosshairWhenLeaningOut { get => Flag(); set => SetFlag(value); }
    [Category("Reload")] public bool ReloadWithSwipeTap { get => Flag(); set => SetFlag(value); }
    [Category("Movement")] public bool AllowDodgeBack { get => Flag(); set => SetFlag(value); }

    /// <summary>
    /// This name and the next differ from their DebugOption entries, so both name the entry
    /// outright instead of using Flag.
    /// </summary>
    [Category(Cover)]
    public bool CoverSearchDebug
    {
        get => _debugOptionsManager.GetValue(DebugOption.CoverSearchDebugDraw);
        set => _debugOptionsManager.SetValue(DebugOption.CoverSearchDebugDraw, value);
    }

    [Category(Cover)]
    public bool CoverSearchNewMode
    {
        get => _debugOptionsManager.GetValue(DebugOption.CoverSearchParallel);
        set => _debugOptionsManager.SetValue(DebugOption.CoverSearchParallel, value);
    }

    /// <summary>
    /// Without a setter the console treats both indices as read-only; the two buttons below move
    /// them.
    /// </summary>
    [Category(Sensitivity)] public int SensitivityYCurveIndex => _shootingInputPanel.SensitivityYCurveIndex;
    [Category(Sensitivity)] public int SensitivityYCurveBottomIndex => _shootingInputPanel.SensitivityYCurveBottomIndex;

    [Category(Sensitivity)]
    public void NextCurveIndex()
    {
        // Steps to the next curve and starts over after the last.
        _shootingInputPanel.SensitivityYCurveIndex = After(SensitivityYCurveIndex, _inputSettings.SensitivityYCurves);
        // The text must equal the property's name, by which the panel finds the widget to reread.
        Notify(nameof(SensitivityYCurveIndex));
    }

    [Category(Sensitivity)]
    public void NextCurveBottomIndex()
    {
        _shootingInputPanel.SensitivityYCurveBottomIndex = After(SensitivityYCurveBottomIndex, _inputSettings.SensitivityYCurvesBottom);
        Notify(nameof(SensitivityYCurveBottomIndex));
    }

    /// <summary>The developer flag that is named as the calling property.</summary>
    bool Flag([CallerMemberName] string name = "") => _debugOptionsManager.GetValue(Enum.Parse<DebugOption>(name));

    /// <summary>
    /// The compiler fills in the name of the property whose setter calls this, without any "set_"
    /// prefix, so callers must leave the argument out.
    /// </summary>
    void SetFlag(bool value, [CallerMemberName] string name = "") => _debugOptionsManager.SetValue(Enum.Parse<DebugOption>(name), value);

    /// <summary>
    /// With three curves the index runs 0, 1, 2, 0; an empty array gives 0.
    /// </summary>
    static int After(int index, Curve[] curves) => index + 1 < curves.Length ? index + 1 : 0;
}
