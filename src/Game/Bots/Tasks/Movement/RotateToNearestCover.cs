namespace Zarvel.Game.Bots;

/// <summary>Turns the bot to face the cover at which it stands; fails when there is none.</summary>
public sealed class RotateToNearestCover : TurningTask
{
    ObstacleDetection Obstacles => field ??= SceneObject.Need<ObstacleDetection>();

    protected override TreeStatus OnUpdate() => Obstacles.HasCover ? TurnTo(-Obstacles.Normal) : TreeStatus.Failure;
}
