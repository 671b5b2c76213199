namespace Zarvel.Game.Core;

/// <summary>A range from which a number is drawn.</summary>
public readonly record struct RangedFloat(float Min, float Max);
