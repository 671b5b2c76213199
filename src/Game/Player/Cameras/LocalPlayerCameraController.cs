/*
 * Where the fighter is steered, the late step moves the pivot after his body, while the
 * SetRotation methods turn it. The shoulder is judged by the angle between the view and the
 * cover's normal: the private SetShoulderWithCamera reduces it to a side, -1 for left or 1 for
 * right, and posts a ChangeShoulderEvent if the stance has another. The public overload feeds it
 * from the stance, a slide from its own event.
 */
using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Keeps the camera pivot over the fighter's body, and in first person chooses the shoulder by where he looks.</summary>
public sealed class LocalPlayerCameraController : SteeredComponent, ILateStep
{
    [Inject] CameraSettingsSO _settings = null!;
    [Inject(ForOwner = true)] PlayerCameraModeController _cameraModeController = null!;

    PlayerStance _playerStance = null!;
    PlayerLeanOutController _playerLeanOutController = null!;
    PlayerCoverCornerSnapping _coverCornerSnapping = null!;

    /// <summary>The pivot, whose yaw is the player's look direction.</summary>
    public required SceneObject CameraContainer { get; init; }

    /// <summary>Kept for the rig's designers; turns here follow the hand at once.</summary>
    public float RotationTime { get; init; } = 0.3f;

    public required PlayerCharacterContainer CharacterContainer { private get; init; }

    [Subscribe]
    public void OnSlideStarted(SlideStartedEvent e)
    {
        var cover = e.ObstacleData;
        // The public overload refuses during a slide, so the cover is taken from the event here.
        if (IsOwn(e.SceneObjectId) && _cameraModeController.UsingFppCamera)
            SetShoulderWithCamera(leanOutMargin: 0, cover.Normal, cover.LeftCornerAvailable, cover.RightCornerAvailable);
    }

    public void SetRotation(Vector3 eulerAngles) => CameraContainer.Angles = eulerAngles;

    public void SetRotation(float y) => CameraContainer.Angles = CameraContainer.Angles with { Y = y };

    /// <summary>
    /// Does not ask for the camera mode; that is left to the caller.
    /// </summary>
    public void SetShoulderWithCamera()
    {
        var stance = _playerStance;
        var busy = MaldrekUtilities.IsSliding(stance.CurrentStance) || stance.Aiming || _coverCornerSnapping.MovingToCornerOrCenter;
        if (busy || !stance.CurrentStance.Has(Stance.NearObstacle | Stance.LookingAtObstacle))
            return;
        var margin = _settings.LeanOutShoulderChangeAngleMargin;
        SetShoulderWithCamera(margin, stance.ObstacleNormal, stance.LeftCornerAvailable, stance.RightCornerAvailable);
    }

    protected override void OnCreated()
    {
        _playerStance = SceneObject.Need<PlayerStance>();
        _playerLeanOutController = SceneObject.Need<PlayerLeanOutController>();
        _coverCornerSnapping = SceneObject.Need<PlayerCoverCornerSnapping>();
    }

    void ILateStep.LateStep()
    {
        // The body's world position is brought into this object's space first, because the pivot
        // is placed locally.
        if (SteeredHere)
            CameraContainer.LocalPosition = SceneObject.ToLocal(CharacterContainer.SceneObject.Position).Flat;
    }

    void SetShoulderWithCamera(float leanOutMargin, Vector3 normal, bool leftCorner, bool rightCorner)
    {
        var leaning = _playerLeanOutController.NormalizedLeanOut > 0;
        if (leaning && !_settings.ChangeShoulderWhenLeaningOut)
            return;

        // Gives 1 with only a right corner, -1 with only a left one, and 0 with both or neither,
        // so that a sole corner is favoured.
        var onlyCorner = (rightCorner ? 1 : 0) - (leftCorner ? 1 : 0);
        // The margin makes a side sticky: leaning right with a margin of 20, an angle of -15 gives
        // 5 and stays right, while -25 gives -5 and goes left.
        var margin = leaning
            ? _playerStance.LeanOutDirection * leanOutMargin
            : onlyCorner * _settings.SingleCornerShoulderChangeAngleMargin;
        var look = (Camera.Main?.SceneObject ?? CameraContainer).Forward;
        var direction = (int)Maths.Sign(MaldrekUtilities.AngleToNormal(look, normal) + margin);
        if (direction != _playerStance.LeanOutDirection)
            Post(new ChangeShoulderEvent(direction));
    }
}
