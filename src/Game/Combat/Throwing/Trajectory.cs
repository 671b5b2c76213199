namespace Zarvel.Game.Combat;

/// <summary>The flight of a thrown thing. In the formulas, gravity is a positive magnitude.</summary>
public readonly record struct Trajectory(Vector3 StartPosition, Vector3 StartVelocity, Vector3 Gravity)
{
    public Vector3 Get(float time) => StartPosition + StartVelocity * time + new Vector3(0, 0.5f * Gravity.Y * time * time, 0);

    public static float TimeOfFlight(float velocity, float angleInDegrees, float gravity) => 2 * velocity * Sin(angleInDegrees) / gravity;

    public static float TimeOfFlightWithInitialHeight(float velocity, float angleInDegrees, float height, float gravity)
    {
        var upwards = velocity * Sin(angleInDegrees);
        return (upwards + MathF.Sqrt(upwards * upwards + 2 * gravity * height)) / gravity;
    }

    public static float VelocityToReachDistance(float distance, float angleInDegrees, float gravity) =>
        MathF.Sqrt(distance * gravity / Sin(2 * angleInDegrees));

    /// <summary>The launch speed that lands at the distance on a plane so far below the start.</summary>
    public static float VelocityToReachDistanceWithInitialHeight(float distance, float angleInDegrees, float height, float gravity)
    {
        var cos = MathF.Cos(float.DegreesToRadians(angleInDegrees));
        return distance * MathF.Sqrt(gravity / (2 * cos * (height * cos + distance * Sin(angleInDegrees))));
    }

    static float Sin(float degrees) => MathF.Sin(float.DegreesToRadians(degrees));
}
