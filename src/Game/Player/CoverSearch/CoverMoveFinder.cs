/*
 * Works out where a slide or roll to the front, back or either side would end. Each Cast method
 * fills the raycaster of its direction and schedules it; the matching Read method completes it and
 * passes the results to GetMoveData, which takes the cover that the filterer picks or else a point
 * straight ahead. Cast before reading, with a matching view, since the Read methods derive starts
 * and distances from theirs again. The sides need the front's destination, so that must be known
 * first.
 */
namespace Zarvel.Game.Player;

/// <summary>Finds the move of each direction in two steps, which may lie frames apart: cast its rays, then read them.</summary>
sealed class CoverMoveFinder(
    CoverSearchSettingsSO settings, LayerMask walls, ObstacleDetection obstacleDetection, CoverSearchResultsFilterer filterer)
{
    const float FreeStartLength = 1;
    const float FreeStartStep = 0.5f;
    const float DistanceFromWall = 0.5f;

    /// <summary>
    /// The loops run from 0 to the step count inclusive, so 4 steps make 5 rays, one at each end of
    /// the row. Every step count must be at least 1, because the loops divide by it.
    /// </summary>
    readonly CoverSearchRaycaster _front = new(settings.ConecastSteps + 1, settings.MaxRaycastHits, walls);
    readonly CoverSearchRaycaster _back = new(settings.BackSteps + 1, settings.MaxRaycastHits, walls);
    readonly CoverSearchRaycaster _left = new(settings.SideSteps + 1, settings.MaxRaycastHits, walls);
    readonly CoverSearchRaycaster _right = new(settings.SideSteps + 1, settings.MaxRaycastHits, walls);

    /// <summary>A narrow fan, whose rays step past the cover that the fighter stands at.</summary>
    public void CastFront(in CoverSearchView view)
    {
        var start = FanStart(view);
        // What lies between the fighter and the fan's start is taken off, so the reach counts from
        // the fighter and not from the start.
        var length = view.ReachWithCombo(settings.LongConecastDistance) - MaldrekUtilities.ZeroYDistance(view.FrontPosition, start);
        for (var step = 0; step <= settings.ConecastSteps; step++)
        {
            // Spreads the rays evenly about the middle: a width of 60 with 4 steps gives turns of
            // -30, -15, 0, 15 and 30 degrees.
            var turn = settings.LongConecastWidth * ((float)step / settings.ConecastSteps - 0.5f);
            var direction = Quaternion.Euler(0, turn, 0) * view.FrontDirection;
            var free = FindEmptyPosition(start, direction);
            // A ray that had to start farther out gets shorter by as much, which keeps its end in
            // place.
            var left = length - MaldrekUtilities.ZeroYDistance(start, free);
            _front.InsertCommand(new(free with { Y = view.FrontPosition.Y }, direction, left));
        }

        _front.ScheduleRaycastJob();
    }

    /// <summary>Rays that come from behind meet the covers' far faces first, so a move back puts the cover in front.</summary>
    public void CastBack(in CoverSearchView view)
    {
        var reach = BackSlideDistance(view);
        // With a distance to the player of 1 and a reach of 6, the rays start 7 behind the fighter
        // and the central ones end 1 behind him.
        var middle = view.Position - view.Forward * (settings.BackDistanceToPlayer + reach);
        for (var step = 0; step <= settings.BackSteps; step++)
        {
            var aside = settings.BackRectWidth * ((float)step / settings.BackSteps - 0.5f);
            // Outer rays start on the same line but stop earlier, so near the fighter only the
            // narrow strip is searched.
            var central = MathF.Abs(aside) <= settings.NarrowBackRectWidth / 2;
            _back.InsertCommand(new(middle + view.Right * aside, view.Forward, central ? reach : reach - settings.NarrowBackRectHeight));
        }

        _back.ScheduleRaycastJob();
    }

    public void CastSides(in CoverSearchView view, Vector3 right)
    {
        CastLadder(_left, view, -right);
        CastLadder(_right, view, right);
    }

    public CoverMoveData ReadFront(in CoverSearchView view, bool nearestOnly)
    {
        var (start, reach) = (FanStart(view), view.ReachWithCombo(settings.RaycastDistance));
        // Cast at reading time, unlike the fan. The point that the fighter aims at becomes the
        // best place for the filterer; if the ray meets nothing, his own front position does.
        var aimedAt = Physics.Cast(start, view.FrontDirection, reach - MaldrekUtilities.ZeroYDistance(view.FrontPosition, start), walls);
        var way = new Way(
            view.FrontPosition, view.FrontDirection, reach, view.Reach(settings.FrontRollDistance),
            CoverMoveType.SlideFront, CoverMoveType.RollFront);
        return GetMoveData(_front.Complete(nearestOnly), way, aimedAt.Found ? aimedAt.Point : way.From, view.Forward, null);
    }

    public CoverMoveData ReadBack(in CoverSearchView view)
    {
        var way = new Way(
            view.Position, -view.Forward, BackSlideDistance(view), view.Reach(settings.BackRollDistance),
            CoverMoveType.SlideBack, CoverMoveType.RollBack);
        return GetMoveData(_back.Complete(), way, view.Position, view.Forward, null);
    }

    public CoverMoveData ReadSide(CoverSide side, in CoverSearchView view, Vector3 right, Vector3 frontDestination)
    {
        var (raycaster, outwards, slide, roll) = side == CoverSide.Left
            ? (_left, -right, CoverMoveType.SlideLeft, CoverMoveType.RollLeft)
            : (_right, right, CoverMoveType.SlideRight, CoverMoveType.RollRight);
        var way = new Way(view.Position, outwards, BackSlideDistance(view), view.Reach(settings.SideRollDistance), slide, roll);
        // X leads outwards and Y forwards, so one offset serves both sides as mirror images.
        var bestPlace = view.Position + view.Forward * settings.SideOffset.Y + outwards * settings.SideOffset.X;
        return GetMoveData(raycaster.Complete(), way, bestPlace, view.Forward, frontDestination);
    }

    void CastLadder(CoverSearchRaycaster raycaster, in CoverSearchView view, Vector3 outwards)
    {
        var farthest = view.Reach(settings.SideSlideDistance);
        for (var step = 0; step <= settings.SideSteps; step++)
        {
            var (shift, width) = step < settings.NarrowSideSteps
                ? (settings.NarrowSideRectForwardShift, settings.SideRectNarrowWidth)
                : (settings.SideRectForwardShift, settings.SideRectWidth);
            var aside = float.Lerp(settings.SideDistanceFromPlayer, farthest, (float)step / settings.SideSteps);
            // Each rung runs parallel to the view and is centred on its shift: with shift 1 and
            // width 4 it goes from 1 behind the fighter to 3 ahead.
            raycaster.InsertCommand(new(view.Position + outwards * aside + view.Forward * (shift - width / 2), view.Forward, width));
        }

        raycaster.ScheduleRaycastJob();
    }

    CoverMoveData GetMoveData(ReadOnlySpan<CoverSearchResult> results, in Way way, Vector3 bestPlace, Vector3 look, Vector3? ignored)
    {
        if (filterer.Filter(results, way.From, bestPlace, look, ignored, out var best))
            return new CoverMoveData(best.Position, way.Slide, best.CoverHighlighter, best.CoverPointPosition);

        var destination = GetRaycastMovePosition(way);
        // Without a cover the surroundings of the destination decide: a stop that touches an
        // obstacle is a slide, one in the open a roll. Neither carries a cover point.
        return new CoverMoveData(destination, obstacleDetection.IsCloseToObstacle(destination) ? way.Slide : way.Roll);
    }

    /// <summary>Without a cover: straight on, up to a wall or for a roll's length.</summary>
    Vector3 GetRaycastMovePosition(in Way way)
    {
        var start = FindEmptyPosition(way.From + way.Direction * settings.FrontRaysOffset, way.Direction);
        // Both lengths count from the fighter, so the skipped part comes off each: a roll of 3
        // with 1 skipped goes 2 on from the start.
        var skipped = MaldrekUtilities.ZeroYDistance(start, way.From);
        var wall = Physics.Cast(start, way.Direction, way.SlideDistance - skipped, walls);
        // A wall within the slide distance wins even beyond a roll's length: met head-on at 5, it
        // gives a stop at 4.5 although the roll is 3. The gap follows the wall's normal, so a
        // slanted wall moves the stop off the straight line.
        return wall.Found ? wall.Point + wall.Normal * DistanceFromWall : start + way.Direction * (way.RollDistance - skipped);
    }

    /// <summary>
    /// CastFront and ReadFront share this start, so for the same view the aiming ray leaves from
    /// where the fan does.
    /// </summary>
    Vector3 FanStart(in CoverSearchView view) =>
        FindEmptyPosition(view.FrontPosition, view.FrontDirection) + view.FrontDirection * settings.FrontRaysOffset;

    Vector3 FindEmptyPosition(Vector3 start, Vector3 direction) =>
        MaldrekUtilities.FindEmptyPosition(start, direction, FreeStartLength, walls, FreeStartStep);

    float BackSlideDistance(in CoverSearchView view) => view.ReachWithCombo(settings.BackSlideDistance);

    /// <summary>
    /// SlideDistance limits how far a wall is looked for, RollDistance is the length of the move if
    /// there is none; both count from From.
    /// </summary>
    readonly record struct Way(
        Vector3 From, Vector3 Direction, float SlideDistance, float RollDistance, CoverMoveType Slide, CoverMoveType Roll);
}
