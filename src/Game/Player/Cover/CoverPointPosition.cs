namespace Zarvel.Game.Player;

/// <summary>A point on the bottom edge of a cover's face, and the half of the face that it lies in.</summary>
public readonly record struct CoverPointPosition(Vector3 Position, CoverSide CoverSide, CoverFace Face)
{
    public bool IsNull() => Position.Same(Vector3.Zero);
}
