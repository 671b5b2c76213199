namespace Zarvel.Game.Bots;

/// <summary>
/// Holds while every living team-mate is at least so much farther from a goal than the bot, and there is one to wait for.
/// </summary>
public sealed class IsAheadOfTeam : TreeCondition
{
    readonly Shared<SceneObject?> _goal = new();
    readonly Shared<float> _lead = 10;

    [Inject] readonly TeamManager _teamManager = null!;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override bool Holds()
    {
        if (_goal.Value is not { } goal)
            return false;

        var foremost = new Nearest(goal.Position);
        foreach (var player in _teamManager.Players.Values)
        {
            if (player != Self && !player.IsEnemy(Self) && player.Vitals.IsAlive)
                foremost.Offer(player.SceneObject);
        }

        return foremost.Found is { } mate
            && Vector3.Distance(mate.Position, goal.Position) >= Vector3.Distance(SceneObject.Position, goal.Position) + _lead.Value;
    }
}
