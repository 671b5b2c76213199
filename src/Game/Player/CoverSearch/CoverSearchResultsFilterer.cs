namespace Zarvel.Game.Player;

/// <summary>Picks the best place among the cover points: one that faces the camera squarely and lies near where the player aims.</summary>
public sealed class CoverSearchResultsFilterer(CoverSearchSettingsSO settings, float characterRadius)
{
    const float FaceWidthDeviation = 0.01f;

    List<CoverSearchDebugData> _coverSearchDebug = [];

    /// <summary>Whether it notes how it rated each place.</summary>
    public bool DebugDraw { get; set; }

    /// <summary>The places of the last finished search.</summary>
    public List<CoverSearchDebugData> CoverSearchDebug { get; private set; } = [];

    /// <summary>The place needs a score above 0; of equals the earlier one stays.</summary>
    public bool Filter(
        ReadOnlySpan<CoverSearchResult> results,
        Vector3 searchPosition,
        Vector3 distanceCheckPosition,
        Vector3 lookDirection,
        Vector3? positionToIgnore,
        out CoverSearchResult output)
    {
        output = default;
        var bestScore = 0f;
        foreach (ref readonly var result in results)
        {
            var facingAngle = 180 - Vector3.Angle(result.CoverPointPosition.Face.Normal, lookDirection);
            if (facingAngle > settings.MinAngleToWall || PlaceOffered(result.CoverPointPosition) is not { } place)
                continue;
            var alreadyThere = MaldrekUtilities.ZeroYDistance(place, searchPosition) <= settings.MinDistanceFromSearchPosition;
            if (alreadyThere || positionToIgnore?.Same(place) == true)
                continue;

            var rating = Rate(place, facingAngle, MaldrekUtilities.ZeroYDistance(distanceCheckPosition, place));
            if (DebugDraw && !_coverSearchDebug.Contains(rating))
                _coverSearchDebug.Add(rating);
            if (rating.Total > bestScore)
                (output, bestScore) = (result with { Position = place }, rating.Total);
        }

        return bestScore > 0;
    }

    /// <summary>Ends a search of all four directions.</summary>
    public void ClearDebugData()
    {
        (CoverSearchDebug, _coverSearchDebug) = (_coverSearchDebug, CoverSearchDebug);
        _coverSearchDebug.Clear();
    }

    /// <summary>A narrow face offers its centre, a wide one the corner near the hit, and the middle of a long wall nothing.</summary>
    Vector3? PlaceOffered(in CoverPointPosition point)
    {
        var face = point.Face;
        if (!face.Active || face.Width < settings.MinWidthToConsiderCover - FaceWidthDeviation)
            return null;
        if (face.Width <= settings.MinWidthToDetectCorner)
            return face.GetCenterPositionWithOutsideOffset(new Vector3(0, 0, characterRadius));

        var corner = face.GetCorner(point.CoverSide);
        if (!corner.Active || Vector3.Distance(point.Position, corner.Position) >= settings.MinWidthToDetectCorner)
            return null;
        return corner.GetPositionWithOutsideOffset(new Vector3(settings.CornerMoveOffset, 0, characterRadius), applyBaseOffset: false);
    }

    CoverSearchDebugData Rate(Vector3 place, float facingAngle, float distance) => new(
        place,
        distance,
        facingAngle,
        DistanceScore: settings.MaxScoreDistance * (1 - distance / settings.RaycastDistance),
        AngleScore: settings.MaxScoreAngle * (1 - facingAngle / settings.MinAngleToWall));
}
