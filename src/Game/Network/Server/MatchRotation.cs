namespace Zarvel.Game.Network;

/// <summary>On a dedicated server: sets up a fresh match when the old one is over, or its last player has left.</summary>
public sealed class MatchRotation : BusComponent, IFrameStep
{
    // Time for the players to leave for their summary, where the mode has one. Who is still there is taken along.
    const float SecondsAfterTheEnd = 10;

    [Inject] DedicatedServerNetworkManager _networkManager = null!;
    bool _hadPlayers;

    [Subscribe]
    public void OnGameEnded(GameEndedEvent e) => this.RunAfter(SecondsAfterTheEnd, SetUpNextMatch, realtime: true);

    public void FrameStep()
    {
        var hasPlayers = false;
        for (var i = 0; i < NetworkManager.Connections.Count; i++)
            hasPlayers |= NetworkManager.Connections[i].IsAuthenticated;

        if (_hadPlayers && !hasPlayers)
            SetUpNextMatch();
        _hadPlayers = hasPlayers;
    }

    void SetUpNextMatch()
    {
        StopRoutines();
        if (NetworkManager.IsServer)
            _networkManager.ChangeScene(_networkManager.OnlineScene);
    }
}
