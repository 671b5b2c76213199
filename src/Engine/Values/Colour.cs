namespace Zarvel.Engine;

// SHELL(lead)
public readonly record struct Colour(float R, float G, float B, float A = 1);
