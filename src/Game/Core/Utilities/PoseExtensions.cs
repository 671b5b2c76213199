/*
 * Compares by dot product, where 1 means equal, and builds paths by climbing parents.
 */
namespace Zarvel.Game.Core;

/// <summary>Comparing directions and rotations loosely, and naming an object by where it stands.</summary>
public static class PoseExtensions
{
    /// <summary>
    /// A threshold of 0.1 demands a dot above 0.9, so under about 26 degrees apart.
    /// </summary>
    public static bool AlmostSameDirectionExcludingY(this Vector3 v1, Vector3 v2, float threshold) =>
        Vector3.Dot(v1.Flat.Normalized, v2.Flat.Normalized) > 1 - threshold;

    public static bool AlmostSameExcludingZRotation(this Quaternion q1, Quaternion q2, float threshold) =>
        Quaternion.Dot(Quaternion.Euler(0, 0, q1.Angles.Z), Quaternion.Euler(0, 0, q2.Angles.Z)) > 1 - threshold;

    public static string Path(this SceneObject current) =>
        current.Parent is { } parent ? $"{parent.Path()}/{current.Name}" : $"{current.Scene.Name}://{current.Name}";
}
