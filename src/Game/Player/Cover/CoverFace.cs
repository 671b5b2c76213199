namespace Zarvel.Game.Player;

/// <summary>An upright side of a cover. Left and right are those of somebody who looks at it; its centre lies on the ground.</summary>
public readonly record struct CoverFace(
    CoverCorner LeftCorner,
    CoverCorner RightCorner,
    Vector3 Normal,
    Vector3 Right,
    Vector3 Center,
    float Width,
    float Height,
    bool Active,
    int Index)
{
    public CoverCorner GetCorner(CoverSide side) => side == CoverSide.Right ? RightCorner : LeftCorner;

    /// <summary>A point near the centre: x leads to the right, y up, z away from the face.</summary>
    public Vector3 GetCenterPositionWithOutsideOffset(Vector3 offset) =>
        Center + Right * offset.X + Vector3.Up * offset.Y + Normal * offset.Z;
}
