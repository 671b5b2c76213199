namespace Zarvel.Game.Network;

/// <summary>
/// On a dedicated server: sets up a fresh match when the old one is over, when its last player has left, and when somebody joins
/// a player who was alone.
/// </summary>
/// <remarks>Modes without a summary start their next game by themselves.</remarks>
public sealed class MatchRotation : BusComponent, IFrameStep
{
    // Time for the players to leave for their summary.
    const float SecondsAfterTheEnd = 10;

    /// <summary>Who comes within so long has missed nothing.</summary>
    const float SecondsToGather = 15;

    [Inject] DedicatedServerNetworkManager _networkManager = null!;
    int _players;
    double _aloneSince;

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e)
    {
        // Who is left alone in the next game has met nobody in it.
        _aloneSince = Time.RealNow;
        if (Scenes.Find<GameModeBase>() is { EndsWithSummary: true })
            this.RunAfter(SecondsAfterTheEnd, GoOn, realtime: true);
    }

    public void FrameStep()
    {
        var before = _players;
        var silent = 0;
        _players = 0;
        for (var i = 0; i < NetworkManager.Connections.Count; i++)
        {
            if (NetworkManager.Connections[i] is not { IsOpen: true, IsAuthenticated: true } player)
                continue;
            _players++;
            silent += player.SeemsDead ? 1 : 0;
        }

        // Whose game has crashed meets nobody, though his line stays open for a while.
        if (_players == 0 && before > 0)
            SetUpNextMatch();
        else if (_players - silent > 1)
            Meet();
        else if (before == 0)
            _aloneSince = Time.RealNow;
    }

    /// <summary>Whoever was alone has fought nobody, and may have all but won. With bots he has a match to go on with.</summary>
    void Meet()
    {
        if (double.IsInfinity(_aloneSince))
            return;

        var mode = Scenes.Find<GameModeBase>();
        var wasAlone = Time.RealNow - _aloneSince > SecondsToGather;

        // In LimitedZone the phase stays the last fight's until the next round.
        var fights = mode is { RoundInProgress: true, CurrentPhase: GamePhase.Attack };
        if (wasAlone && mode is { GameInProgress: true } && !mode.TeamPlayers.Any(fighter => fighter.IsBot))
            SetUpNextMatch();
        else // Who goes before the first fight, and be it by a crash, leaves the other alone once more.
            _aloneSince = fights ? double.PositiveInfinity : Time.RealNow;
    }

    void GoOn()
    {
        // The backend seeks players for one match only: who came too late for it would wait alone in the next.
        if (_networkManager.QuitsWhenEmpty)
            _networkManager.Close();
        else
            SetUpNextMatch();
    }

    void SetUpNextMatch()
    {
        StopRoutines();
        _aloneSince = Time.RealNow;
        if (NetworkManager.IsServer)
            _networkManager.ChangeScene(_networkManager.OnlineScene);
    }
}
