namespace Zarvel.Game.Network;

/// <summary>Queues what wants the player's attention when the menu opens, so that one thing follows the other.</summary>
/// <remarks>Not built yet, and so not queued: the rank list screen, menu tutorials, the league display, the armory and match rewards.</remarks>
public sealed class StartSequence : Component
{
    public const string StartSequenceName = "StartSequence";

    const int FramesForTheRoomToSettle = 10;
    const float InputLockSeconds = 1;

    [Inject] InputMultiDisable _inputMultiDisable = null!;
    [Inject] TaskSequence _taskSequence = null!;
    [Inject] LeagueManager _leagueManager = null!;
    [Inject] TournamentManager _tournamentManager = null!;
    [Inject] UserRankUpTracker _rankUpTracker = null!;
    [Inject] Context _diContainer = null!;

    protected override void OnStarted()
    {
        WaitForScenes();
        RankUp();
        _inputMultiDisable.Disable(StartSequenceName);
        this.RunAfter(InputLockSeconds, () => _inputMultiDisable.Enable(StartSequenceName));
        _leagueManager.OnChanged += OnLeagueChanged;
        _tournamentManager.OnChanged += OnTournamentChanged;
        Register(this);
    }

    protected override void OnDestroyed()
    {
        _leagueManager.OnChanged -= OnLeagueChanged;
        _tournamentManager.OnChanged -= OnTournamentChanged;
        UnRegisterIfRegistered(this);
    }

    [Subscribe]
    public void OnBackToLeagueView(BackToLeagueViewEvent _)
    {
        if (!_tournamentManager.IsSet)
            OnLeagueChanged();
    }

    /// <summary>Empties the queue; the running task goes on.</summary>
    public void Clear() => _taskSequence.Clear();

    void OnLeagueChanged()
    {
        WaitForScenes();
        RankUp();
        WaitForFrames(FramesForTheRoomToSettle);
    }

    void OnTournamentChanged()
    {
        if (_tournamentManager.IsSet)
            WaitForScenes();
    }

    void WaitForScenes()
    {
        _taskSequence.Add(new WaitForCharacterPreviewScene(_diContainer));
        WaitForFrames(FramesForTheRoomToSettle);
    }

    void WaitForFrames(int frames) => _taskSequence.Add(new WaitForFramesTask(_inputMultiDisable, frames));

    void RankUp()
    {
        if (_tournamentManager.IsSet || !_leagueManager.IsSet)
            return;

        _taskSequence.Add(new ActivityTask(LeagueRankUp));
        WaitForFrames(1);
    }

    /// <summary>Remembers the place that the player has now seen.</summary>
    Activity? LeagueRankUp()
    {
        if (_leagueManager is not { UserLeagueData: { } league, UserRow: { } row })
            return null;

        LeagueType type = league.CurrentLeague.LeagueType;
        if (_rankUpTracker.DidRankUp(row, type, league.UserSubLeagueIndex))
            _rankUpTracker.SetFirsTimeRankUp(true);
        _rankUpTracker.SetLastKnownLeague(type, league.UserSubLeagueIndex);
        _rankUpTracker.SetLastKnownPlayerRank(row);
        return null;
    }
}
