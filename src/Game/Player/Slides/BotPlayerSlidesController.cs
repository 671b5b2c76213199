namespace Zarvel.Game.Player;

/// <summary>Performs a bot's slides, choosing the kind by where the target lies and whether there is a cover.</summary>
public sealed class BotPlayerSlidesController : PlayerSlidesController
{
    readonly ObstacleData _obstacleData = new();

    protected override bool SteeredByServer => true;

    public void SlideToPosition(Vector3 position)
    {
        ObstacleDetection.GetClosestObstacle(position, _obstacleData);
        var (slide, roll) = KindsTowards(MaldrekUtilities.ZeroYDirection(SceneObject.Position, position));
        TryDoSlide(new CoverMoveData(position, _obstacleData.HasCover ? slide : roll));
    }

    (CoverMoveType Slide, CoverMoveType Roll) KindsTowards(Vector3 way)
    {
        var seen = new Vector2(Vector3.Dot(way, CameraContainer.Right), Vector3.Dot(way, CameraContainer.Forward));
        if (Utilities.VectorAngleInArc(seen, 0, 90))
            return (CoverMoveType.SlideFront, CoverMoveType.RollFront);
        if (Utilities.VectorAngleInArc(seen, 90, 90))
            return (CoverMoveType.SlideRight, CoverMoveType.RollRight);
        if (Utilities.VectorAngleInArc(seen, 180, 90))
            return (CoverMoveType.SlideBack, CoverMoveType.RollBack);
        return (CoverMoveType.SlideLeft, CoverMoveType.RollLeft);
    }
}
