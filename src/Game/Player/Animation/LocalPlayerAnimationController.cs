namespace Zarvel.Game.Player;

/// <summary>
/// Animates a person's fighter on his own client. It adds the grenade in the hand and the tilt of the first-person camera.
/// </summary>
public sealed class LocalPlayerAnimationController : PlayerAnimationController
{
    [Inject] UIShootingInputPanelCrosshairController? _crosshairController = null;
    [Inject] UIGrenadeInputPanel? _grenadeInputPanel = null;
    [Inject] FPPSubCameraController? _fppSubCameraController = null;
    bool _weaponReady;
    float _aimPositionNormalized;
    float _cameraTilt;
    float _runningTimeElapsed;

    static bool ShootButtonHeld => NavigationManager.ButtonIsActive(ClassicNavigationButtonType.Shoot);

    float RestingAimHeight => _crosshairController?.GetCrosshairStartingPositionYNormalized() ?? 0.5f;

    [Subscribe]
    public void OnAim(AimEvent e)
    {
        if (!HasAuthority || Animator is null)
            return;

        _weaponReady = e.WeaponReady;
        if (ShootButtonHeld)
            _aimPositionNormalized = Maths.Clamp01(((_fppSubCameraController?.CameraTilt ?? 0) - 45) / -90);
        else if (_weaponReady && _crosshairController is not null)
            _aimPositionNormalized = _crosshairController.GetNormalizedCrosshairPositionY();
    }

    [Subscribe]
    public void OnAimingEnded(AimingEndedEvent e)
    {
        _weaponReady = false;
        _aimPositionNormalized = RestingAimHeight;
    }

    [Subscribe]
    public void OnThrowGrenade(ThrowGrenadeEvent e) => PlayThrowAnimation();

    [Subscribe]
    public void OnThrowingTimerToggled(ThrowingTimerToggledEvent e)
    {
        if (e.TimerEnabled && Animator is not null)
            NetworkAnimator.SetTrigger(Param.GrenadeActivated);
    }

    public override void FrameStep()
    {
        base.FrameStep();
        if (!HasAuthority || Animator is not { } animator)
            return;

        UpdateAnimator();
        var throwing = _grenadeInputPanel is { IsLive: true } or { ThrowAnimationPlaying: true };
        var underarm = _grenadeInputPanel?.ThrowInfo is { ThrowType: ThrowType.Low or ThrowType.HighBehindCover };
        animator.SetBool(Param.HoldingGrenade, _grenadeInputPanel is { IsLive: true });
        animator.SetBool(Param.GrenadeLowThrow, throwing && underarm);
        UpdateAimingAnimation();
    }

    public override void SetAnimator(Animator animator)
    {
        base.SetAnimator(animator);
        if (HasAuthority)
            Post(new SetCameraStateAnimatorEvent(animator));
    }

    public void UpdateAimingAnimation()
    {
        Animator?.SetFloat(Param.AimVertical, _aimPositionNormalized);
        if (!ShootButtonHeld)
            SetCameraTilt(_weaponReady || _crosshairController is { RetractingCrosshair: true } ? GetAimCameraTilt() : GetMoveCameraTilt());
    }

    public float GetAimCameraTilt() =>
        Settings.AimTilt(RestingAimHeight, _aimPositionNormalized, Camera.Main?.Fov ?? Settings.DefaultCameraFov);

    public float GetMoveCameraTilt()
    {
        var speed = MovementController.MovementMagnitude;
        _runningTimeElapsed = speed > 0 ? _runningTimeElapsed + Time.Delta : 0;
        return Settings.MoveTilt(speed, _runningTimeElapsed);
    }

    public void SetCameraTilt(float tilt)
    {
        _cameraTilt = Maths.Lerp(_cameraTilt, tilt, Time.Delta * Settings.CameraTiltLerpSpeed);
        _fppSubCameraController?.SetCameraTilt(_cameraTilt);
    }

    protected override void OnStartAuthority()
    {
        base.OnStartAuthority();
        Register(this);
        if (Animator is not null)
            PostWhenPlayerIsReady(new SetCameraStateAnimatorEvent(Animator));
    }
}
