namespace Zarvel.Engine;

/// <summary>One particle at one moment.</summary>
/// <param name="Size">Half its width.</param>
/// <param name="Chance">A number from 0 to 1 that stays with it and makes it look unlike the others.</param>
public readonly record struct Particle(Vector3 Position, Vector3 Velocity, float Size, Colour Colour, float Chance);
