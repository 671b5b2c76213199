namespace Zarvel.Game.Match;

/// <summary>
/// The yard with a ball: each team holds the line from its base up to the ball, and scores by carrying it into the enemy's last zone.
/// </summary>
public sealed class BallModeManager : YardModePointsManager
{
    [Inject] BallManager _ballManager = null!;

    // A goal is seen in the frame in which it falls, and the round ends only with the next evaluation of the line.
    int? _roundOfLastGoal;

    bool GoalHasFallen => _roundOfLastGoal == CurrentRound;

    public PlayerTeamController? GetPlayerWithBall() => _ballManager.PlayerWithBall?.TeamController;

    public YardZone? GetTeamScoreZone(int index) => index >= 0 && index < YardZonesOnly.Count ? YardZonesOnly[index] : null;

    public bool IsPlayerWithBallInScoreZone() =>
        GetPlayerWithBall() is { } carrier
        && GetTeamScoreZone(carrier.Team == Ownership.Team1 ? YardZonesOnly.Count - 1 : 0) is { } zone
        && zone.IsPointInZone(carrier.SceneObject.Position);

    protected override void OnInitialize()
    {
        base.OnInitialize();
        GameModeType = GameModeType.YardModeBall;
    }

    /// <summary>The ball counts as one member of each team, and as a second one of its carrier's.</summary>
    protected override void EvaluatePlayersPositions()
    {
        if (MockUpPlayers || GoalHasFallen)
            return;
        var withBall = GetZoneAtPosition(_ballManager.Ball.Position);
        var carrying = GetPlayerWithBall()?.Team;
        for (var i = 0; i < YardZones.Count; i++)
        {
            if (YardZones[i] == withBall)
                YardZones[i].UpdatePlayersPosition(carrying == Ownership.Team1 ? 2 : 1, carrying == Ownership.Team2 ? 2 : 1);
            else
                YardZones[i].UpdatePlayersPosition(0, 0);
        }
    }

    protected override bool EvaluateScore()
    {
        if (!RoundInProgress)
            return false;
        if (GoalHasFallen)
            return true;
        UpdateTeamScores();
        if (!OneTeamHoldsAll || !IsPlayerWithBallInScoreZone())
            return false;
        _roundOfLastGoal = CurrentRound;
        GivePoint(GetWinner());
        return true;
    }
}
