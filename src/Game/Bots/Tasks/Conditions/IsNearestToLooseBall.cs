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

    protected override bool Holds() =>
        _ballManager is { IsBallPickedUp: false } && Nearest.LivingBot(_teamManager, Self.TeamId, _ballManager.Ball.Position) == SceneObject;
}
