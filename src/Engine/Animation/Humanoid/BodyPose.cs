using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Zarvel.Engine;

/// <summary>Which numbers of a <see cref="BodyPose"/> a blend touches.</summary>
public enum BodySlice
{
    All,

    /// <summary>Hips, feet, knees and the tumble.</summary>
    Lower,

    /// <summary>Chest, head, hands and elbows.</summary>
    Upper,
}

/// <summary>Where a foot's flat sole stands, and how it is turned, in degrees.</summary>
public struct FootPose(Vector3 sole, float pitch, float yaw)
{
    public Vector3 Sole = sole;
    public float Pitch = pitch;
    public float Yaw = yaw;
}

/// <summary>
/// A human pose as targets instead of bone angles, so that in any blend the feet stay where they are put and the hands on what they hold.
/// Turns are (pitch, yaw, roll) in degrees, absolute in the body's frame.
/// </summary>
[StructLayout(LayoutKind.Sequential, Size = Lanes * 16)]
public struct BodyPose
{
    const int Lanes = 10;
    const int LowerLanes = 5;

    public Vector3 Hips;
    public Vector3 HipsTurn;
    public FootPose Left;
    public FootPose Right;

    /// <summary>How far the left and the right knee point outwards.</summary>
    public Vector2 Knees;

    /// <summary>Pitch and roll of the whole body, for rolls.</summary>
    public Vector2 Tumble;

    public Vector3 Chest;
    public Vector3 Head;

    /// <summary>From the neck.</summary>
    public Vector3 Grip;
    public Vector3 GripTurn;

    /// <summary>The left wrist, from the neck, while it holds nothing.</summary>
    public Vector3 FreeHand;

    /// <summary>0: the left hand is free; 1: it holds on too.</summary>
    public float BothHands;

    /// <summary>How far the left and the right elbow point outwards.</summary>
    public Vector2 Elbows;

    /// <summary>Moves this pose towards <paramref name="other"/> by <paramref name="weight"/>.</summary>
    public void Mix(in BodyPose other, float weight, BodySlice slice = BodySlice.All)
    {
        if (weight <= 0)
            return;

        var own = LanesOf(in this);
        var theirs = LanesOf(in other);
        var end = slice == BodySlice.Lower ? LowerLanes : Lanes;
        for (var lane = slice == BodySlice.Upper ? LowerLanes : 0; lane < end; lane++)
            own[lane] += (theirs[lane] - own[lane]) * weight;
    }

    /// <summary>The sum of four poses, each times its weight: a point on a spline through them.</summary>
    public static BodyPose Weighted(in BodyPose a, in BodyPose b, in BodyPose c, in BodyPose d, Vector4 weights)
    {
        BodyPose sum = default;
        var lanes = LanesOf(in sum);
        for (var lane = 0; lane < Lanes; lane++)
        {
            lanes[lane] = (LanesOf(in a)[lane] * weights.X) + (LanesOf(in b)[lane] * weights.Y)
                + (LanesOf(in c)[lane] * weights.Z) + (LanesOf(in d)[lane] * weights.W);
        }

        return sum;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static Span<Vector4> LanesOf(in BodyPose pose) =>
        MemoryMarshal.CreateSpan(ref Unsafe.As<BodyPose, Vector4>(ref Unsafe.AsRef(in pose)), Lanes);
}
