/*
 * Places the bones from the trunk outwards: hips to head, then the grip relative to the neck, then
 * the arms, which reach for the grip, and the legs, which reach for the feet. Solve keeps to that
 * order because its steps share one span of matrices and later ones read what earlier ones wrote.
 * Lengths stay unscaled throughout; the tumble and then the scale move the finished bones.
 */
using static Zarvel.Engine.BoneAxes;

namespace Zarvel.Engine;

/// <summary>Where the left hand takes hold of a thing, in the axes of the grip, and how far the hand is rolled, in degrees.</summary>
public readonly record struct HandHold(Vector3 Point, float Roll)
{
    /// <summary>
    /// Roll is mixed as a plain number, so 170 to -170 passes through 0 and not through 180.
    /// </summary>
    public static HandHold Lerp(HandHold from, HandHold to, float share) =>
        new(Vector3.Lerp(from.Point, to.Point, share), float.Lerp(from.Roll, to.Roll, share));
}

/// <summary>Turns a <see cref="BodyPose"/> into the bones of a <see cref="HumanSkeleton"/>.</summary>
public static class BodySolver
{
    const float Radians = Maths.DegreesToRadians;
    const float WristToPalm = 0.06f;
    /// <summary>
    /// A little short of the 0.53 of a straight arm, so the shoulder starts to give before the
    /// elbow locks.
    /// </summary>
    const float EasyReach = 0.493f;
    const float ShoulderGive = 0.07f;

    const float LowestJoint = 0.04f;

    static readonly Vector2 Arm = new(HumanSkeleton.UpperArm, HumanSkeleton.Forearm);
    static readonly Vector2 Leg = new(HumanSkeleton.Thigh, HumanSkeleton.Shin);
    static readonly Vector3 TumbleCentre = new(0, 0.38f, 0);

    public static void Solve(in BodyPose pose, HumanSkeleton skeleton, HandHold secondHand, Span<Matrix4x4> bones)
    {
        SolveTrunk(pose, bones);

        var neck = bones[(int)HumanBone.Neck].Translation;
        var build = new Vector3(skeleton.HalfShoulders / HumanSkeleton.PlainHalfShoulders, 1, 1);
        bones[(int)HumanBone.Grip] = At(neck + (pose.Grip * build), Quaternion.Euler(pose.GripTurn));

        // Elbows and knees in one go: the four lanes cost what one sine does.
        var knees = 0.4f * pose.HipsTurn.Y;
        // Outwards is -x on the left, so the left knee subtracts its angle and the right one adds
        // it. With the hips at 0, a left foot at -5 and Knees.X at 3, the left knee points to 0.6
        // * -5 - 3 = -6 degrees.
        var (sin, cos) = Vector4.SinCos(Radians * new Vector4(
            pose.Elbows, (0.6f * pose.Left.Yaw) + knees - pose.Knees.X, (0.6f * pose.Right.Yaw) + knees + pose.Knees.Y));
        SolveLeftArm(skeleton, neck + (pose.FreeHand * build), secondHand, pose.BothHands, new Vector3(-sin.X, -cos.X, -0.35f), bones);
        SolveRightArm(skeleton, new Vector3(sin.Y, -cos.Y, -0.35f), bones);

        var hips = bones[(int)HumanBone.Hips];
        var leftKnee = new Vector3(sin.Z, 0.3f, cos.Z);
        SolveLeg(Vector3.Transform(skeleton.HipOffset(-1), hips), pose.Left, leftKnee, bones[(int)HumanBone.ThighL..]);
        var rightKnee = new Vector3(sin.W, 0.3f, cos.W);
        SolveLeg(Vector3.Transform(skeleton.HipOffset(1), hips), pose.Right, rightKnee, bones[(int)HumanBone.ThighR..]);

        if (pose.Tumble != Vector2.Zero)
            Tumble(pose.Tumble, bones);

        // Scaling the positions alone leaves the axes at unit length. It has to follow the tumble,
        // whose centre and lowest height are in unscaled lengths.
        var scale = new Vector4(new Vector3(skeleton.Scale), 1);
        foreach (ref var bone in bones)
            bone.W *= scale;
    }

    /// <summary>
    /// The turns are absolute, so the chest does not add to the hips; spine and neck take a turn
    /// between their neighbours. Positions do hang on the bone before, which fixes the order.
    /// </summary>
    static void SolveTrunk(in BodyPose pose, Span<Matrix4x4> bones)
    {
        var hips = Quaternion.Euler(pose.HipsTurn);
        var chest = Quaternion.Euler(pose.Chest);
        var head = Quaternion.Euler(pose.Head);
        bones[0] = At(pose.Hips, hips);
        bones[1] = At(Vector3.Transform(HumanSkeleton.SpineOffset, bones[0]), Quaternion.Lerp(hips, chest, 0.45f));
        bones[2] = At(Vector3.Transform(HumanSkeleton.ChestOffset, bones[1]), chest);
        bones[3] = At(Vector3.Transform(HumanSkeleton.NeckOffset, bones[2]), Quaternion.Lerp(chest, head, 0.5f));
        bones[4] = At(Vector3.Transform(HumanSkeleton.HeadOffset, bones[3]), head);
    }

    static void SolveRightArm(HumanSkeleton skeleton, Vector3 elbow, Span<Matrix4x4> bones)
    {
        var grip = bones[(int)HumanBone.Grip];
        var fingers = Vector3.TransformNormal(Vector3.Normalize(new Vector3(-0.12f, -0.5f, 0.85f)), grip);
        // The grip lies in the palm, so the wrist is aimed 0.06 behind it along the fingers.
        var wrist = Reach(skeleton.ShoulderOffset(1), grip.Translation - (fingers * WristToPalm), elbow, HumanBone.UpperArmR, bones);
        bones[(int)HumanBone.HandR] = Facing(wrist, -fingers, grip.Y.AsVector3());
    }

    static void SolveLeftArm(HumanSkeleton skeleton, Vector3 free, HandHold hold, float held, Vector3 elbow, Span<Matrix4x4> bones)
    {
        var grip = bones[(int)HumanBone.Grip];
        var (sin, cos) = MathF.SinCos(hold.Roll * Radians);
        var fingers = Vector3.TransformNormal(Unit(new Vector3(0.5f * cos, (0.5f * sin) - (0.35f * cos), 0.72f)), grip);
        var thumb = Vector3.TransformNormal(new Vector3(-sin, cos, 0), grip);
        // A spline through key poses can overshoot, and a value outside 0 to 1 would carry the
        // hand past its target.
        held = Math.Clamp(held, 0, 1);

        var target = Vector3.Lerp(free, Vector3.Transform(hold.Point, grip) - (fingers * WristToPalm), held);
        var wrist = Reach(skeleton.ShoulderOffset(-1), target, elbow, HumanBone.UpperArmL, bones);
        var forearm = bones[(int)HumanBone.ForearmL];
        // A free hand carries on the axes of the forearm; a holding one takes fingers and thumb
        // from the grip.
        var up = Unit(Vector3.Lerp(forearm.Y.AsVector3(), -fingers, held));
        bones[(int)HumanBone.HandL] = Facing(wrist, up, Vector3.Lerp(forearm.Z.AsVector3(), thumb, held));
    }

    /// <summary>The shoulder gives way a little, so that a long thing can be held with both hands.</summary>
    static Vector3 Reach(Vector3 shoulderOffset, Vector3 wrist, Vector3 elbow, HumanBone upperArm, Span<Matrix4x4> bones)
    {
        var chest = bones[(int)HumanBone.Chest];
        var shoulder = Vector3.Transform(shoulderOffset, chest);
        var distance = Vector3.Distance(shoulder, wrist);
        // At a distance of 0.55 the shoulder moves 0.057 and leaves the arm 0.493. Beyond 0.563 it
        // has given its full 0.07, and past about 0.6 Bend ends the arm short of the target.
        if (distance > EasyReach)
            shoulder += (wrist - shoulder) * (MathF.Min(distance - EasyReach, ShoulderGive) / distance);
        return Bend(shoulder, wrist, Vector3.TransformNormal(elbow, chest), Arm, -1, bones[(int)upperArm..]);
    }

    /// <summary>A pitched foot stands on its ball or its heel, which stays where the flat sole had it.</summary>
    static void SolveLeg(Vector3 hip, in FootPose foot, Vector3 knee, Span<Matrix4x4> leg)
    {
        var (sin, cos) = Vector2.SinCos(new Vector2(foot.Pitch, foot.Yaw) * Radians);
        var ahead = new Vector3(sin.Y, 0, cos.Y);
        var up = (ahead * sin.X) + (Vector3.UnitY * cos.X);
        var toes = (ahead * cos.X) - (Vector3.UnitY * sin.X);
        var pivot = foot.Pitch > 0 ? 0.15f : -0.05f;
        // At pitch 0 both pivots give the same ankle, 0.08 above the sole, so changing pivot makes
        // no jump. At 30 the ankle rises to about 0.14 while the ball stays put.
        var ankle = foot.Sole + ((ahead - toes) * pivot) + (up * 0.08f);
        leg[2] = At(Bend(hip, ankle, knee, Leg, 1, leg), new Vector3(cos.Y, 0, -sin.Y), up, toes);
    }

    static void Tumble(Vector2 degrees, Span<Matrix4x4> bones)
    {
        var turn = Matrix4x4.CreateTranslation(-TumbleCentre) * At(TumbleCentre, Quaternion.Euler(new Vector3(degrees.X, 0, degrees.Y)));
        // Starting at the limit means that a body with no joint below it is not lifted; a lowest
        // joint at -0.1 lifts the whole body by 0.14.
        var lowest = LowestJoint;
        foreach (ref var bone in bones)
        {
            bone *= turn;
            lowest = MathF.Min(lowest, bone.M42);
        }

        // A body is no ball: it rolls over whatever sticks out.
        foreach (ref var bone in bones)
            bone.M42 += LowestJoint - lowest;
    }
}
