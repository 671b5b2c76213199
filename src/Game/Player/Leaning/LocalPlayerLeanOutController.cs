using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>
/// A person's lean-out: it follows the input and swaps shoulders. Its hold on the view is for a first-person camera; in matches
/// <see cref="LocalPlayerAimKeeper"/> has it.
/// </summary>
public sealed class LocalPlayerLeanOutController : PlayerLeanOutController, ILateStep
{
    const float SwapTurnSeconds = 0.2f;
    const float LongestCornerChangeSeconds = 2;

    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject] CameraSettingsSO _cameraSettings = null!;
    [Inject] PlayerAnimationSettingsSO _playerAnimationSettings = null!;
    [Inject(ForOwner = true)] PlayerCameraModeController _cameraModeController = null!;

    SceneObject? _cameraTarget;
    Routine? _cornerChange;
    Vector3 _previousFramePlayerPosition;
    float _previousFrameCameraTargetRotation;
    float _cornerSnappingRotationOffset;
    float _cameraTargetRotationOffset;

    public required SceneObject CameraContainer { private get; init; }

    public bool ChangingCorner { get; private set; }

    /// <summary>Degrees by which the view was turned back in this frame.</summary>
    public float RotationOffset => _cornerSnappingRotationOffset + _cameraTargetRotationOffset;

    float CameraTargetYaw => _cameraTarget?.LocalAngles.Y ?? 0;

    [Subscribe]
    public void OnSetLeanOut(SetDragLeanOutEvent e) => DragLeanOut = e.LeanOut;

    [Subscribe]
    public void OnBlindShootStarted(BlindShootStartedEvent e) => DragLeanOut = 0;

    [Subscribe]
    public void OnCameraTargetSet(CameraTargetSetEvent e) => _cameraTarget = e.CameraTarget.SceneObject;

    [Subscribe]
    public void OnChangeShoulderRequest(ChangeShoulderRequestEvent e)
    {
        if (e.Direction != PlayerStance.LeanOutDirection)
            Post(new SwapShoulderRequestEvent());
    }

    [Subscribe]
    public void OnSwapShoulderRequest(SwapShoulderRequestEvent e)
    {
        if (CoverCornerSnapping.MovingToCornerOrCenter)
            return;
        if (_cameraModeController.UsingFppCamera)
        {
            if (!PlayerStance.CurrentStance.Has(Stance.Standing | Stance.LookingAtObstacle))
                return;
            TurnEyesToOtherCorner();
        }

        Post(new ChangeShoulderEvent(-PlayerStance.LeanOutDirection));
    }

    protected override Vector3 LookDirection() => (Camera.Main?.SceneObject ?? CameraContainer).Forward;

    protected override void Step()
    {
        base.Step();
        var (forward, position) = (CameraContainer.Forward, SceneObject.Position);
        _cornerSnappingRotationOffset = 0;
        if (CoverCornerSnapping.MovingToCornerOrCenter && !ChangingCorner)
        {
            var turn = Vector3.SignedAngle(forward + position, forward + _previousFramePlayerPosition, forward);
            _cornerSnappingRotationOffset = turn * _inputSettings.CornerSnappingRotationOffset;
        }

        (_previousFrameCameraTargetRotation, _previousFramePlayerPosition) = (CameraTargetYaw, position);
    }

    void ILateStep.LateStep()
    {
        _cameraTargetRotationOffset = 0;
        if (!SteeredHere || ChangingCorner || !PlayerStance.CurrentStance.Has(Stance.LookingAtObstacle))
            return;

        _cameraTargetRotationOffset = Maths.DeltaAngle(_previousFrameCameraTargetRotation, CameraTargetYaw);
        if (RotationOffset != 0)
            CameraContainer.Rotation = Quaternion.Euler(0, -RotationOffset, 0) * CameraContainer.Rotation;
    }

    void TurnEyesToOtherCorner()
    {
        var doubleHanded = WeaponController?.CurrentSettings?.DoubleHanded == true;
        var offsets = doubleHanded ? _cameraSettings.DoubleHandedSwapShoulderOffsets : _cameraSettings.SingleHandedSwapShoulderOffsets;
        var offset = PlayerStance.LeanOutDirection == -1 ? offsets.RightCornerOffset : offsets.LeftCornerOffset;
        var turn = CameraTargetYaw - MaldrekUtilities.AngleToNormal(CameraContainer.Forward, PlayerStance.ObstacleNormal) +
            offset * _playerAnimationSettings.LeanOutCurve.Evaluate(NormalizedLeanOut);
        var end = Quaternion.Euler(0, turn, 0) * CameraContainer.Rotation;
        Tween.To(() => CameraContainer.Rotation, rotation => CameraContainer.Rotation = rotation, end, SwapTurnSeconds, CameraContainer)
            .With(Ease.Linear);
        if (!CoverCornerSnapping.MovedToCorner)
            return;

        _cornerChange?.Stop();
        _cornerChange = Run(WaitForCornerChange());
    }

    IEnumerator<Wait> WaitForCornerChange()
    {
        ChangingCorner = true;
        var sideBefore = CoverCornerSnapping.GetTargetCorner().Side;
        for (var left = LongestCornerChangeSeconds; left > 0 && !AtOtherCorner(); left -= Time.Delta)
            yield return Wait.Frame;
        yield return Wait.Frame;
        ChangingCorner = false;

        bool AtOtherCorner() =>
            CoverCornerSnapping is { MovedToCorner: true, MovingToCornerOrCenter: false } &&
            CoverCornerSnapping.GetTargetCorner().Side != sideBefore;
    }
}
