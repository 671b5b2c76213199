namespace Zarvel.Game.Hud;

/// <summary>After a point: plays the last seconds back on the map, counts the point, and sends the avatars home.</summary>
public sealed class ScoreReplayCanvas : BusComponent
{
    const float ReplaySeconds = 4;
    const float SecondsOfNewScore = 3;

    public required ReplayStreamPlayback _replayStreamPlayback;
    public required ScoreReplayHeader _scoreReplayHeader;
    public required ReplayMap _replayMap;
    /// <summary>Shown in place of the way home when the match is over.</summary>
    public required Widget _gameEndTimeline;
    public UIFillImageTimer? _uiFillImage;
    public float _startReplayDelay = 1;
    [Inject] YardModeManager _yardModeManager = null!;
    [Inject] TeamManager _teamManager = null!;
    [Inject] ReplayRecorder _replayRecorder = null!;
    int _lastWinnerTeamId;
    RoundEndReason _roundEndReason;
    bool _overtime, _matchEnded;

    YardModePointsManager? YardModePoints => _yardModeManager as YardModePointsManager;

    [Subscribe]
    public void OnPlayerJoinedTeamEvent(PlayerJoinedTeamEvent e) => _replayMap.AddPlayer(e.PlayerTeamController);

    /// <summary>Who joins a running match hears only this of those who are in it already.</summary>
    [Subscribe]
    public void OnPlayerTeamIdUpdated(PlayerTeamIdUpdatedEvent e) => _replayMap.AddPlayer(e.PlayerTeamController);

    [Subscribe]
    public void OnPlayerLeftTeamEvent(PlayerLeftTeamEvent e) => _replayMap.RemovePlayer(e.PlayerNetId);

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e) =>
        (_lastWinnerTeamId, _roundEndReason, _overtime) = (e.WinnerTeamId, e.RoundEndReason, e.OverTime);

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e) => _matchEnded = true;

    protected override void OnCreated()
    {
        foreach (var player in _teamManager.Players.Values)
            _replayMap.AddPlayer(player);
        base.OnCreated();
    }

    protected override void OnEnabled() => Run(AnimateState());

    protected override void OnDisabled() => _replayStreamPlayback.Stop();

    IEnumerator<Wait> AnimateState()
    {
        _uiFillImage?.Set(_yardModeManager.ScoreReplayTime);
        _uiFillImage?.StartTimer();

        // From here on 1 is the local side and 2 the other.
        var winner = LocalSide.Pick((Ownership)_lastWinnerTeamId, 1, 2, 0);
        var (blue, red) = LocalSide.Sort(YardModePoints?.Team1Points ?? 0, YardModePoints?.Team2Points ?? 0);
        _gameEndTimeline.Active = false;
        _scoreReplayHeader.SetWinnerTeam(winner, _roundEndReason == RoundEndReason.WholeTeamEliminated);

        // The match's end cuts this screen short, so the point that decides it is counted from the start.
        var uncounted = _yardModeManager.Phase == GamePhase.MatchEnd ? 0 : winner;
        _scoreReplayHeader.SetScore(uncounted == 1 ? Math.Max(blue - 1, 0) : blue, uncounted == 2 ? Math.Max(red - 1, 0) : red);
        _replayMap.Hide();

        var delay = Wait.RealSeconds(_startReplayDelay);
        yield return Wait.Frame;
        var replay = _replayRecorder.GetLastRecorderSeconds(ReplaySeconds);
        yield return delay;

        _replayMap.ResetState();
        _replayStreamPlayback.Play(replay, _replayMap);
        yield return Wait.For(Run(_replayStreamPlayback.WaitForComplete()));

        if (_overtime)
            _replayMap.AnimateAliveAvatars();
        else
            _replayMap.AnimateAvatarsInScoreZones(_lastWinnerTeamId);
        _scoreReplayHeader.AnimateScoreChange(winner, winner == 1 ? blue : red);
        yield return Wait.RealSeconds(SecondsOfNewScore);

        if (_overtime || _matchEnded)
            _gameEndTimeline.Active = true;
        else
            _replayMap.MoveAvatarsToSpawnPoints();
    }
}
