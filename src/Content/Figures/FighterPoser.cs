using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Content;

/// <summary>
/// Makes one fighter's pose from his animator's parameters: stance, then steps and breath, then clips, then aim and recoil.
/// </summary>
sealed class FighterPoser(Animator animator)
{
    const float TopSpeed = 12;
    const float TeleportSpeed = 30;
    const float VelocityLag = 0.06f;

    readonly Figure _figure = animator.SceneObject.Need<Figure>();
    readonly FighterStance _stance = new(animator);
    readonly Gait _gait = new();
    readonly FighterActions _actions = new(animator);
    readonly GunHandling _gun = new();
    readonly ElbowRoom _room = new(animator.SceneObject);
    Vector3? _lastPosition;
    Vector2 _velocity;
    float _clock;
    Blend _turning;

    public void Pose(FighterPoses poses, float seconds, Span<Matrix4x4> bones)
    {
        var skeleton = _figure.Shape.Skeleton;
        if (_figure.StagePose is { } staged)
        {
            // The state's phase tells the time, so that shuffling it takes neighbours out of step.
            Breathe(ref staged, animator.Layers[0].Phase * FighterAnimations.IdleSeconds, sway: 1);
            BodySolver.Solve(staged, skeleton, _figure.Held?.Shape.SecondHand ?? default, bones);
            return;
        }

        var measured = MeasureVelocity(seconds);
        var speed = _velocity.Length();
        var pose = _stance.Pose(poses, speed, _gun.JustFired, seconds);
        _gait.Apply(ref pose, _velocity, _stance.Stoop, _stance.Aim, seconds);
        if (_gait.Stepped && !_actions.OffFeet)
            animator.Raise("OnFootstepEvent");

        _clock += seconds;
        var still = 1 - Maths.SmoothStep(speed / 0.7f);
        Breathe(ref pose, _clock, still * (1 - _stance.Aim));
        StepOnTheSpot(ref pose, still, seconds);

        _actions.Apply(ref pose, poses, measured, _stance.Hidden, seconds);
        Aim(ref pose, _stance.Aim * _actions.HandsFree);
        _room.Apply(ref pose, poses.CoverStand, _stance.Aim * _actions.HandsFree, _stance.WoundUp, seconds);
        var secondHand = _gun.Handle(ref pose, _figure.Held, animator.TakeTrigger(Param.IsShoot), _actions.ReloadShare, seconds);
        BodySolver.Solve(pose, skeleton, secondHand, bones);
        _room.Neck = bones[(int)HumanBone.Neck].Translation;
        _gun.MoveParts(_figure.Held, bones);

        // Only a thrower's own client swaps his gun for a grenade; everywhere else he would seem to hurl the gun.
        if (_figure.Held is { Shape.Muzzle: not null } gun)
            gun.Stowed = _stance.WoundUp || _actions.Throwing;
    }

    /// <summary>
    /// The feet follow the way really travelled, whatever moved the fighter. Returns this frame's velocity in the body's frame.
    /// </summary>
    Vector2 MeasureVelocity(float seconds)
    {
        var body = animator.SceneObject;
        var moved = body.Position - (_lastPosition ?? body.Position);
        _lastPosition = body.Position;
        if (seconds <= 0 || moved.Length() > TeleportSpeed * seconds)
            return _velocity;

        var measured = body.ToLocalDirection((moved.Flat / seconds).ClampLength(TopSpeed)).XZ;
        _velocity = Vector2.Lerp(_velocity, measured, seconds / (seconds + VelocityLag));
        if (_velocity.LengthSquared() < 1e-6f)
            _velocity = Vector2.Zero;
        return measured;
    }

    static void Breathe(ref BodyPose pose, float time, float sway)
    {
        var wave = Vector2.Sin(new Vector2(1.9f, 0.83f) * time);
        pose.Chest.X += 0.9f * wave.X;
        pose.Grip.Y += 0.004f * wave.X;
        pose.Hips.X += 0.012f * wave.Y * sway;
    }

    void StepOnTheSpot(ref BodyPose pose, float still, float seconds)
    {
        var weight = still * _turning.Follow(MathF.Abs(animator.GetFloat(Param.RotationMagnitude)) > 0.05f, seconds, 0.12f);
        if (weight <= 0)
            return;

        var lift = 0.07f * weight * MathF.Sin(13 * _clock);
        pose.Left.Sole.Y += MathF.Max(0, lift);
        pose.Right.Sole.Y += MathF.Max(0, -lift);
    }

    /// <summary>The gun swings about the shoulder; head and chest go part of the way.</summary>
    void Aim(ref BodyPose pose, float weight)
    {
        var pitch = weight * Math.Clamp(animator.GetFloat(Param.LookPitch), -60, 60);
        if (pitch == 0)
            return;

        var (sin, cos) = MathF.SinCos(pitch * Maths.DegreesToRadians);
        var above = pose.Grip.Y + 0.06f;
        pose.Grip = new Vector3(pose.Grip.X, (above * cos) - (pose.Grip.Z * sin) - 0.06f, (above * sin) + (pose.Grip.Z * cos));
        pose.GripTurn.X += pitch;
        pose.Head.X += 0.85f * pitch;
        pose.Chest.X += 0.35f * pitch;
    }
}
