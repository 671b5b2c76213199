namespace Zarvel.Game.Bots;

/// <summary>A place at a cover from which a fighter can shoot: over a low one, or round one corner of a high one.</summary>
/// <param name="Stand">Where he hides.</param>
/// <param name="Muzzle">Where his shots start once he has leant out.</param>
/// <param name="Side">The lean-out direction: -1 left, 1 right, 0 over the top.</param>
readonly record struct CoverPost(Vector3 Stand, Vector3 Muzzle, Vector3 Normal, int Side)
{
    public const int MostPerFace = 2;

    /// <summary>The height of a standing fighter's weapon and chest.</summary>
    public const float ShoulderHeight = 1.35f;

    const float GapToFace = 0.35f;
    const float InsideCorner = 0.45f;
    const float HoldingDistance = 1;

    /// <summary>A low face this wide has room for two.</summary>
    const float WidthForTwo = 3;

    // A high cover counts as one only for somebody who looks at it within 45 degrees; a low one is more forgiving.
    const float LeastAlignmentHigh = 0.75f;
    const float LeastAlignmentLow = 0.55f;

    /// <summary>The posts of a face, written into <paramref name="room"/>.</summary>
    public static ReadOnlySpan<CoverPost> Of(in CoverFace face, Span<CoverPost> room)
    {
        var count = 0;
        var low = MaldrekUtilities.IsCrouchingHeight(face.Height);
        if (!face.Active)
            return [];

        if (low && face.Width < WidthForTwo)
        {
            room[count++] = Over(face.Center, face.Normal);
        }
        else if (low)
        {
            room[count++] = Over(face.Center - face.Right * face.Width / 4, face.Normal);
            room[count++] = Over(face.Center + face.Right * face.Width / 4, face.Normal);
        }
        else
        {
            if (face.LeftCorner.Active)
                room[count++] = Round(face.LeftCorner, -1);
            if (face.RightCorner.Active)
                room[count++] = Round(face.RightCorner, 1);
        }
        return room[..count];
    }

    /// <summary>Whether somebody who stands there is at this post.</summary>
    public bool IsHeldFrom(Vector3 position) => (position - Stand).Flat.Length() <= HoldingDistance;

    /// <summary>Whether the cover stands between this place and a threat.</summary>
    public bool Shields(Vector3 threat) =>
        Vector3.Dot(Normal, (Stand - threat).Flat.Normalized) > (Side == 0 ? LeastAlignmentLow : LeastAlignmentHigh);

    static CoverPost Over(Vector3 point, Vector3 normal)
    {
        var stand = point + normal * GapToFace;
        return new CoverPost(stand, stand + Vector3.Up * ShoulderHeight, normal, 0);
    }

    static CoverPost Round(CoverCorner corner, int side) => new(
        corner.GetPositionWithOutsideOffset(new Vector3(-InsideCorner, 0, GapToFace), applyBaseOffset: false),
        corner.GetPositionWithOutsideOffset(new Vector3(0.05f, ShoulderHeight, GapToFace), applyBaseOffset: false),
        corner.Normal,
        side);
}
