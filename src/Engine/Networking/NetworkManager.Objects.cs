namespace Zarvel.Engine;

// What any code may ask of the running network, without a reference to the manager.
public partial class NetworkManager
{
    public static bool IsServer => Session.Server is { Active: true };
    public static bool IsClient => Session.Client is { Active: true };

    /// <summary>The server's connections, accepted or not; empty elsewhere.</summary>
    public static IReadOnlyList<Connection> Connections => Session.Server?.Connections ?? [];

    /// <summary>The client's line to its server, once it is open.</summary>
    public static Connection? ServerConnection => Session.Client?.Connection;

    /// <summary>Ends this process's client as a lost line would, with a <see cref="Failure"/> that says why.</summary>
    public static void Disconnect(string why) => Session.Client?.Fail(why);

    public static SceneObject? Find(uint netId) => Session.Objects.Find(netId)?.SceneObject;

    /// <summary>
    /// Until it is disposed, everything on the server is where the client saw it when he sent the command in hand.
    /// None for who plays on this machine: he sees the present.
    /// </summary>
    public static IDisposable? AsSeenBy(Connection? client) =>
        client is { IsLocal: false } guest && IsServer ? Session.Poses.Hindsight.Of(guest) : null;

    /// <summary>Every client hangs up on an object outside the world, so a place that a peer names is asked about first.</summary>
    public static bool CanSpawnAt(Vector3 position) => PoseState.IsInWorld(position);

    /// <summary>An injected copy as every client will make it, to be set up before <see cref="Spawn(SceneObject, Connection?)"/>.</summary>
    public static SceneObject Create(Template template, Pose? at = null) => Scenes.Active.Context.Create(template, at: at);

    public static SceneObject Spawn(Template template, Pose? at = null, Connection? owner = null) => Spawn(Create(template, at), owner);

    /// <summary>Makes a template's copy appear on every client. Its server-start hooks run inside this call.</summary>
    public static SceneObject Spawn(SceneObject copy, Connection? owner = null)
    {
        if (copy.Template is not { } template)
            throw new InvalidOperationException($"{copy.Name} is no copy of a template, so clients could not make it.");
        if (copy.Get<NetworkObject>(inactive: true) is not null)
            throw new InvalidOperationException($"{copy.Name} was spawned before.");

        Server().World.Spawn(copy, template, owner);
        return copy;
    }

    /// <summary>Destroys the object on every peer; on a host once its own client has read the calls that were sent before.</summary>
    public static void Despawn(SceneObject spawned)
    {
        if (spawned.Get<NetworkObject>(inactive: true) is { Server: { Active: true } server } known)
            server.World.Despawn(known);
        else
            spawned.Destroy();
    }

    /// <summary>Hands the object to a client, or with none back to the server.</summary>
    public static void GiveAuthority(SceneObject spawned, Connection? owner) => Server().World.SetOwner(
        spawned.Get<NetworkObject>(inactive: true) ?? throw new InvalidOperationException($"Spawn {spawned.Name} before giving it away."),
        owner);

    /// <summary>The connection's old player object loses its authority before the new one gets it.</summary>
    public static void ReplacePlayer(Connection connection, SceneObject spawned)
    {
        if (connection.Player.Exists())
            GiveAuthority(connection.Player, null);

        connection.Player = spawned;
        GiveAuthority(spawned, connection);
    }

    static NetworkServer Server() => Session.Server ?? throw new InvalidOperationException("Only a running server can do this.");
}
