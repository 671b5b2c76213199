namespace Zarvel.Game.Network;

/// <summary>On a dedicated server: sets up a fresh match when the old one is over, or its last player has left.</summary>
/// <remarks>Modes without a summary start their next game by themselves.</remarks>
public sealed class MatchRotation : BusComponent, IFrameStep
{
    // Time for the players to leave for their summary.
    const float SecondsAfterTheEnd = 10;

    [Inject] DedicatedServerNetworkManager _networkManager = null!;
    bool _hadPlayers;

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e)
    {
        if (Scenes.Find<GameModeBase>() is { EndsWithSummary: true })
            this.RunAfter(SecondsAfterTheEnd, GoOn, realtime: true);
    }

    public void FrameStep()
    {
        var hasPlayers = false;
        for (var i = 0; i < NetworkManager.Connections.Count; i++)
            hasPlayers |= NetworkManager.Connections[i].IsAuthenticated;

        if (_hadPlayers && !hasPlayers)
            SetUpNextMatch();
        _hadPlayers = hasPlayers;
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
        if (NetworkManager.IsServer)
            _networkManager.ChangeScene(_networkManager.OnlineScene);
    }
}
