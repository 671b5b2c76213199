namespace Zarvel.Game.Competition;

/// <summary>
/// Watches a match and reports the attempt and the fame with the first round that ends, the fame after each later one, and the result.
/// Whoever leaves before has played no match, but has spent one of a cup's.
/// </summary>
public sealed class MatchReporter : BusComponent
{
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] KillSystemManager _killSystemManager = null!;
    [Inject] MatchData _matchData = null!;
    [Inject] IGameReporter? _gameReporter = null;
    [Inject] GameLaunchSettings? _launchSettings = null;
    int _currentFame;
    bool _attemptReported;

    public bool IsForCup => _launchSettings is { MatchMetadata.MatchType: MatchType.Tournament };

    public MatchData MatchData
    {
        get => _matchData;
        set => _matchData = value;
    }

    /// <summary>None on a dedicated server, where nobody logs in.</summary>
    string? LocalUserId => _userRepresentation.IsSet ? _userRepresentation.User.Id : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsForCup)
            ReportFame(0);
    }

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e)
    {
        if (_killSystemManager.Ledgers.FirstOrDefault(ledger => ledger.UserId == LocalUserId) is not { } own)
            return;

        if (!_attemptReported)
            ReportAttempt();
        _attemptReported = true;
        ReportFame(own.Data.Stats.Fame);
    }

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        if (!NetworkManager.IsServer)
            return;

        var players = _killSystemManager.Ledgers.Select(ledger => ledger.Data).OrderByDescending(player => player.Stats.Fame).ToList();
        for (var i = 0; i < players.Count; i++)
        {
            players[i].Place = i + 1;
            players[i].IsMvp = i == 0;
        }

        // Everybody goes onto the podium as the hero that he played last.
        var entries = players.Select(player =>
            new PlayerMatchStats(
                player.User.ShownAs(player.HeroClass?.ShownHeroId), player.TeamId, player.Place, player.IsMvp, player.Stats));
        MatchData.UpdateData(entries, e.TeamBlueZones, e.TeamRedZones, e.WinnerTeamId, App.Current.UtcNow.ToFileTimeUtc());
        _gameReporter?.ReportMatchData(MatchData, _launchSettings?.MatchMetadata ?? default);
    }

    public void ReportAttempt()
    {
        if (_launchSettings is not null && LocalUserId is { } userId)
            _gameReporter?.RaportAttempt(userId, _launchSettings.MatchMetadata);
    }

    /// <summary>Takes the player's total of this match and reports what has changed since the last time.</summary>
    public void ReportFame(int fame)
    {
        if (_launchSettings is null || LocalUserId is not { } userId)
            return;

        var change = fame - _currentFame;
        _currentFame = fame;
        _gameReporter?.ReportRoundData(userId, change, _launchSettings.MatchMetadata);
    }
}
