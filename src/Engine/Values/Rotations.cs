/*
 * Builds quaternions from degrees, directions or an axis, and reads degrees back out of them. The
 * factories convert to radians for System.Numerics, while Angles turns the unit axes and takes
 * arctangents of where they end up. LookRotation falls back on FromTo when up gives no sideways
 * axis. Vectors too short to have a direction normalise to zero, and the methods answer those with
 * no turn.
 */
namespace Zarvel.Engine;

/// <summary>Rotations in degrees. Positive yaw turns right, positive pitch looks down; <c>a * b</c> applies b first.</summary>
public static class Rotations
{
    extension(Quaternion rotation)
    {
        public static Vector3 operator *(Quaternion turn, Vector3 vector) => Vector3.Transform(vector, turn);

        /// <summary>The opposite turn.</summary>
        public Quaternion Inverted => Quaternion.Conjugate(rotation);

        /// <summary>Of length 1; no turn where nothing is left to normalise.</summary>
        public Quaternion Normalized => rotation.Length() is > 1e-6f and var length ? rotation * (1 / length) : Quaternion.Identity;

        /// <summary>Pitch, yaw and roll, each in [0, 360).</summary>
        public Vector3 Angles
        {
            get
            {
                var forward = rotation * Vector3.UnitZ;
                var right = rotation * Vector3.UnitX;
                var level = forward.Flat.Length();
                // Looking straight up or down, yaw and roll turn about the same line, so the whole
                // turn is read as yaw from the right axis and roll becomes 0.
                var vertical = level < 1e-4f;
                var pitch = MathF.Atan2(-forward.Y, level);
                var yaw = vertical ? MathF.Atan2(-right.Z, right.X) : MathF.Atan2(forward.X, forward.Z);
                // Both heights carry the same factor, the cosine of the pitch, which cancels out
                // in the arctangent.
                var roll = vertical ? 0 : MathF.Atan2(right.Y, (rotation * Vector3.UnitY).Y);
                return new(InDegrees(pitch), InDegrees(yaw), InDegrees(roll));
            }
        }

        public static Quaternion Euler(float pitch, float yaw, float roll) =>
            Quaternion.CreateFromYawPitchRoll(yaw * Maths.DegreesToRadians, pitch * Maths.DegreesToRadians, roll * Maths.DegreesToRadians);

        public static Quaternion Euler(Vector3 angles) => Quaternion.Euler(angles.X, angles.Y, angles.Z);

        public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
            Quaternion.CreateFromAxisAngle(axis.Normalized, degrees * Maths.DegreesToRadians).Normalized;

        /// <summary>Turns z to <paramref name="forward"/>, with y as near to <paramref name="up"/> as can be.</summary>
        public static Quaternion LookRotation(Vector3 forward, Vector3? up = null)
        {
            var z = forward.Normalized;
            if (z == Vector3.Zero)
                return Quaternion.Identity;

            var x = Vector3.Cross(up ?? Vector3.UnitY, z).Normalized;
            // Up is parallel to forward or zero, so it cannot settle the roll.
            if (x == Vector3.Zero)
                return Quaternion.FromTo(Vector3.UnitZ, z);

            var y = Vector3.Cross(z, x);
            return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
        }

        /// <summary>The shortest turn from one direction to another.</summary>
        public static Quaternion FromTo(Vector3 from, Vector3 to)
        {
            var a = from.Normalized;
            var b = to.Normalized;
            var alike = Vector3.Dot(a, b);
            // The sum 1 + cosine as w halves the angle: at 90 degrees both parts have length 1,
            // which normalises to a half-angle of 45. For opposite directions both parts vanish,
            // hence the other branch.
            if (alike > -0.999999f)
                return new Quaternion(Vector3.Cross(a, b), 1 + alike).Normalized;

            // A half turn has w = 0 and may use any axis perpendicular to a. Near the vertical, up
            // would leave too little after projection, so the x axis serves instead.
            var axis = MathF.Abs(a.Y) < 0.9f ? Vector3.ProjectOnPlane(Vector3.UnitY, a) : Vector3.Cross(Vector3.UnitX, a);
            return new Quaternion(axis.Normalized, 0);
        }

        // The dot product is the cosine of half the angle, and Abs is there because q and -q are
        // the same turn. Turns less than about 0.16 degrees apart read as 0.
        public static float Angle(Quaternion a, Quaternion b) =>
            MathF.Abs(Quaternion.Dot(a, b)) is < 0.999999f and var alike ? 2 * MathF.Acos(alike) * Maths.RadiansToDegrees : 0;

        public static Quaternion SlerpClamped(Quaternion from, Quaternion to, float share) =>
            Quaternion.Slerp(from, to, Maths.Clamp01(share));
    }

    static float InDegrees(float radians) => Maths.Repeat(radians * Maths.RadiansToDegrees, 360);
}
