namespace Zarvel.Engine;

/// <summary>What vectors lack for a left-handed world: x right, y up, z forward, angles in degrees.</summary>
public static class Vectors
{
    const float ShortestLength = 1e-5f;
    const float SamePlaceSquared = 1e-10f;

    extension(Vector3 vector)
    {
        public static Vector3 Right => Vector3.UnitX;
        public static Vector3 Left => -Vector3.UnitX;
        public static Vector3 Up => Vector3.UnitY;
        public static Vector3 Down => -Vector3.UnitY;
        public static Vector3 Forward => Vector3.UnitZ;
        public static Vector3 Back => -Vector3.UnitZ;

        /// <summary>Of length 1, or zero where there is no direction to speak of.</summary>
        public Vector3 Normalized => vector.Length() is > ShortestLength and var length ? vector / length : Vector3.Zero;

        /// <summary>Laid on the floor: without its height.</summary>
        public Vector3 Flat => new(vector.X, 0, vector.Z);

        public Vector2 XZ => new(vector.X, vector.Z);

        public Vector2 XY => new(vector.X, vector.Y);

        /// <summary>Degrees to the right of forward, in [-180, 180].</summary>
        public float Yaw => MathF.Atan2(vector.X, vector.Z) * Maths.RadiansToDegrees;

        /// <summary>Equal but for rounding.</summary>
        public bool Same(Vector3 other) => Vector3.DistanceSquared(vector, other) < SamePlaceSquared;

        public Vector3 ClampLength(float most) => vector.LengthSquared() > most * most ? vector.Normalized * most : vector;

        public static Vector3 LerpClamped(Vector3 from, Vector3 to, float share) => from + (to - from) * Maths.Clamp01(share);

        public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
        {
            var distance = Vector3.Distance(from, to);
            return distance == 0 || distance <= step ? to : from + (to - from) * (step / distance);
        }

        public static Vector3 Project(Vector3 value, Vector3 onto) =>
            onto.LengthSquared() is > float.Epsilon and var square ? onto * (Vector3.Dot(value, onto) / square) : Vector3.Zero;

        public static Vector3 ProjectOnPlane(Vector3 value, Vector3 normal) => value - Vector3.Project(value, normal);

        /// <summary>Degrees from 0 to 180; 0 when one of them is zero.</summary>
        public static float Angle(Vector3 from, Vector3 to)
        {
            var lengths = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
            return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)) * Maths.RadiansToDegrees;
        }

        /// <summary>About the up axis, positive is a turn to the right.</summary>
        public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
            Vector3.Angle(from, to) * Maths.Sign(Vector3.Dot(axis, Vector3.Cross(from, to)));
    }
}
