namespace Zarvel.Game.Core;

/// <summary>Four whole numbers.</summary>
public readonly record struct Vector4Int(int X, int Y, int Z, int W);
