namespace Zarvel.Game.Combat;

/// <summary>One throw relative to the aim: its speed, the degrees above the aim and how far to the right it starts.</summary>
public readonly record struct ThrowInfo(float VelocityMagnitude, float Angle, float ThrowXOffset, Vector3 Gravity, ThrowType ThrowType);
