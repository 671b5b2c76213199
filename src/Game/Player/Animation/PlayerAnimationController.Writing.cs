using static Zarvel.Game.Player.PlayerStance;

namespace Zarvel.Game.Player;

// What goes into the animator in every frame. Damping counts in fixed steps, one a frame.
public partial class PlayerAnimationController
{
    Vector3 LookDirection => MovementController.LookDirectionContainer.Forward;

    void WriteMovement(Animator animator)
    {
        // A hero without speeds has no top speed to measure by.
        var perSpeed = MovementController.MaxMoveSpeedRaw > 0 ? 1 / MovementController.MaxMoveSpeedRaw : 0;
        var share = MovementController.MovementMagnitude * perSpeed;
        Damp(animator, Param.InputHorizontal, MovementController.CharacterRelativeVelocity.X * perSpeed, 0.1f);
        Damp(animator, Param.InputVertical, MovementController.CharacterRelativeVelocity.Z * perSpeed, 0.1f);
        if (Damp(animator, Param.InputMagnitude, share, 0.1f) < 0.01f)
            animator.SetFloat(Param.InputMagnitude, 0);

        var dampSeconds = share >= 0.1f ? 0.05f : _rotationMagnitude == 0 ? 0.1f : 0.01f;
        var turning = Damp(animator, Param.RotationMagnitude, _rotationMagnitude, dampSeconds);
        if (_rotationMagnitude > 0 ? turning < 0.1f : turning > -0.1f)
            animator.SetFloat(Param.RotationMagnitude, 0);
        if (Damp(animator, Param.MovementType, (float)GetMovementType(MovementController.Velocity.Length()), 0.05f) < 0.1f)
            animator.SetFloat(Param.MovementType, 0);

        animator.SetBool(Param.IsGrounded, true);
        animator.SetBool(Param.IsStrafing, false);
        animator.SetBool(Param.IsSliding, AnimationStance.Has(Stance.AnySlide));
        animator.SetInteger(Param.Move, (int)GetBodyMove());
    }

    void WritePosture(Animator animator)
    {
        var stance = AnimationStance;
        var crouched = stance.HasAny(Stance.Crouching | Stance.CarryingShield);
        var low = crouched || stance.Has(Stance.StandingFromCrouch);
        var inCover = low || stance.Has(Stance.StandingInCover);
        if (inCover != _inCover)
            animator.CrossFade(!inCover ? FreeMovementState : crouched ? CoverCrouchedState : CoverStandingState, CoverFadeSeconds);
        _inCover = inCover;

        var halfSprint = MovementController.MoveSpeedParameters.SprintSpeed.Default() / 2;
        animator.SetBool(Param.IsSprinting, !crouched && MovementController.MovementMagnitude >= halfSprint);

        // Below the slide the body crouches already, so that it does not bob up in front of a low cover.
        var slidesIntoCrouch = stance.HasAny(Slides) && !stance.Has(Stance.RunningDuringSlide) &&
            MaldrekUtilities.IsCrouchingHeight(_slides.DestinationHeight);
        animator.SetBool(Param.IsCrouching, low || slidesIntoCrouch);
        animator.SetBool(Param.IsInCover, inCover);
        animator.SetBool(Param.CarryingShield, stance.Has(Stance.CarryingShield));
        animator.SetFloat(Param.CoverHeight, slidesIntoCrouch ? _slides.DestinationHeight : inCover ? _playerStance.ObstacleHeight : 0);

        Damp(animator, Param.CoverSide, _playerStance.LeanOutDirection, 0.2f);
        Damp(animator, Param.ShoulderSide, _playerStance.LeanOutDirection, 0.1f);
        animator.SetFloat(Param.LeanSide, Settings.LeanOutCurve.Evaluate(_normalizedLeanOut));
        animator.SetBool(Param.LeftShoulder, stance.Has(Stance.LeftShoulder));
        animator.SetBool(Param.RightShoulder, stance.Has(Stance.RightShoulder));
    }

    void WriteHands(Animator animator)
    {
        var weapon = _weaponController.CurrentSettings;
        Damp(animator, Param.UpperBodyId, (float)GetBodyId(), Aiming ? 0 : 0.02f);
        Damp(animator, Param.AimType, (float)GetAimType(), 0.05f);
        animator.SetBool(Param.IsAiming, GunIsUp);
        animator.SetBool(Param.SecondaryFireMode, InSecondaryFireMode());
        animator.SetFloat(Param.ShotID, weapon?.ShotId ?? 0);
        animator.SetBool(Param.Reloading, _weaponController.Reloading);
        animator.SetFloat(Param.ReloadTime, weapon?.ReloadTime ?? 0);
        animator.SetBool(Param.ChangingWeapon, _weaponController.ChangingWeapon);
        animator.SetBool(Param.BlindShooting, GunIsOutBlind && !_weaponController.Reloading);
        if (GunIsUp)
            animator.SetFloat(Param.LookPitch, -MathF.Asin(Math.Clamp(Eyes.Forward.Y, -1, 1)) * Maths.RadiansToDegrees);
    }

    BodyMove GetBodyMove() =>
        AnimationStance.Has(Stance.Dodging) ? BodyMove.Dodge
        : !IsSliding() || AnimationStance.Has(Stance.RunningDuringSlide) ? BodyMove.None
        : AnimationStance.HasAny(Rolls) ? BodyMove.Roll
        : _pathFollower.RemainingDistance > SlidePullUpDistance ? BodyMove.Slide
        : BodyMove.None;

    static float Damp(Animator animator, int parameter, float target, float seconds) =>
        animator.SetFloat(parameter, target, seconds, Time.FixedStep);
}
