namespace Zarvel.Game.Network;

/// <summary>On a dedicated server: sets up a fresh match whenever the last player of the old one has left.</summary>
public sealed class MatchRotation : Component, IFrameStep
{
    [Inject] NewNetworkManager _networkManager = null!;
    bool _hadPlayers;

    public void FrameStep()
    {
        bool hasPlayers = false;
        for (int i = 0; i < NetworkManager.Connections.Count; i++)
            hasPlayers |= NetworkManager.Connections[i].IsAuthenticated;

        if (_hadPlayers && !hasPlayers && NetworkManager.IsServer)
            _networkManager.ChangeScene(_networkManager.OnlineScene);
        _hadPlayers = hasPlayers;
    }
}
