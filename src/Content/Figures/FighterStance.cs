using static Zarvel.Game.Player.PlayerAnimationController;

namespace Zarvel.Content;

/// <summary>
/// Mixes the pose in which a fighter would stand still: upright, in cover, crouched, aiming, leaning out, holding a grenade.
/// </summary>
sealed class FighterStance(Animator animator)
{
    const float LeanLag = 0.06f;

    /// <summary>Of those that one aims over.</summary>
    const float LowestCover = 0.95f, HighestCover = 1.35f;

    Blend _crouch, _aim, _blind, _cover, _shield, _grenade, _low, _handOver;
    float _lean, _rise;
    FighterPoses? _poses;
    BodyPose _last, _beforeHandOver;

    public float Aim => _aim.Weight;

    public bool WoundUp => _grenade.Weight > 0.5f;

    /// <summary>How low the steps are.</summary>
    public float Stoop => _crouch.Weight * (1 - (MathF.Max(Aim, _shield.Weight) * (0.5f + (0.5f * _rise))));

    /// <summary>How deep he squats to hide: nothing that the hands do may lift his head then.</summary>
    public float Hidden => _crouch.Weight * (1 - Aim) * (1 - _shield.Weight);

    public BodyPose Pose(FighterPoses poses, float speed, bool justFired, float seconds)
    {
        Follow(justFired, seconds);
        var crouch = _crouch.Weight;
        var pose = poses.Stand;
        pose.Mix(poses.Sprint, Maths.Clamp01((speed - 3) / 1.5f), BodySlice.Upper);
        pose.Mix(poses.CoverStand, _cover.Weight);
        pose.Mix(_lean < 0 ? poses.PeekLeft : poses.PeekRight, MathF.Abs(_lean) * _cover.Weight);
        if (crouch > 0)
        {
            var crouched = poses.Crouch;
            crouched.Mix(poses.CrouchMove, MathF.Min(speed / 1.2f, 1));
            pose.Mix(crouched, crouch);
        }

        if (Aim > 0)
            pose.Mix(Aiming(poses), Aim);
        if (_blind.Weight > 0)
            pose.Mix(Blind(poses), _blind.Weight);
        pose.Mix(poses.Shield, _shield.Weight);
        if (_grenade.Weight > 0)
            HoldGrenade(ref pose, poses);

        HandOver(ref pose, poses, seconds);
        return pose;
    }

    void Follow(bool justFired, float seconds)
    {
        var crouching = animator.GetBool(Param.IsCrouching);
        _crouch.Follow(crouching, seconds, 0.22f);

        // A click is over before the gun is up, so the shot itself jerks it there. Who ducks back into a cover must not stick it in there.
        var snapShot = justFired && !crouching && !animator.GetBool(Param.IsInCover);
        _aim.Follow(snapShot || animator.GetBool(Param.IsAiming), seconds, snapShot ? 0.05f : 0.14f);
        _blind.Follow(animator.GetBool(Param.BlindShooting), seconds, 0.14f);
        _cover.Follow(!crouching && animator.GetBool(Param.IsInCover), seconds, 0.25f);
        _shield.Follow(animator.GetBool(Param.CarryingShield), seconds, 0.2f);
        _grenade.Follow(animator.GetFloat(Param.UpperBodyId) > 3.5f || animator.GetBool(Param.HoldingGrenade), seconds, 0.15f);
        _low.Follow(animator.GetBool(Param.GrenadeLowThrow), seconds, 0.15f);

        var leanOut = Maths.Clamp01(animator.GetFloat(Param.LeanSide));
        var overCover = Maths.Clamp01((animator.GetFloat(Param.CoverHeight) - 0.92f) / 0.4f);
        var share = seconds / (seconds + LeanLag);
        _lean = Settle(_lean, crouching ? 0 : leanOut * Maths.Sign(animator.GetFloat(Param.CoverSide)), share);
        _rise = Settle(_rise, crouching ? MathF.Max(leanOut, overCover) : 0, share);

        static float Settle(float value, float target, float share) =>
            MathF.Abs(target - value) < 1e-3f ? target : float.Lerp(value, target, share);
    }

    BodyPose Aiming(FighterPoses poses)
    {
        var pose = poses.Aim;
        pose.Mix(poses.CrouchAim, _crouch.Weight * (1 - _rise));
        pose.Mix(_lean < 0 ? poses.LeanLeft : poses.LeanRight, MathF.Abs(_lean));
        return pose;
    }

    /// <summary>Only gun and arms are out of the cover, past its corner or over it: whom he shoots at has something to shoot back at.</summary>
    BodyPose Blind(FighterPoses poses)
    {
        var pose = animator.GetFloat(Param.CoverSide) < 0 ? poses.BlindLeft : poses.BlindRight;
        pose.Mix(poses.BlindOver, _crouch.Weight);

        // Drawn behind the lowest cover, he rises with higher ones.
        pose.Hips.Y += _crouch.Weight * (Math.Clamp(animator.GetFloat(Param.CoverHeight), LowestCover, HighestCover) - LowestCover);
        return pose;
    }

    void HoldGrenade(ref BodyPose pose, FighterPoses poses)
    {
        var hold = poses.Hold;
        hold.Mix(poses.LowHold, _low.Weight);
        hold.Chest = Vector3.Lerp(hold.Chest, pose.Chest, Hidden);
        hold.Head = Vector3.Lerp(hold.Head, pose.Head, Hidden);
        pose.Mix(hold, _grenade.Weight, BodySlice.Upper);
    }

    /// <summary>Another thing in the hand brings other poses; the old ones fade instead of jumping.</summary>
    void HandOver(ref BodyPose pose, FighterPoses poses, float seconds)
    {
        if (_poses is not null && _poses != poses)
        {
            _beforeHandOver = _last;
            _handOver.Follow(true, 0, 0);
        }

        _poses = poses;
        pose.Mix(_beforeHandOver, _handOver.Follow(false, seconds, 0.15f));
        _last = pose;
    }
}
