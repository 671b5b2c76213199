namespace Zarvel.Game.Bots;

/// <summary>Holds while the bot, standing where it is, could hit a target's chest. Seeing his head over a cover is not enough.</summary>
public sealed class HasLineOfFire : TreeCondition
{
    readonly Shared<SceneObject?> _target = new();

    BotVisionSense Vision => field ??= SceneObject.Need<BotVisionSense>();

    protected override bool Holds() =>
        _target.Value is { } target && Vision.HasLineOfFire(SceneObject.Position + Vector3.Up * CoverPost.ShoulderHeight, target);
}
