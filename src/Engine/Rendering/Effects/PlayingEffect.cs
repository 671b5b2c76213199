namespace Zarvel.Engine;

/// <summary>An effect that was set off.</summary>
/// <param name="Rotation">Turns up into the surface's normal, or into the barrel.</param>
/// <param name="Began">In the game's time.</param>
public readonly record struct PlayingEffect(Effect Effect, Vector3 Position, Quaternion Rotation, float Scale, float Began, int Seed);
