namespace Zarvel.Game.Network;

/// <summary>A client says who it is when its connection opens; the server keeps that user with the connection, or sends it away.</summary>
public sealed class PlayerAuthenticator : NetworkAuthenticator
{
    public const byte Accepted = 100;
    public const byte Rejected = 200;

    // Disconnecting throws away what is unsent, so the answer gets a moment to arrive.
    const float SecondsBeforeDisconnect = 1;

    const float SecondsUntilADeadLineShows = 3;

    // Who has asked, and is neither in nor out yet.
    readonly HashSet<Connection> _connectionsPending = [];

    public readonly record struct AuthRequestMessage(User? UserCredentials);

    public readonly record struct AuthResponseMessage(byte Code, string? Message);

    protected override void OnStartServer() =>
        Manager.OnServerMessage<AuthRequestMessage>(OnAuthRequestMessage, beforeAuthentication: true);

    protected override void OnStopServer() => Manager.RemoveServerHandler<AuthRequestMessage>();

    protected override void OnStartClient() =>
        Manager.OnClientMessage<AuthResponseMessage>(OnAuthResponseMessage, beforeAuthentication: true);

    protected override void OnStopClient() => Manager.RemoveClientHandler<AuthResponseMessage>();

    protected override void OnClientAuthenticate() =>
        NetworkManager.ServerConnection?.Send(new AuthRequestMessage(UserRepresentation.Instance.User));

    void OnAuthRequestMessage(Connection connection, AuthRequestMessage request)
    {
        // A second request of an accepted client would swap its identity in the middle of a match.
        if (connection.IsAuthenticated || _connectionsPending.Contains(connection))
            return;

        if (request.UserCredentials is not { } user || !IsValid(user))
            Reject(connection, "Invalid Credentials");
        else if (!connection.IsLocal && IsPlayingAlready(user))
            Run(AcceptWhenAlone(connection, user));
        else
            Accept(connection, user);
    }

    /// <summary>His game may have crashed a moment ago, and only some silence tells that its line is dead.</summary>
    IEnumerator<Wait> AcceptWhenAlone(Connection connection, User user)
    {
        _connectionsPending.Add(connection);
        var latest = Time.RealNow + SecondsUntilADeadLineShows;
        while (LineOf(user) is { IsLocal: false, SeemsDead: false } && Time.RealNow < latest)
            yield return Wait.Frame;

        _connectionsPending.Remove(connection);
        if (!connection.IsOpen)
            yield break;
        if (IsPlayingAlready(user))
            Reject(connection, "You are in this match already; give a second window its own --data folder");
        else
            Accept(connection, user);
    }

    static bool IsValid(User user) =>
        user is { Id.Length: > 0 } && User.IsName(user.UserName)
        && new[] { user.Id, user.CharacterId, user.PlayFabEntityKey?.Id, user.PlayFabEntityKey?.Type }
            .All(id => id is null || (id.Length <= User.MaxIdLength && User.IsOneLine(id)));

    /// <summary>Kills, money and the summary go by the user's id, so no two in a match may share one.</summary>
    static bool IsPlayingAlready(User user) =>
        LineOf(user) is { SeemsDead: false }
        || (NetworkManager.IsClient && UserRepresentation.Instance.User.Id == user.Id)
        || Scenes.FindAll<BotRuntimeIdentity>().Exists(bot => bot.UserIdentity?.Id == user.Id);

    static Connection? LineOf(User user) =>
        NetworkManager.Connections.FirstOrDefault(line => line.IsOpen && (line.AuthenticationData as User)?.Id == user.Id);

    void Reject(Connection connection, string why)
    {
        _connectionsPending.Add(connection);
        connection.Send(new AuthResponseMessage(Rejected, why));
        Run(DelayedDisconnect(connection, SecondsBeforeDisconnect));
    }

    static void Accept(Connection connection, User user)
    {
        LineOf(user)?.Disconnect();
        connection.Send(new AuthResponseMessage(Accepted, "Success"));
        connection.AuthenticationData = user;
        Log.Info($"PlayerAuthenticator OnAuthRequestMessage-> {user.UserName} ");
        ServerAccept(connection);
    }

    IEnumerator<Wait> DelayedDisconnect(Connection connection, float seconds)
    {
        yield return Wait.Seconds(seconds);
        ServerReject(connection);
        yield return Wait.Frame;
        _connectionsPending.Remove(connection);
    }

    static void OnAuthResponseMessage(AuthResponseMessage response)
    {
        if (response.Code == Accepted)
        {
            ClientAccept();
            return;
        }

        Log.Error($"Authentication Response: {response.Message}");
        ClientReject(response.Message ?? "");
    }
}
