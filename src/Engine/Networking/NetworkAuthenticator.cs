namespace Zarvel.Engine;

/// <summary>Decides who may join; it sits on the network manager's object. Until it accepts, only its own messages pass.</summary>
public abstract class NetworkAuthenticator : Component
{
    protected NetworkManager Manager => Get<NetworkManager>()!;

    protected virtual void OnStartServer() { }

    protected virtual void OnStopServer() { }

    /// <summary>On the server: a connection has opened.</summary>
    protected virtual void OnServerAuthenticate(Connection connection) { }

    protected virtual void OnStartClient() { }

    protected virtual void OnStopClient() { }

    /// <summary>On the client: the connection has opened.</summary>
    protected abstract void OnClientAuthenticate();

    protected static void ServerAccept(Connection connection) => NetworkSession.Current.Server?.Accept(connection);

    protected static void ServerReject(Connection connection) => connection.Disconnect();

    protected static void ClientAccept() => NetworkSession.Current.Client?.Accept();

    protected static void ClientReject(string why) => NetworkManager.Disconnect(why);

    internal void Greet(Connection connection) => OnServerAuthenticate(connection);

    internal void Introduce() => OnClientAuthenticate();

    internal void Notify(NetworkMoment moment)
    {
        switch (moment)
        {
            case NetworkMoment.StartServer:
                OnStartServer();
                break;
            case NetworkMoment.StopServer:
                OnStopServer();
                break;
            case NetworkMoment.StartClient:
                OnStartClient();
                break;
            case NetworkMoment.StopClient:
                OnStopClient();
                break;
        }
    }
}
