namespace Zarvel.Game.Input;

// The aiming finger: how it is taken, and how its moves become turns and move the crosshair.
public abstract partial class UIAimInputPanelBase
{
    const float StraightDown = 180;

    /// <summary>From this share of a lean on, a drag in cover keeps its direction.</summary>
    protected const float CommittedLean = 0.2f;

    [Inject] ClassicNavigationSettingsSO _classicNavigationSettings = null!;

    readonly DistanceInDirectionTracker _distanceInDirectionX = new();
    SceneObject[] _touchPassTroughObjects = [];
    bool _draggedEnoughToMoveCrosshairY;

    public Finger? Finger { get; protected set; }
    public bool FingerDown => Finger != null;

    protected float FingerDownTime { get; private set; }
    protected virtual bool CanHolster => false;
    protected SwipesDetector HolsterDetector => field ??= new SwipesDetector(OnHolsterSwipeDetected, StraightDown, detectOnFingerUp: true);

    float AimAccelerationYClassicNavigation => _classicNavigationSettings.AimAccelerationY;
    float AimSensitivityYClassicNavigation => _classicNavigationSettings.AimSensitivityY;

    protected override void OnCreated()
    {
        base.OnCreated();
        var markers = new List<InputTouchPassThrough>();
        Scenes.FindAll(markers);
        _touchPassTroughObjects = [.. markers.Select(marker => marker.SceneObject)];
    }

    protected override void OnEnabled()
    {
        Controls.FingerDown += OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
    }

    protected override void OnDisabled()
    {
        Controls.FingerDown -= OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
        StopAiming(fingerUp: false, clearFinger: true);
    }

    protected virtual void OnFingerDown(Finger finger)
    {
        if (NavigationManager.IsPhysical || _dead || FingerDown)
            return;
        if (!TouchUtilities.RaycastFirst(finger.Position, _touchArea.SceneObject, _touchPassTroughObjects))
            return;

        Finger = finger;
        FingerDownTime = Time.Now;
        HolsterDetector.OnFingerDown(finger);
        _distanceInDirectionX.Reset();
        if (ShootButtonActive)
            return;

        Post(new AimingFingerDownEvent());
        if (!AimReady)
            StartAiming();
    }

    protected virtual void OnFingerUpdate(Finger finger)
    {
        if (NavigationManager.IsPhysical || finger != Finger || !PanelReady() || _inventoryWheel.BlockingAimingInput(finger))
            return;

        if (!ShootButtonActive && !_playerStanceInformer.ChangingWeapon())
        {
            if (!AimReady)
                ReadyWeapon(finger);
            else if (CanHolster)
                UpdateHolster(finger);
        }

        var x = HorizontalMove(finger.Delta.X);
        PostAim(new Vector2(x, ShootButtonActive ? ClassicVerticalMove(finger.Delta.Y) : MoveCrosshair(finger.Delta.Y)));
    }

    protected virtual void OnFingerUp(Finger finger)
    {
        if (finger == Finger)
            StopAiming(fingerUp: true, clearFinger: true);
    }

    /// <summary>Follows the drag that raises the weapon; here only its upward moves count.</summary>
    protected virtual void ReadyWeapon(Finger finger)
    {
        if (finger.Delta.Y > 0 && (AimReadyDragDistance += VerticalDrag(finger)) >= DragDistanceToStartAimPx())
            ReadyAim();
    }

    protected abstract Curve XMultiplierOverDistanceCurve();

    protected virtual void OnHolsterSwipeDetected() => StopAiming(fingerUp: false, clearFinger: false);

    protected virtual bool CanMoveCrosshair() => false;

    protected virtual void ApplyCrosshairPosition(Vector2 position) => CrosshairTransform.LocalPosition = position;

    protected abstract float AimSensitivityX();

    protected abstract float AimSensitivityY();

    protected abstract float AimAccelerationX();

    protected abstract float AimAccelerationY();

    protected abstract float StandbySensitivityX();

    protected abstract float StandbyAccelerationX();

    protected virtual float AimMovementYMultiplier(float yDelta) => 1;

    protected virtual float DragDistanceToMoveCrosshairYPx() => 0;

    protected virtual float MaxCrosshairPositionYNormalized() => 0.5f;

    protected void ReleaseFinger()
    {
        if (!FingerDown)
            return;

        Finger = null;
        _draggedEnoughToMoveCrosshairY = false;
        Post(new AimingFingerUpEvent());
    }

    protected void UpdateHolster(Finger finger) => HolsterDetector.OnFingerUpdate(
        finger, _inputSettings.HolsterWeaponDragArc, _inputSettings.HolsterWeaponTime, _inputSettings.HolsterWeaponDistance);

    /// <summary>The finger's move upwards, counting less the more it strays to the side.</summary>
    protected float VerticalDrag(Finger finger) =>
        InputUtils.FindYAngleMultiplierForAngle(finger.Delta, _inputSettings.YActivationMultiplierByAngle) * finger.Delta.Y;

    /// <summary>Adds the finger's move to a drag in cover, which stays on the side of its direction and ends at a full lean.</summary>
    protected void DragInCover(Finger finger, int direction)
    {
        var full = ShortLeanOutScreenDistancePx();
        var move = InputUtils.CalculateAcceleratedDelta(VerticalDrag(finger), Time.Delta, _inputSettings.LeanOutAccelerationCurve);
        AimReadyDragDistance = direction * Math.Clamp(direction * (AimReadyDragDistance + move), 0, full);
    }

    float HorizontalMove(float dx)
    {
        _distanceInDirectionX.Add(dx);
        var acceleration = AimReady ? AimAccelerationX() : StandbyAccelerationX();
        var sensitivity = AimReady ? AimSensitivityX() : StandbySensitivityX();
        var x = sensitivity * InputUtils.Accelerate(dx, Time.Delta, acceleration, _inputSettings.AccelerationCurveX);
        return Option(DebugOption.DistanceMultiplierCurve)
            ? InputUtils.ApplyDistanceModifier(x, _distanceInDirectionX.Distance, XMultiplierOverDistanceCurve())
            : x;
    }

    float ClassicVerticalMove(float dy) => AimSensitivityYClassicNavigation
        * InputUtils.Accelerate(dy, Time.Delta, AimAccelerationYClassicNavigation, _inputSettings.AccelerationCurveY);

    float MoveCrosshair(float dy)
    {
        var y = CanMoveCrosshair() ? VerticalMove(dy) : 0;
        var panel = SceneObject.Need<Widget>().Rect;
        var position = CrosshairTransform.LocalPosition;
        var highest = Maths.Lerp(panel.Min.Y, panel.Max.Y, MaxCrosshairPositionYNormalized());
        ApplyCrosshairPosition(position with { Y = Math.Clamp(position.Y + y, panel.Min.Y, highest) });
        return y;
    }

    float VerticalMove(float dy)
    {
        if (_draggedEnoughToMoveCrosshairY)
        {
            var move = InputUtils.Accelerate(dy, Time.Delta, AimAccelerationY(), _inputSettings.AccelerationCurveY);
            return move * AimSensitivityY() * AimMovementYMultiplier(dy);
        }

        if (Math.Abs(AimReadyDragDistance) >= DragDistanceToMoveCrosshairYPx())
            _draggedEnoughToMoveCrosshairY = true;
        else
            AimReadyDragDistance += dy;
        return 0;
    }
}
