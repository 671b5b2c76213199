/*
 * Keeps a list of the players from the team events and, while a stream is set, has a recorder
 * write them to it. StartRecording chooses the recorder by the game mode and does nothing outside
 * a yard. Snapshots come from the frame step, from the start of a recording and from the end of a
 * round, and all of them restart the interval.
 */
namespace Zarvel.Game.Match;

/// <summary>Takes snapshots of this peer's own copies of the players, five times a second. Only yards are recorded.</summary>
public sealed class ReplaySystem : BusComponent, IFrameStep
{
    public const float SnapshotInterval = 0.2f;

    [Inject] Context _instantiator = null!;
    [Inject] GameModeBase _gameModeBase = null!;
    readonly List<ReplayPlayer> _players = [];
    IReplayStream? _stream;
    ISnapshotRecorder? _snapshotRecorder;
    float _lastSnapshotTime;

    [Subscribe]
    public void OnPlayerJoinedTeam(PlayerJoinedTeamEvent e) => AddPlayer(e.PlayerTeamController);

    /// <summary>Who joins a running match hears only this of those who are in it already.</summary>
    [Subscribe]
    public void OnPlayerTeamIdUpdated(PlayerTeamIdUpdatedEvent e) => AddPlayer(e.PlayerTeamController);

    [Subscribe]
    public void OnPlayerLeftTeam(PlayerLeftTeamEvent e) => _players.RemoveAll(player => player.NetId == e.PlayerNetId);

    [Subscribe]
    public void OnRoundEnded(RoundEndedEvent e) => TakeSnapshot();

    public void FrameStep()
    {
        if (Time.Now - _lastSnapshotTime >= SnapshotInterval)
            TakeSnapshot();
    }

    public void StartRecording(IReplayStream stream)
    {
        StopRecording();
        if (_gameModeBase is not YardModeManager yard)
            return;

        // Made once and kept, so a later start uses the same yard and ball manager.
        _snapshotRecorder ??= yard.GameModeType == GameModeType.YardModeBall
            ? new SnapshotRecorderBallMode(yard, _instantiator.Get<BallManager>())
            : new SnapshotRecorderYardMode(yard);
        (_stream, _lastSnapshotTime) = (stream, Time.Now);
        // The first round is taken at once, with a delta of 0.
        TakeSnapshot();
    }

    public void StopRecording() => _stream = null;

    void AddPlayer(PlayerTeamController player)
    {
        // Two events can announce the same player, so he is added only if his id is not in the
        // list yet.
        if (player.JoinedTeam && _players.IndexWith(player.NetId, static known => known.NetId) < 0)
            _players.Add(new(player));
    }

    void TakeSnapshot()
    {
        if (_stream is null)
            return;

        // The recorder can't be null here, because StartRecording sets it before the stream.
        _snapshotRecorder!.TakeSnapshot(_stream, _players, Time.Now - _lastSnapshotTime);
        _lastSnapshotTime = Time.Now;
    }
}
