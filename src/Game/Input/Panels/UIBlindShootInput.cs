namespace Zarvel.Game.Input;

/// <summary>Fires over a cover without looking: while its key is held, or after two fingers have swiped up and until one lifts.</summary>
public sealed class UIBlindShootInput : Component, IFrameStep
{
    const float StraightUp = 0;
    const float SwipeArc = 45;

    [Inject] IPhysicalInput _input = null!;
    [Inject] ActivityManager _activityManager = null!;
    [Inject] BlindShootSettingsSO _blindShootSettings = null!;
    [Inject] PlayerStanceInformer _playerStanceInformer = null!;

    TwoFingerSwipesDetector _swipesDetector = null!;
    bool _blindShooting;
    Vector2 _moveDelta1;
    Vector2 _moveDelta2;

    /// <summary>Whether two fingers are making the gesture, so that neither may lean out.</summary>
    public bool InputInUse { get; private set; }

    bool CrouchedInCover => _playerStanceInformer.Stance.Has(PlayerStance.Stance.LookingAtObstacle | PlayerStance.Stance.Crouching);

    protected override void OnEnabled()
    {
        // Made anew, since the fingers that it knew may have lifted unseen.
        _swipesDetector = new TwoFingerSwipesDetector(
            StartInput, StraightUp, _blindShootSettings.MaxTimeBetweenFingersDown, _blindShootSettings.MaxTimeToPerformGesture);
        Controls.FingerDown += _swipesDetector.OnFingerDown;
        Controls.FingerUpdate += OnFingerUpdate;
        Controls.FingerUp += OnFingerUp;
        Register(this);
    }

    protected override void OnDisabled()
    {
        EndInput();
        Controls.FingerDown -= _swipesDetector.OnFingerDown;
        Controls.FingerUpdate -= OnFingerUpdate;
        Controls.FingerUp -= OnFingerUp;
        UnRegister(this);
    }

    [Subscribe]
    public void OnBlindShootStarted(BlindShootStartedEvent e) => _blindShooting = true;

    [Subscribe]
    public void OnBlindShootEnded(BlindShootEndedEvent e) => _blindShooting = false;

    public void FrameStep()
    {
        if (_blindShooting && _input.GetButtonUp(ActionNames.BlindShoot))
            EndInput();
        else if (!_blindShooting && _input.GetButtonDown(ActionNames.BlindShoot) && !_activityManager.HasActivity())
            StartInput();

        if (_moveDelta1 != Vector2.Zero && _moveDelta2 != Vector2.Zero)
            FollowBothFingers();
        InputInUse &= _blindShooting || CrouchedInCover;
    }

    void OnFingerUpdate(Finger finger)
    {
        if (!_blindShooting && CrouchedInCover)
            _swipesDetector.OnFingerUpdate(finger, SwipeArc, _blindShootSettings.SwipeUpTime, _blindShootSettings.SwipeUpDistanceInch);

        if (finger == _swipesDetector.Finger1)
            _moveDelta1 = finger.Delta;
        else if (finger == _swipesDetector.Finger2)
            _moveDelta2 = finger.Delta;
    }

    void OnFingerUp(Finger finger)
    {
        _swipesDetector.OnFingerUp(finger);
        if (_swipesDetector is not { Finger1: not null, Finger2: not null })
            EndInput();
    }

    // The panel with the trigger is off meanwhile, so an automatic weapon's has to be pulled here too.
    void StartInput()
    {
        Post(new BlindShootStartInputEvent());
        if (_blindShooting)
            Post(new EnableFullAutoEvent());
    }

    void FollowBothFingers()
    {
        if (_blindShooting)
            Aim((_moveDelta1 + _moveDelta2) / 2);
        InputInUse = _blindShooting || (PointsUp(_moveDelta1) && PointsUp(_moveDelta2));
        _moveDelta1 = _moveDelta2 = Vector2.Zero;
    }

    void Aim(Vector2 move)
    {
        var position = Vector2.Truncate(Screen.Size / 2);
        position.X += move.X / Canvas.ScaleFor(Screen.Size) * _blindShootSettings.RotationSpeed;
        Post(new AimEvent(position, position, move, WeaponReady: false, RotateToCrosshair: true));
    }

    void EndInput()
    {
        if (_blindShooting)
            Post(new BlindShootEndInputEvent());
        InputInUse = false;
    }

    static bool PointsUp(Vector2 move) => Utilities.VectorAngleInArc(move, StraightUp, SwipeArc);
}
