namespace Zarvel.Engine;

/// <summary>The counterparts of <see cref="Vectors"/> on a screen or a floor plan.</summary>
public static class PlaneVectors
{
    extension(Vector2 vector)
    {
        public Vector2 Normalized => new Vector3(vector, 0).Normalized.XY;

        /// <summary>As a place on the floor: y becomes z.</summary>
        public Vector3 OnFloor => new(vector.X, 0, vector.Y);

        public bool IsFinite => float.IsFinite(vector.X) && float.IsFinite(vector.Y);

        public bool Same(Vector2 other) => new Vector3(vector, 0).Same(new Vector3(other, 0));

        public Vector2 ClampLength(float most) => new Vector3(vector, 0).ClampLength(most).XY;

        public static Vector2 LerpClamped(Vector2 from, Vector2 to, float share) => from + (to - from) * Maths.Clamp01(share);

        public static Vector2 MoveTowards(Vector2 from, Vector2 to, float step) => Vector3.MoveTowards(new(from, 0), new(to, 0), step).XY;

        public static float Angle(Vector2 from, Vector2 to) => Vector3.Angle(new(from, 0), new(to, 0));

        /// <summary>Positive is counter-clockwise.</summary>
        public static float SignedAngle(Vector2 from, Vector2 to) => Vector3.SignedAngle(new(from, 0), new(to, 0), Vector3.UnitZ);
    }
}
