using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>Makes bone matrices, whose rows are the bone's axes and its position.</summary>
public static class BoneAxes
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Matrix4x4 At(Vector3 position, Quaternion turn)
    {
        var bone = Matrix4x4.CreateFromQuaternion(turn);
        bone.W = new Vector4(position, 1);
        return bone;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Matrix4x4 At(Vector3 position, Vector3 x, Vector3 y, Vector3 z) =>
        Matrix4x4.Create(new Vector4(x, 0), new Vector4(y, 0), new Vector4(z, 0), new Vector4(position, 1));

    /// <summary>A bone with the unit axis <paramref name="up"/> that faces <paramref name="ahead"/> as nearly as it can.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Matrix4x4 Facing(Vector3 position, Vector3 up, Vector3 ahead)
    {
        var z = SquareTo(ahead, up);
        return At(position, Vector3.Cross(up, z), up, z);
    }

    /// <summary>The unit vector nearest to <paramref name="vector"/> that is square to the unit vector <paramref name="axis"/>.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector3 SquareTo(Vector3 vector, Vector3 axis) => Unit(vector - (axis * Vector3.Dot(vector, axis)));

    /// <summary>Never NaN: one bad bone would spoil a hit box for good.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector3 Unit(Vector3 vector)
    {
        var squared = vector.LengthSquared();
        return squared > 1e-12f ? vector * (1 / MathF.Sqrt(squared)) : Vector3.UnitZ;
    }

    /// <summary>
    /// Bends a limb of two bones from <paramref name="root"/> towards <paramref name="target"/> and returns where it ends.
    /// </summary>
    /// <param name="pole">Where the joint points.</param>
    /// <param name="front">1 when the joint is on the limb's front, like a knee; -1 for an elbow.</param>
    public static Vector3 Bend(Vector3 root, Vector3 target, Vector3 pole, Vector2 lengths, float front, Span<Matrix4x4> limb)
    {
        var (upper, lower) = (lengths.X, lengths.Y);
        var along = Unit(target - root);
        var reach = Math.Clamp(Vector3.Dot(target - root, along), MathF.Abs(upper - lower) + 0.02f, 0.999f * (upper + lower));
        var outwards = SquareTo(pole, along);
        var toJoint = ((upper * upper) - (lower * lower) + (reach * reach)) / (2 * reach);
        var joint = root + (along * toJoint) + (outwards * MathF.Sqrt(MathF.Max(0, (upper * upper) - (toJoint * toJoint))));
        var end = root + (along * reach);

        var hinge = Vector3.Cross(outwards, along) * front;
        var upperAxis = (root - joint) * (1 / upper);
        var lowerAxis = (joint - end) * (1 / lower);
        limb[0] = At(root, hinge, upperAxis, Vector3.Cross(hinge, upperAxis));
        limb[1] = At(joint, hinge, lowerAxis, Vector3.Cross(hinge, lowerAxis));
        return end;
    }
}
