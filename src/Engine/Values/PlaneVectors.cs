namespace Zarvel.Engine;

/// <summary>The counterparts of <see cref="Vectors"/> on a screen or a floor plan.</summary>
public static class PlaneVectors
{
    extension(Vector2 vector)
    {
        public Vector2 Normalized => new Vector3(vector, 0).Normalized.XY;

        /// <summary>As a place on the floor: y becomes z.</summary>
        public Vector3 OnFloor => new(vector.X, 0, vector.Y);

        public Vector2 ClampLength(float most) => new Vector3(vector, 0).ClampLength(most).XY;
    }
}
