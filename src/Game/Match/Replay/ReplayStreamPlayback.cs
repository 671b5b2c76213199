/*
 * Play loads a replay and sets the clock to its first player snapshot; FrameStep then writes out
 * whatever has come due and moves the clock on. Players and game run as two streams on that one
 * clock, and playback ends by itself once both are used up. WaitForComplete lets a routine wait
 * for that, and is also released by Stop.
 */
namespace Zarvel.Game.Match;

/// <summary>Hands a replay's snapshots to a stream at the pace at which they were taken.</summary>
public sealed class ReplayStreamPlayback : Component, IFrameStep
{
    IReplayStream? _target;
    Stream<PlayerSnapshot> _playerStream = new([]);
    Stream<GameplaySnapshot> _gameplayStream = new([]);

    // It begins with the time since the game was opened, in which a float loses single frames after days.
    double _playbackTime;

    public bool IsPlaying => _target is not null;

    public void Play(Replay replay, IReplayStream target)
    {
        // Comes before the check, so an empty replay still ends the one that was running.
        Stop();
        if (replay.Snapshots.Count == 0)
            return;

        (_target, _playbackTime) = (target, replay.Snapshots[0].Time);
        (_playerStream, _gameplayStream) = (new(replay.Snapshots), new(replay.GameplaySnapshots));
    }

    public void Stop() => _target = null;

    public IEnumerator<Wait> WaitForComplete()
    {
        while (IsPlaying)
            yield return Wait.Frame;
    }

    public void FrameStep()
    {
        if (_target is not { } target)
            return;

        // A loop, since one long frame can make several snapshots due: 0.5 seconds covers two or
        // three rounds taken 0.2 apart.
        for (; !_playerStream.DidFinish && _playerStream.Current.Time <= _playbackTime; _playerStream.ProgressToNext())
            target.Write(_playerStream.Current);
        for (; !_gameplayStream.DidFinish && _gameplayStream.Current.Time <= _playbackTime; _gameplayStream.ProgressToNext())
            target.Write(_gameplayStream.Current);

        if (_playerStream.DidFinish && _gameplayStream.DidFinish)
            Stop();
        else
            _playbackTime += Time.Delta;
    }

    sealed class Stream<T>(IReadOnlyList<T> elements)
    {
        public int Index { get; private set; }
        public T Current => elements[Index];
        public bool DidFinish => Index >= elements.Count;

        public bool ProgressToNext()
        {
            if (DidFinish)
                return false;

            Index++;
            return true;
        }
    }
}
