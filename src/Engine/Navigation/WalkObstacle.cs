namespace Zarvel.Engine;

/// <summary>An upright box that walkers go around; its yaw is in degrees.</summary>
public readonly record struct WalkObstacle(Vector3 Centre, Vector3 Half, float Yaw = 0);
