namespace Zarvel.Game.Bots;

/// <summary>Writes the nearest enemy within a range whom a bot of the team can see, as if that one had called him out.</summary>
public sealed class LookForReportedOpponent : TreeAction
{
    readonly Shared<SceneObject?> _outBestCandidate = new();
    readonly Shared<float> _range = 20;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override TreeStatus OnUpdate()
    {
        var nearest = new Nearest(SceneObject.Position);
        foreach (var vision in Scenes.Live<BotVisionSense>())
        {
            foreach (var target in vision.Targets())
            {
                if (target.IsVisibleEnemyOf(Self))
                    nearest.Offer(target.RootObject);
            }
        }

        if (nearest.Found is not { } enemy || Vector3.Distance(enemy.Position, SceneObject.Position) > _range.Value)
            return TreeStatus.Failure;

        _outBestCandidate.Value = enemy;
        return TreeStatus.Success;
    }
}
