namespace Zarvel.Game.Combat;

/// <summary>The ways to throw a grenade.</summary>
public enum ThrowType
{
    Low,
    High,
    HighBehindCover,
}
