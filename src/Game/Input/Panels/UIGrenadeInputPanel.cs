namespace Zarvel.Game.Input;

/// <summary>Aims a grenade by touch: the length of a drag is the distance, its duration the height, and the lift throws.</summary>
public sealed class UIGrenadeInputPanel : UIAimInputPanelBase, IFrameStep
{
    // Below this share of the strength drag, a marker shows where the finger has to start from.
    const float WeakDrag = 0.1f;

    public required UIDragProgress _dragProgress;
    public required Widget _dragIndicator;

    [Inject] ThrowerSettings _throwerSettings = null!;
    [Inject] UIShootingInputPanel _shootingInputPanel = null!;

    float _holdDownTime;
    float _dragDistance;
    int _aimReadyDragDirection;
    bool _aimDragDirectionLocked;
    bool _swipingDown;

    public bool Throwing => AimReady;
    public ThrowInfo? ThrowInfo { get; private set; }
    public bool ThrowAnimationPlaying { get; private set; }

    ThrowPlanner Planner => field ??= new ThrowPlanner(_throwerSettings, _playerStanceInformer);
    float FullDrag => ScreenUtils.InchesToPixels(_throwerSettings.SwipeDistanceForMaxStrengthInch);
    float DragShare => Maths.InverseLerp(0, FullDrag, Math.Abs(_dragDistance));

    static bool SwipesHidden => NavigationManager.HideSwipeNavigation(ClassicNavigationButtonType.Grenade);

    protected override void OnCreated()
    {
        base.OnCreated();
        Planner.Initialize();
    }

    protected override void OnDestroyed()
    {
        Planner.Dispose();
        base.OnDestroyed();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Controls.FingerTap += OnFingerTap;
        ResetDrags();
        _dragIndicator.Active = false;
        CrosshairTransform.LocalPosition = Vector2.Zero;
        Post(new RequestThrowerContainerEvent());
        if (Planner.AimTransform is null)
            return;

        Post(new UpdateThrowTrajectoryEvent(GetThrowInfo()));
        Post(new GrenadeInputEnabledEvent());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Controls.FingerTap -= OnFingerTap;
        StopThrowing();
        Post(new GrenadeInputDisabledEvent());
    }

    [Subscribe]
    public void OnRequestLeanOutInput(RequestLeanOutInputEvent e)
    {
        if (!Planner.InCover)
            return;

        AimReadyDragDistance = e.LeanOutNormalized * ShortLeanOutScreenDistancePx() * Maths.Sign(_aimReadyDragDirection);
        Post(new SetDragLeanOutEvent(Math.Abs(e.LeanOutNormalized)));
    }

    // The mouse and the throw buttons plan their own throws, and the animation asks this panel about all of them.
    [Subscribe]
    public void OnUpdateThrowTrajectory(UpdateThrowTrajectoryEvent e) => ThrowInfo = e.Info;

    [Subscribe]
    public void OnThrowGrenade(ThrowGrenadeEvent e) => (ThrowAnimationPlaying, ThrowInfo) = (true, e.Info);

    [Subscribe]
    public void OnGrenadeThrowEndAnimation(GrenadeThrowEndAnimationEvent e)
    {
        if (e.SceneObjectId != LocalPlayerTeamController.LocalPlayerSceneObjectId)
            return;

        ThrowAnimationPlaying = false;
        ThrowInfo = null;
        if (!_shootingInputPanel.IsAiming)
            Post(new AimingEndedEvent());
    }

    public override void OnLocalPlayerKilled(LocalPlayerKilledEvent e)
    {
        base.OnLocalPlayerKilled(e);
        SceneObject.Active = false;
        ThrowAnimationPlaying = false;
        ThrowInfo = null;
    }

    public void FrameStep()
    {
        if (SwipesHidden)
            return;

        if (AimReady)
        {
            _holdDownTime += Time.Delta;
            Post(new UpdateThrowTrajectoryEvent(GetThrowInfo()));
        }

        ShowLean();
    }

    protected override bool PanelReady() => Enabled;

    protected override float DragDistanceToStartAimPx() => ScreenUtils.InchesToPixels(_throwerSettings.DragDistanceToStartThrowingInch);

    protected override Curve XMultiplierOverDistanceCurve() =>
        _inputSettings.GetXMultiplierOverDistanceCurveFromType(_throwerSettings.XMultiplierOverDistanceCurveType);

    protected override float AimSensitivityX() => _throwerSettings.AimSensitivityX;

    protected override float AimSensitivityY() => _throwerSettings.AimSensitivityY;

    protected override float AimAccelerationX() => _throwerSettings.AimAccelerationX;

    protected override float AimAccelerationY() => _throwerSettings.AimAccelerationY;

    protected override float StandbySensitivityX() => _throwerSettings.StandbyAimSensitivityX;

    protected override float StandbyAccelerationX() => _throwerSettings.StandbyAccelerationX;

    // In cover, upwards leans out before it readies the throw; downwards readies a throw from behind the cover.
    protected override void ReadyWeapon(Finger finger)
    {
        if (finger.Delta.Y == 0)
            return;

        if (!_aimDragDirectionLocked)
            _aimReadyDragDirection = Math.Sign(finger.Delta.Y);
        if (Planner.InCover)
            DragInCover(finger, _aimReadyDragDirection);
        else
            AimReadyDragDistance += VerticalDrag(finger);
        _swipingDown = AimReadyDragDistance < 0;

        var leansOut = Planner.InCover && !_swipingDown;
        var lean = leansOut ? AimReadyDragDistance / ShortLeanOutScreenDistancePx() : 0;
        _aimDragDirectionLocked |= lean > CommittedLean;
        if (Planner.InCover)
            Post(new SetDragLeanOutEvent(lean));
        if (leansOut ? lean >= 1 : AimReadyDragProgress >= 1)
            ReadyAim();
    }

    protected override void ReadyAim()
    {
        base.ReadyAim();
        ResetDrags();
        ThrowInfo = GetThrowInfo();
        Post(new StartThrowingInputEvent());
    }

    protected override void ResetDragValues()
    {
        if (!Planner.InCover)
            base.ResetDragValues();
    }

    protected override void OnFingerUpdate(Finger finger)
    {
        base.OnFingerUpdate(finger);
        if (finger != Finger || SwipesHidden)
            return;

        var move = InputUtils.PureAccelerate(
            finger.Delta.Y, Time.Delta, _throwerSettings.AimAccelerationY, _throwerSettings.AccelerationCurveY);
        _dragDistance = Math.Clamp(_dragDistance + move * AimSensitivityY(), -FullDrag, FullDrag);
        _dragIndicator.Active = DragShare < WeakDrag;
        _dragIndicator.PlaceAt(finger.Position);
    }

    protected override void OnFingerUp(Finger finger)
    {
        if (finger != Finger)
            return;

        if (AimReady)
            Post(new ThrowGrenadeEvent(GetThrowInfo()));
        base.OnFingerUp(finger);
        StopThrowing();
        _dragIndicator.Active = false;
    }

    void OnFingerTap(Finger finger)
    {
        if (!SwipesHidden && FingerDown && TouchUtilities.RaycastFirst(finger.Position, _touchArea.SceneObject))
            Post(new ToggleThrowingTimerEvent());
    }

    ThrowInfo GetThrowInfo() =>
        Planner.Plan(_swipingDown, DragShare, Maths.InverseLerp(0, _throwerSettings.SwipeTimeForMaxHeight, _holdDownTime));

    void StopThrowing()
    {
        ResetDrags();
        _swipingDown = false;
        if (!ThrowAnimationPlaying)
            ThrowInfo = null;
        Post(new EndThrowingInputEvent());
        Post(new SetDragLeanOutEvent(0));
        Post(new AimingEndedEvent());
    }

    void ResetDrags()
    {
        AimReadyDragDistance = _dragDistance = _holdDownTime = 0;
        _aimReadyDragDirection = 0;
        _aimDragDirectionLocked = false;
        _dragProgress.Clear();
    }

    void ShowLean()
    {
        if (!Planner.InCover || _swipingDown || AimReady)
        {
            _dragProgress.Clear();
            return;
        }

        var canLean = Planner.Crouched || Planner.Stance.Has(PlayerStance.Stance.StandingInCover);
        var origin = UIShootingInputPanelCrosshairController.GetLeanOrigin(Planner.LeanOutDirection, Planner.Crouched);
        _dragProgress.SetProgress(AimReadyDragDistance / ShortLeanOutScreenDistancePx(), origin, addMinValueShowingDirection: canLean);
    }
}
