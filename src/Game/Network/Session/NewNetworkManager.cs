namespace Zarvel.Game.Network;

/// <summary>The network manager of a player, who hosts a match or joins one.</summary>
public sealed class NewNetworkManager : GameNetworkManager
{
    public event Action? OnConnected;
    public event Action<int?>? OnDisconnected;

    protected override void OnClientConnect()
    {
        Log.Info("connected");
        OnConnected?.Invoke();
    }

    protected override void OnClientDisconnect()
    {
        Log.Info("disconnected");
        OnDisconnected?.Invoke(null);
    }
}
