namespace Zarvel.Engine;

/// <summary>A point, sphere or upright capsule that travels along a straight line.</summary>
/// <param name="From">Where its centre starts.</param>
/// <param name="Direction">Of unit length.</param>
/// <param name="Length">How far it travels.</param>
/// <param name="Radius">0 for a ray.</param>
/// <param name="HalfSpine">Half the length of a capsule's straight part; 0 for rays and spheres.</param>
/// <param name="Touching">
/// A start in contact counts as a hit when moving inwards. Bodies need this, or rounding lets them slip into walls.
/// </param>
readonly record struct Sweep(Vector3 From, Vector3 Direction, float Length, float Radius = 0, float HalfSpine = 0, bool Touching = false);
