namespace Zarvel.Game.Player;

/// <summary>One end of a cover's face, on the ground.</summary>
public readonly record struct CoverCorner(
    CoverSide Side, Vector3 Position, Vector3 Normal, Vector3 Right, Vector3 BaseCoverSnappingOffset, bool Active)
{
    /// <summary>A point near the corner: x leads outwards past it (inwards when negative), y up, z away from the face.</summary>
    public Vector3 GetPositionWithOutsideOffset(Vector3 offset, bool applyBaseOffset)
    {
        if (applyBaseOffset)
            offset += BaseCoverSnappingOffset;
        var outwards = Side == CoverSide.Right ? Right : -Right;
        return Position + outwards * offset.X + Vector3.Up * offset.Y + Normal * offset.Z;
    }
}
