namespace Zarvel.Game.Match;

/// <summary>How one player stood at one moment.</summary>
/// <param name="DeltaTime">Seconds since the round of snapshots before.</param>
/// <param name="Zone">Counted from team 1's base.</param>
public readonly record struct PlayerSnapshot(
    float Time, float DeltaTime, uint NetId, Vector3 Position, Vector3 Rotation, PlayerTeamController.PlayerState PlayerState,
    float Hp, float MaxHp, float Armor, float MaxArmor, int Zone)
{
    public bool IsAlive => PlayerState == PlayerTeamController.PlayerState.Alive;
}

/// <summary>How the line and the ball stood at one moment. Blue is team 1 here, whoever looks.</summary>
public readonly record struct GameplaySnapshot(
    float Time, float DeltaTime, int BlueZoneCount, int RedZoneCount, BallModeSnapshot BallModeSnapshot);

/// <summary>Where the ball was and who had it; all zero where there is none.</summary>
public readonly record struct BallModeSnapshot(bool IsPickedUp, int BallTeam, uint OwnerNetId, Vector3 BallPosition);

/// <summary>A stretch of the record, oldest first.</summary>
public sealed record Replay(IReadOnlyList<PlayerSnapshot> Snapshots, IReadOnlyList<GameplaySnapshot> GameplaySnapshots);

/// <summary>Takes snapshots in their order: the record while a match runs, the map while it is played back.</summary>
public interface IReplayStream
{
    void Write(PlayerSnapshot snapshot);

    void Write(GameplaySnapshot snapshot);
}
