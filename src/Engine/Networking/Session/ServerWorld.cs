namespace Zarvel.Engine;

/// <summary>The server's objects, and what it tells its clients about them, in the order in which it happens.</summary>
sealed class ServerWorld(NetworkServer server, List<Connection> connections)
{
    readonly List<NetworkComponent> _changed = [];
    readonly WireWriter _state = new();
    uint _lastId;

    NetworkSession Session => server.Session;

    public void SpawnPlaced()
    {
        // All get their ids first, so that a server-start hook can name any of them.
        foreach (var placed in NetworkObjects.Placed().Select(entry => Register(entry.Value, entry.Key, placed: true, null)).ToArray())
            Start(placed);
    }

    public void Spawn(SceneObject sceneObject, Template template, Connection? owner) =>
        Start(Register(sceneObject, Wire.Hash(template.Name), placed: false, owner));

    public void Despawn(NetworkObject spawned)
    {
        if (!spawned.Spawned)
            return;

        spawned.Spawned = false;
        spawned.Notify(NetworkMoment.StopServer);
        SendChanges();
        Broadcast(Session.Begin(MessageKind.Despawn, spawned));

        // A host keeps the object until its own client reads the despawn; the calls sent before must still find it.
        if (!connections.Exists(connection => connection is { IsLocal: true, InWorld: true }))
            spawned.Remove();
    }

    public void DespawnKeptBy(Connection connection)
    {
        foreach (var spawned in Session.Objects.Snapshot())
        {
            if (spawned.Keeper != connection)
                continue;

            if (spawned.Placed)
                SetOwner(spawned, null);
            else
                Despawn(spawned);
        }
    }

    /// <summary>Ends all objects at once, the newest first, without waiting for a host's own queue.</summary>
    public void Clear()
    {
        foreach (var spawned in Enumerable.Reverse(Session.Objects.Snapshot()))
        {
            spawned.StopClient();
            Despawn(spawned);
            spawned.Remove();
        }
    }

    public void SetOwner(NetworkObject spawned, Connection? owner)
    {
        if (spawned.Owner == owner)
            return;

        SendChanges();
        Tell(spawned.Owner, mine: false);
        Tell(owner, mine: true);
        spawned.Owner = owner;
        spawned.Keeper = owner ?? spawned.Keeper;

        void Tell(Connection? connection, bool mine)
        {
            if (spawned.Announced && connection is { InWorld: true })
                connection.Queue(Ownership(MessageKind.Authority, spawned, mine));
        }
    }

    /// <summary>All creations, then all states, then all starts: a variable may name an object with a later id.</summary>
    public void Introduce(Connection newcomer)
    {
        SendChanges();
        var all = Array.FindAll(Session.Objects.Snapshot(), spawned => spawned.Spawned);
        if (!newcomer.IsLocal)
        {
            foreach (var spawned in all)
                newcomer.Queue(Creation(spawned));
            foreach (var spawned in all)
                newcomer.Queue(State(spawned));
        }

        foreach (var spawned in all)
            newcomer.Queue(Ownership(MessageKind.Start, spawned, spawned.Owner == newcomer));
        newcomer.InWorld = true;
    }

    public void Mark(NetworkComponent component)
    {
        if (component.AwaitsSending)
            return;

        component.AwaitsSending = true;
        _changed.Add(component);
    }

    /// <summary>Runs before every call and despawn too, so that clients see variables and calls in the server's own order.</summary>
    public void SendChanges()
    {
        var waiting = 0;
        for (var i = 0; i < _changed.Count; i++)
        {
            var component = _changed[i];
            if (component.Object!.Spawned && Time.RealNow < component.NextSync)
                _changed[waiting++] = component;
            else
                SendChanges(component);
        }

        _changed.RemoveRange(waiting, _changed.Count - waiting);
    }

    public void Broadcast(WireWriter message, bool remoteOnly = false)
    {
        foreach (var connection in connections)
        {
            if (connection.InWorld && !(remoteOnly && connection.IsLocal))
                connection.Queue(message);
        }
    }

    NetworkObject Register(SceneObject sceneObject, uint origin, bool placed, Connection? owner)
    {
        var spawned = new NetworkObject
        {
            Session = Session,
            Server = server,
            Client = Session.Client,
            NetId = ++_lastId,
            Components = NetworkObjects.ComponentsOf(sceneObject, placed),
            Origin = origin,
            Placed = placed,
            Owner = owner,
            Keeper = owner,
        };
        Session.Objects.Add(sceneObject, spawned);

        // Ahead of the server-start hooks, which may name the object in calls of others.
        Broadcast(Creation(spawned), remoteOnly: true);
        return spawned;
    }

    void Start(NetworkObject spawned)
    {
        spawned.Notify(NetworkMoment.StartServer);
        if (!spawned.Spawned)
            return;

        SendChanges();
        Broadcast(State(spawned), remoteOnly: true);
        spawned.Announced = true;
        foreach (var connection in connections)
        {
            if (connection.InWorld)
                connection.Queue(Ownership(MessageKind.Start, spawned, spawned.Owner == connection));
        }
    }

    void SendChanges(NetworkComponent component)
    {
        component.AwaitsSending = false;
        if (component.Object is { Announced: true } spawned)
        {
            var message = Session.Begin(MessageKind.Delta, spawned);
            message.WriteByte(component.Index);
            Save(component, message, full: false);
            Broadcast(message, remoteOnly: true);
            component.NextSync = Time.RealNow + component.SyncInterval;
        }

        component.ForgetChanges();
    }

    WireWriter Creation(NetworkObject spawned)
    {
        var message = Session.Begin(MessageKind.Create, spawned);
        message.WriteBool(spawned.Placed);
        message.WriteUInt(spawned.Origin);
        message.Write(spawned.SceneObject.Position);
        message.Write(spawned.SceneObject.Rotation);
        return message;
    }

    WireWriter State(NetworkObject spawned)
    {
        var message = Session.Begin(MessageKind.State, spawned);
        foreach (var component in spawned.Components)
        {
            _state.Clear();
            Save(component, _state, full: true);
            message.WriteSection(_state.Written.Span);
        }

        return message;
    }

    WireWriter Ownership(MessageKind kind, NetworkObject spawned, bool mine)
    {
        var message = Session.Begin(kind, spawned);
        message.WriteBool(mine);
        return message;
    }

    static void Save(NetworkComponent component, WireWriter writer, bool full)
    {
        try
        {
            component.Save(writer, full);
        }
        catch (Exception error)
        {
            Log.Exception(error, component.SceneObject);
        }
    }
}
