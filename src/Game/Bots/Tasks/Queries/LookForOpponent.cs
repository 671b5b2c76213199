/*
 * Offers each visible enemy among the bot's vision targets to a Nearest, which keeps the closest,
 * and writes that one.
 */
namespace Zarvel.Game.Bots;

/// <summary>Writes the nearest living enemy whom the bot can see; fails when it sees none.</summary>
public sealed class LookForOpponent : TreeAction
{
    readonly Shared<SceneObject?> _outBestCandidate = new();

    BotVisionSense Vision => field ??= SceneObject.Need<BotVisionSense>();

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override TreeStatus OnUpdate()
    {
        var nearest = new Nearest(SceneObject.Position);
        foreach (var target in Vision.Targets())
        {
            if (target.IsVisibleEnemyOf(Self))
                nearest.Offer(target.RootObject);
        }

        // Returning before the write leaves the former candidate in place, so readers must go by
        // the status.
        if (nearest.Found is null)
            return TreeStatus.Failure;

        _outBestCandidate.Value = nearest.Found;
        return TreeStatus.Success;
    }
}
