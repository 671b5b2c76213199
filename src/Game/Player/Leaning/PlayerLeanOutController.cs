using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

/// <summary>Turns the wish to lean out of a cover into a smooth amount, and shifts the body along the cover to match.</summary>
public abstract class PlayerLeanOutController : SteeredComponent, IFrameStep
{
    const float MinLeanOutToSnapToCorner = 0.05f;
    const float SmallestLeanOut = 0.01f;
    const float SettledDifference = 0.005f;
    const float SettledDistance = 0.1f;

    [Inject] InputSettingsSO _inputSettings = null!;
    [Inject] CameraSettingsSO _cameraSettings = null!;

    PlayerMovementController _movementController = null!;
    ObstacleDetection _obstacleDetection = null!;
    float _targetLeanOut;
    Vector3 _leanOutWorldDirection;

    /// <summary>It is shifted away from its parent, which stays put.</summary>
    public required PlayerCharacterContainer CharacterContainer { private get; init; }

    /// <summary>From -1 (left) to 1 (right, or over a low cover).</summary>
    public float CurrentLeanOut { get; private set; }

    public float NormalizedLeanOut => MathF.Abs(CurrentLeanOut);

    /// <summary>How far the player or the bot wants to lean out, from 0 to 1.</summary>
    public float DragLeanOut { get; protected set; }

    public bool Leaning { get; private set; }

    protected PlayerStance PlayerStance { get; private set; } = null!;
    protected PlayerCoverCornerSnapping CoverCornerSnapping { get; private set; } = null!;
    protected PlayerWeaponController? WeaponController { get; private set; }

    bool UsingSecondaryFireMode => WeaponController?.CurrentWeapon?.UsingSecondaryFireMode == true;

    public bool DragLeanOutExceededSnapToCornerValue() => DragLeanOut >= MinLeanOutToSnapToCorner || UsingSecondaryFireMode;

    public void UpdateLeanOut(float deltaTime)
    {
        _targetLeanOut = GetTargetLeanOut(_targetLeanOut);
        var leanOut = Maths.Lerp(CurrentLeanOut, _targetLeanOut, _inputSettings.LeanOutSpeed * deltaTime);
        SetLeanOut(MathF.Abs(leanOut - _targetLeanOut) < SettledDifference ? _targetLeanOut : leanOut);
        SetCharacterPosition(deltaTime);
    }

    public void SetLeanOut(float leanOut)
    {
        if (Maths.Approximately(leanOut, CurrentLeanOut) || (!Leaning && MathF.Abs(leanOut) <= SmallestLeanOut))
            return;
        if (!Leaning)
            _leanOutWorldDirection = FindLeanOutRightWorldDirection();

        Leaning = !Maths.Approximately(leanOut, 0);
        CurrentLeanOut = leanOut;
        Post(new CurrentLeanOutChangedEvent(SceneObject.Id, CurrentLeanOut, NormalizedLeanOut));
    }

    protected override void OnCreated()
    {
        _movementController = SceneObject.Need<PlayerMovementController>();
        _obstacleDetection = SceneObject.Need<ObstacleDetection>();
        PlayerStance = SceneObject.Need<PlayerStance>();
        CoverCornerSnapping = SceneObject.Need<PlayerCoverCornerSnapping>();
        WeaponController = Get<PlayerWeaponController>();
    }

    void IFrameStep.FrameStep()
    {
        if (SteeredHere)
            Step();
    }

    protected virtual void Step() => UpdateLeanOut(Time.Delta);

    protected virtual Vector3 LookDirection() => CharacterContainer.SceneObject.Forward;

    float GetTargetLeanOut(float current)
    {
        var stance = PlayerStance.CurrentStance;
        var standing = stance.Has(Stance.Standing);
        if (!stance.Has(Stance.NearObstacle) || stance.Has(Stance.AnySlide) || (standing && _movementController.Moving))
            return 0;
        if (UsingSecondaryFireMode)
            return 1;
        if (PlayerStance.WaitingForHide)
            return current;
        return PlayerStance.IsInCover() ? (standing ? PlayerStance.LeanOutDirection : 1) * DragLeanOut : 0;
    }

    Vector3 FindLeanOutRightWorldDirection() =>
        _obstacleDetection.ObstacleFound ? Quaternion.Euler(0, -90, 0) * PlayerStance.ObstacleNormal : CharacterContainer.SceneObject.Right;

    void SetCharacterPosition(float deltaTime)
    {
        var body = CharacterContainer.SceneObject;
        var target = body.Parent!.ToLocalDirection(_leanOutWorldDirection) * GetBodyShift();
        var settled = Vector3.Distance(body.LocalPosition, target) < SettledDistance;
        body.LocalPosition = settled ? target : Vector3.LerpClamped(body.LocalPosition, target, deltaTime * _inputSettings.LeanOutSpeed);
    }

    /// <summary>Who looks back across his cover must step further out to see past it.</summary>
    float GetBodyShift()
    {
        var leansRoundCorner = PlayerStance.CurrentStance.Has(Stance.Standing) && PlayerStance.IsInCover() &&
            (DragLeanOutExceededSnapToCornerValue() || PlayerStance.ShowsHimself) && !CoverCornerSnapping.MovingToCornerOrCenter;
        if (!leansRoundCorner)
            return 0;

        var side = PlayerStance.LeanOutDirection;
        var angle = MaldrekUtilities.AngleToNormal(LookDirection(), PlayerStance.ObstacleNormal);
        var across = side == Maths.Sign(angle) ? 0 : Maths.Clamp01(MathF.Abs(angle) / _cameraSettings.MaxAngleForLeanOutMove);
        var shift = across * _inputSettings.ShortLeanOutDistanceHorizontal;
        if (PlayerStance.StaysOut)
        {
            var least = side == 1 ? _inputSettings.MinAimingLeanOutDistanceRight : _inputSettings.MinAimingLeanOutDistanceLeft;
            shift = MathF.Max(shift, least);
        }
        return shift * side;
    }
}
