namespace Zarvel.Game.Input;

/// <summary>Without a reload button, a tap reloads: one that follows a holster swipe, or else the second of a double tap.</summary>
public sealed class UIReloadWeaponInputPanel : Component
{
    public required Widget _touchArea;

    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject] UIShootingInputPanel _shootingInput = null!;
    [Inject] UIShootingInputPanelCrosshairController _crosshairController = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;

    float _holsterTime = float.NegativeInfinity;

    bool MayReload => !NavigationManager.HideSwipeNavigation(ClassicNavigationButtonType.Reload)
        && _shootingInput is { AimReady: false, Enabled: true }
        && (!_crosshairController.RetractingCrosshair || _debugOptionsManager.GetValue(DebugOption.ReloadDuringRetraction));

    protected override void OnEnabled()
    {
        Controls.FingerTap += OnFingerTap;
        Register(this);
    }

    protected override void OnDisabled()
    {
        Controls.FingerTap -= OnFingerTap;
        UnRegister(this);
    }

    [Subscribe]
    public void OnShootingInputPanelHolster(ShootingInputPanelHolsterEvent e) => _holsterTime = Time.Now;

    void OnFingerTap(Finger finger)
    {
        var asked = _debugOptionsManager.GetValue(DebugOption.ReloadWithSwipeTap)
            ? Time.Now - _holsterTime <= _inputSettings.SwipeTapReloadTime
            : finger.TapCount == 2;
        if (asked && MayReload && TouchUtilities.Raycast(finger.Position, _touchArea.SceneObject, GameLayers.UI))
            Post(new RequestReloadWeaponEvent());
    }
}
