/*
 * Offers itself to ReplaySystem as the stream to write to while it is enabled, and holds players
 * and game in two separate queues. The end of the match stops the writing but leaves the queues
 * filled, so a replay can still be cut afterwards.
 */
namespace Zarvel.Game.Match;

/// <summary>Keeps the newest snapshots of a match in room that never grows, and cuts replays from them.</summary>
public sealed class ReplayRecorder : Component, IReplayStream
{
    public const int MaxElements = 300;

    [Inject] ReplaySystem _replaySystem = null!;
    /// <summary>
    /// All players share these 300 places: ten of them at five snapshots a second fill the queue in
    /// about 6 seconds, while the game's own queue lasts about 60.
    /// </summary>
    readonly Queue<PlayerSnapshot> _playerQueue = new(MaxElements);
    readonly Queue<GameplaySnapshot> _gameplaySnapshots = new(MaxElements);
    float _newestTime;

    [Subscribe]
    public void OnServerMatchEnded(ServerMatchEndedEvent e) => _replaySystem.StopRecording();

    public void Write(PlayerSnapshot snapshot)
    {
        Append(_playerQueue, snapshot);
        _newestTime = snapshot.Time;
    }

    public void Write(GameplaySnapshot snapshot) => Append(_gameplaySnapshots, snapshot);

    /// <summary>The seconds count back from the newest snapshot of a player.</summary>
    public Replay GetLastRecorderSeconds(float seconds) => _playerQueue.Count == 0
        ? new([], [])
        : new(
            [.. _playerQueue.Where(snapshot => snapshot.Time + seconds >= _newestTime)],
            [.. _gameplaySnapshots.Where(snapshot => snapshot.Time + seconds >= _newestTime)]);

    protected override void OnEnabled()
    {
        Register(this);
        this.RunNextFrame(() => _replaySystem.StartRecording(this));
    }

    protected override void OnDisabled()
    {
        UnRegister(this);
        _replaySystem.StopRecording();
    }

    static void Append<T>(Queue<T> queue, T snapshot)
    {
        if (queue.Count == MaxElements)
            queue.Dequeue();
        queue.Enqueue(snapshot);
    }
}
