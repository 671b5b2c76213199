namespace Zarvel.Game.Player;

/// <summary>Picks the best place among the cover points: one that faces the camera squarely and lies near where the player aims.</summary>
public sealed class CoverSearchResultsFilterer(CoverSearchSettingsSO settings, float characterRadius)
{
    const float FaceWidthDeviation = 0.01f;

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
            if (positionToIgnore?.Same(place) == true || MaldrekUtilities.ZeroYDistance(place, searchPosition) <= settings.MinDistanceFromSearchPosition)
                continue;

            var score = Score(facingAngle, MaldrekUtilities.ZeroYDistance(distanceCheckPosition, place));
            if (score > bestScore)
                (output, bestScore) = (result with { Position = place }, score);
        }

        return bestScore > 0;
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

    float Score(float facingAngle, float distance) =>
        settings.MaxScoreAngle * (1 - facingAngle / settings.MinAngleToWall) +
        settings.MaxScoreDistance * (1 - distance / settings.RaycastDistance);
}
