namespace Zarvel.Engine;

/// <summary>A pose that a clip passes through at a share of its time.</summary>
public readonly record struct PoseKey(float Share, BodyPose Pose);

/// <summary>The name of a method that a clip calls when it passes a share of its time.</summary>
public readonly record struct ClipEvent(float Share, string Method);

/// <summary>A move as key poses with a spline through them. A held clip stays on until it is stopped.</summary>
public sealed record PoseClip(string Name, float Seconds, bool Held, float FadeIn, float FadeOut, PoseKey[] Keys, ClipEvent[] Events)
{
    /// <summary>Below the 1 of a Catmull-Rom spline, so that limbs overshoot their keys less.</summary>
    const float Tension = 0.8f;

    public BodyPose At(float share)
    {
        if (share <= Keys[0].Share)
            return Keys[0].Pose;
        if (share >= Keys[^1].Share)
            return Keys[^1].Pose;

        var next = 1;
        while (Keys[next].Share < share)
            next++;

        ref readonly var before = ref Keys[Math.Max(next - 2, 0)];
        ref readonly var from = ref Keys[next - 1];
        ref readonly var to = ref Keys[next];
        ref readonly var after = ref Keys[Math.Min(next + 1, Keys.Length - 1)];
        var span = to.Share - from.Share;
        var t = (share - from.Share) / span;
        var leaving = Tension * t * (1 - t) * (1 - t) * span / (to.Share - before.Share);
        var arriving = Tension * t * t * (t - 1) * span / (after.Share - from.Share);
        var eased = Maths.SmoothStep(t);
        var weights = new Vector4(-leaving, 1 - eased - arriving, eased + leaving, arriving);
        return BodyPose.Weighted(before.Pose, from.Pose, to.Pose, after.Pose, weights);
    }
}
