namespace Zarvel.Game.Input;

/// <summary>Opens the inventory wheel for a tap that is followed at once by a touch held still.</summary>
public sealed class UIShowInventoryWheelInputPanel : Component, IFrameStep
{
    const float VerticalArc = 90;

    public required Widget _touchArea;

    [Inject] InventoryWheelSettingsSO _wheelSettings = null!;
    [Inject] UIShootingInputPanel _shootingInput = null!;
    [Inject] UIShootingInputPanelCrosshairController _crosshairController = null!;
    [Inject] UIGrenadeInputPanel _grenadeInput = null!;
    [Inject] UIInventoryWheel _inventoryWheel = null!;
    [Inject] DebugOptionsManager _debugOptionsManager = null!;
    [Inject] PlayerStanceInformer _playerStanceInformer = null!;

    (float Time, Vector2 Position)? _tap;
    Finger? _finger;
    bool _holdingDown;
    float _holdDownTimer;
    float _fingerMoveDistance;
    bool _lockedSwapping;

    bool CanShowWheel => !_lockedSwapping && !Option(DebugOption.DisableInventoryWheel) && !_inventoryWheel.Visible
        && !_grenadeInput.AimReady && !BlockedByAiming && !BlockedByRetraction
        && !_playerStanceInformer.Stance.Has(PlayerStance.Stance.CarryingShield);

    bool BlockedByAiming => !Option(DebugOption.OpenInventoryWhenAiming)
        && _shootingInput is { AimReady: true } and not { StaticAimEnabled: true, StaticAimShootDelayed: true };

    bool BlockedByRetraction => _crosshairController.RetractingCrosshair && !Option(DebugOption.OpenInventoryDuringRetraction);

    bool Listening => !NavigationManager.HideSwipeNavigation(ClassicNavigationButtonType.SwapWeapon) && CanShowWheel;

    protected override void OnEnabled()
    {
        Controls.FingerTap += OnFingerTap;
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
        Register(this);
    }

    protected override void OnDisabled()
    {
        Controls.FingerTap -= OnFingerTap;
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
        UnRegister(this);
        StopHoldingDown();
    }

    [Subscribe]
    public void OnInventoryWheelHidden(InventoryWheelHiddenEvent e) => _tap = null;

    public void FrameStep()
    {
        if (!_holdingDown)
            return;

        if (!CanShowWheel)
        {
            StopHoldingDown();
        }
        else if ((_holdDownTimer += Time.Delta) >= _wheelSettings.HoldDownTimeRequired)
        {
            Post(new ShowInventoryWheelEvent(_finger?.Position ?? _touchArea.ScreenRect.Centre, _finger));
            StopHoldingDown();
        }
    }

    public void LockeSwapping(bool locked) => _lockedSwapping = locked;

    public void StartHoldingDown() => (_holdingDown, _holdDownTimer, _fingerMoveDistance) = (true, 0, 0);

    public void StopHoldingDown() => (_holdingDown, _finger) = (false, null);

    void OnFingerTap(Finger finger)
    {
        if (Listening && TouchUtilities.RaycastFirst(finger.Position, _touchArea.SceneObject))
            _tap = (Time.Now, finger.Position);
    }

    void OnFingerDown(Finger finger)
    {
        var followsTap = _tap is var (time, position) && Time.Now - time < _wheelSettings.TapToHoldDelayMax
            && Vector2.Distance(position, finger.Position) < ScreenUtils.InchesToPixels(_wheelSettings.TapToHoldDistanceMaxInch);
        if (!followsTap || !Listening || !TouchUtilities.Raycast(finger.Position, _touchArea.SceneObject, GameLayers.UI))
            return;

        _finger = finger;
        StartHoldingDown();
    }

    // A drag up or down raises the weapon; one to the side only looks around, and may go on.
    void OnFingerUpdate(Finger finger)
    {
        if (finger != _finger || !Utilities.VectorAngleInArc(Vector2.Abs(finger.Delta), 0, VerticalArc))
            return;

        _fingerMoveDistance += Math.Abs(finger.Delta.Y);
        if (_fingerMoveDistance > ScreenUtils.InchesToPixels(_wheelSettings.DistanceToInterruptHoldInch))
            StopHoldingDown();
    }

    void OnFingerUp(Finger finger)
    {
        if (finger == _finger)
            StopHoldingDown();
    }

    bool Option(DebugOption option) => _debugOptionsManager.GetValue(option);
}
