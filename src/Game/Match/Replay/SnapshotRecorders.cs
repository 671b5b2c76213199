/*
 * Turns the live state of players and yard into snapshots and writes them to a stream.
 * ReplaySystem wraps each player in a ReplayPlayer and calls TakeSnapshot on one of two recorders.
 * The ball mode changes only the Ball property, which the shared method reads once a round, after
 * the players.
 */
namespace Zarvel.Game.Match;

/// <summary>A player as the replay reads him.</summary>
public sealed class ReplayPlayer(PlayerTeamController player)
{
    /// <summary>
    /// Copied when the player is added, so he can be found and removed by it later without asking
    /// his controller.
    /// </summary>
    public uint NetId { get; } = player.NetId;
    public PlayerTeamController PlayerTeamController => player;
    public PlayerVitals PlayerVitals => player.Vitals;
    public PlayerRuntimeIdentity PlayerRuntimeIdentity => player.Identity;
    public SceneObject Root => player.SceneObject;
    public SceneObject CharacterContainer { get; } = player.SceneObject.Need<PlayerCharacterContainer>(In.Children).SceneObject;
}

/// <summary>Writes one round of snapshots: each player, then the game.</summary>
public interface ISnapshotRecorder
{
    void TakeSnapshot(IReplayStream stream, IReadOnlyList<ReplayPlayer> players, float deltaTime);
}

/// <summary>Records the players and the zones of a yard.</summary>
public class SnapshotRecorderYardMode(YardModeManager yardModeManager) : ISnapshotRecorder
{
    /// <summary>
    /// The default is all zero, which stands for a mode without a ball.
    /// </summary>
    protected virtual BallModeSnapshot Ball => default;

    public void TakeSnapshot(IReplayStream stream, IReadOnlyList<ReplayPlayer> players, float deltaTime)
    {
        for (var i = 0; i < players.Count; i++)
        {
            // The position is read once, so the zone index below belongs to exactly the place that
            // is recorded.
            var (player, vitals, position) = (players[i], players[i].PlayerVitals, players[i].Root.Position);
            stream.Write(new PlayerSnapshot(
                Time.Now, deltaTime, player.NetId, position, player.CharacterContainer.Angles, player.PlayerTeamController.State,
                vitals.CurrentHealth, vitals.MaxHealth, vitals.CurrentArmor, vitals.MaxArmor,
                yardModeManager.GetZoneIndexAtPosition(position)));
        }

        // Written even when the list of players is empty.
        var (blue, red) = (yardModeManager.GetTeamZonesCount(Ownership.Team1), yardModeManager.GetTeamZonesCount(Ownership.Team2));
        stream.Write(new GameplaySnapshot(Time.Now, deltaTime, blue, red, Ball));
    }
}

/// <summary>Records the ball as well.</summary>
public sealed class SnapshotRecorderBallMode(YardModeManager yardModeManager, BallManager ballManager)
    : SnapshotRecorderYardMode(yardModeManager)
{
    protected override BallModeSnapshot Ball
    {
        get
        {
            // With nobody carrying the ball, team and owner id both become 0, while the ball's
            // position is still recorded.
            var carrier = ballManager.PlayerWithBall?.TeamController;
            return new(ballManager.IsBallPickedUp, carrier?.TeamId ?? 0, carrier?.NetId ?? 0, ballManager.Ball!.SceneObject.Position);
        }
    }
}
