namespace Zarvel.Game.Bots;

/// <summary>Holds while the cover at which the bot stands is between it and a target.</summary>
public sealed class IsCoveredFrom : TreeCondition
{
    readonly Shared<SceneObject?> _target = new();

    ObstacleDetection Obstacles => field ??= SceneObject.Need<ObstacleDetection>();

    protected override bool Holds()
    {
        if (_target.Value is not { } target || !Obstacles.HasCover)
            return false;

        foreach (var post in CoverPost.Of(Obstacles.CoverFace, stackalloc CoverPost[CoverPost.MostPerFace]))
        {
            if (post.IsHeldFrom(SceneObject.Position) && post.Shields(target.Position))
                return true;
        }
        return false;
    }
}

/// <summary>Succeeds when the bot could hit a target by leaning out of its cover, and turns its shoulder to the side that takes.</summary>
public sealed class ChooseLeanOutSide : TreeAction
{
    readonly Shared<SceneObject?> _target = new();

    PlayerStance Stance => field ??= SceneObject.Need<PlayerStance>();

    BotVisionSense Vision => field ??= SceneObject.Need<BotVisionSense>();

    protected override TreeStatus OnUpdate()
    {
        if (_target.Value is not { } target || !Stance.HasCover)
            return TreeStatus.Failure;

        foreach (var post in CoverPost.Of(Stance.ObstacleCoverFace, stackalloc CoverPost[CoverPost.MostPerFace]))
        {
            if (!post.IsHeldFrom(SceneObject.Position) || !Vision.HasLineOfFire(post.Muzzle, target))
                continue;

            if (post.Side != 0)
                Stance.SetLeanOutDirection(post.Side);
            return TreeStatus.Success;
        }
        return TreeStatus.Failure;
    }
}
