namespace Zarvel.Game.Competition;

/// <summary>
/// Watches a match and reports what counts beyond it: after each round half of the fame that it has brought, and after the last one
/// the rest, with what showing up is worth, and the match itself. Whoever has left before, or only stood about, has played none.
/// </summary>
public sealed class MatchReporter : BusComponent
{
    [Inject] UserRepresentation _userRepresentation = null!;
    [Inject] KillSystemManager _killSystemManager = null!;
    [Inject] MatchData _matchData = null!;
    [Inject] IGameReporter? _gameReporter = null;
    [Inject] GameLaunchSettings? _launchSettings = null;
    int _currentFame;

    public MatchMetadata Metadata => _launchSettings?.MatchMetadata ?? default;

    public MatchData MatchData
    {
        get => _matchData;
        set => _matchData = value;
    }

    /// <summary>None on a dedicated server, where nobody logs in.</summary>
    string? LocalUserId => _userRepresentation.IsSet ? _userRepresentation.User.Id : null;

    /// <summary>The local player's side of the server's books; a guest has none here.</summary>
    PlayerStateData? Own => _killSystemManager.Ledgers.FirstOrDefault(ledger => ledger.UserId == LocalUserId)?.Data;

    protected override void OnCreated()
    {
        base.OnCreated();
        ReportFame(0);
    }

    /// <summary>The fame of the scene's next game comes on top.</summary>
    [Subscribe]
    public void OnRoundStartedEvent(RoundStartedEvent e)
    {
        if (e.BeginsGame)
            _currentFame = 0;
    }

    [Subscribe]
    public void OnRoundEndedEvent(RoundEndedEvent e)
    {
        if (Own is { } own)
            ReportFame(PlayerStateData.ShareOfLeavers(own.FameOfDeeds));
    }

    [Subscribe]
    public void OnServerMatchEndedEvent(ServerMatchEndedEvent e)
    {
        if (!NetworkManager.IsServer)
            return;

        // Showing up is worth nothing to whoever did no more.
        foreach (var ledger in _killSystemManager.Ledgers)
        {
            if (!ledger.Data.TookPart)
                ledger.Data.Stats.Fame = ledger.Data.FameOfDeeds;
        }

        if (Own is { } own)
        {
            ReportFame(own.Stats.Fame);
            if (own.TookPart)
                ReportAttempt();
        }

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
        _gameReporter?.ReportMatchData(MatchData, Metadata);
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
