namespace Zarvel.Game.Bots;

/// <summary>
/// Holds for the living bot of a team that is nearest to the ball while nobody has it. The team's plan names a runner only once,
/// and he may fall.
/// </summary>
public sealed class IsNearestToLooseBall : TreeCondition
{
    [Inject] readonly BallManager? _ballManager = null;
    [Inject] readonly TeamManager _teamManager = null!;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override bool Holds()
    {
        if (_ballManager is not { IsBallPickedUp: false })
            return false;
        var nearest = new Nearest(_ballManager.Ball.Position);
        foreach (var player in _teamManager.Players.Values)
        {
            if (player.IsBot && !player.IsEnemy(Self) && player.Vitals.IsAlive)
                nearest.Offer(player.SceneObject);
        }

        return nearest.Found == SceneObject;
    }
}
