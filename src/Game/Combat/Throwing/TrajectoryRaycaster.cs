namespace Zarvel.Game.Combat;

/// <summary>Follows a trajectory in straight steps up to the first obstacle that a ball of some radius would touch.</summary>
public sealed class TrajectoryRaycaster
{
    public Trajectory Trajectory { get; private set; }
    public bool Calculated { get; private set; }
    public bool DidHit { get; private set; }

    /// <summary>The seconds of flight until the obstacle, or until the last step.</summary>
    public float HitTime { get; private set; }

    public Vector3 HitPosition => Trajectory.Get(HitTime);

    public void Calculate(Trajectory trajectory, float timeStep, int raycastCount, float sphereRadius, LayerMask layerMask)
    {
        Trajectory = trajectory;
        Calculated = true;
        DidHit = false;
        HitTime = Math.Max(raycastCount, 0) * timeStep;
        for (var step = 0; step < raycastCount && !DidHit; step++)
        {
            var from = trajectory.Get(step * timeStep);
            var way = trajectory.Get((step + 1) * timeStep) - from;
            var hit = Physics.Cast(from, way, way.Length(), layerMask, sphereRadius);
            DidHit = hit.Found;
            if (DidHit)
                HitTime = Remap(hit.Distance, 0, way.Length(), step * timeStep, (step + 1) * timeStep);
        }
    }

    public static float Remap(float value, float from1, float to1, float from2, float to2) =>
        float.Lerp(from2, to2, (value - from1) / (to1 - from1));
}
