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

    /// <summary>Since when nobody here could fight anybody. None once two have fought: their game goes on, whoever leaves.</summary>
    double? _aloneSince = 0;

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
        (_players, var awake) = CountPlayers();
        if (_players == 0 && before > 0)
            SetUpNextMatch();
        else if (awake > 1)
            Meet();
        else if (before == 0)
            _aloneSince = Time.RealNow;
    }

    /// <summary>Whose game has crashed meets nobody, though his line stays open for a while.</summary>
    static (int All, int Awake) CountPlayers()
    {
        var (all, awake) = (0, 0);
        for (var i = 0; i < NetworkManager.Connections.Count; i++)
        {
            if (NetworkManager.Connections[i] is not { IsOpen: true, IsAuthenticated: true } player)
                continue;
            all++;
            awake += player.SeemsDead ? 0 : 1;
        }

        return (all, awake);
    }

    void Meet()
    {
        if (_aloneSince is not { } since)
            return;

        var mode = Scenes.Find<GameModeBase>();
        if (Time.RealNow - since > SecondsToGather && IsUncontested(mode))
            SetUpNextMatch();
        else if (IsFight(mode))
            _aloneSince = null;
        else // Who goes before the first fight, and be it by a crash, leaves the other alone once more.
            _aloneSince = Time.RealNow;
    }

    /// <summary>Whoever was alone in it has fought nobody, and may have all but won. With bots he has a match to go on with.</summary>
    static bool IsUncontested(GameModeBase? mode) =>
        mode is { GameInProgress: true } && !mode.TeamPlayers.Any(fighter => fighter.IsBot);

    /// <summary>In LimitedZone the phase stays the last fight's until the next round.</summary>
    static bool IsFight(GameModeBase? mode) => mode is { RoundInProgress: true, CurrentPhase: GamePhase.Attack };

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
