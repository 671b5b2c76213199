namespace Zarvel.Game.Bots;

/// <summary>Holds while a round is being played, its warm-up included.</summary>
public sealed class IsRoundInProgress : TreeCondition
{
    [Inject] readonly GameModeBase _gameMode = null!;

    protected override bool Holds() => _gameMode.RoundInProgress;
}

/// <summary>Holds while the yard mode is in a phase.</summary>
public sealed class IsInYardModePhase : TreeCondition
{
    [TreeValue] readonly GamePhase _phase = default;

    [Inject] readonly GameModeBase _gameMode = null!;

    protected override bool Holds() => _gameMode is YardModeManager yard && yard.Phase == _phase;
}

/// <summary>Holds while nobody of the other team lives.</summary>
public sealed class IsOpposingTeamDead : TreeCondition
{
    [Inject] readonly TeamManager _teamManager = null!;

    PlayerTeamController Self => field ??= SceneObject.Need<PlayerTeamController>();

    protected override bool Holds()
    {
        foreach (var player in _teamManager.Players.Values)
        {
            if (player.IsEnemy(Self) && player.Vitals.IsAlive)
                return false;
        }
        return Self.TeamId != 0;
    }
}
