using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

/// <summary>A component that exists on the server and on every client, with <c>[Synced]</c> properties and remote calls.</summary>
/// <example><code>
/// [Synced(nameof(OnHealth))] public float Health { get; private set => Set(ref field, value); } = 100;
///
/// [Command]
/// public void CmdHeal(float amount)
/// {
///     if (Sent(amount)) return;   // the caller's side ends here
///     Health += amount;
/// }
/// </code></example>
public abstract partial class NetworkComponent : Component
{
    ulong _marked;
    ulong _hooksRunning;

    /// <summary>The same on all peers and never used again; 0 until the object is spawned.</summary>
    public uint NetId => Object?.NetId ?? 0;

    /// <summary>On the server, the connection that owns this object; none for the server's own objects and on clients.</summary>
    public Connection? Connection => Object?.Owner;

    /// <summary>The object was spawned, and by a server that still runs in this process.</summary>
    public bool IsServer => Object?.Server is { Active: true };

    /// <summary>The object was spawned, and this process's client still runs.</summary>
    public bool IsClient => Object?.Client is { Active: true };

    /// <summary>This process's client owns the object. The server's own objects have authority nowhere, not even on a host.</summary>
    public bool HasAuthority => Object is { HasAuthority: true };

    /// <summary>The least time in seconds between two updates of the variables; 0 sends changes every frame.</summary>
    public float SyncInterval { get; init; }

    internal NetworkObject? Object { get; set; }
    internal byte Index { get; set; }
    internal bool AwaitsSending { get; set; }
    internal double NextSync { get; set; }
    internal ComponentSchema Schema => field ??= ComponentSchema.Of(GetType());

    /// <summary>Runs inside the spawning call; remote calls of this object reach nobody yet.</summary>
    protected virtual void OnStartServer() { }

    protected virtual void OnStopServer() { }

    protected virtual void OnStartClient() { }

    protected virtual void OnStopClient() { }

    protected virtual void OnStartAuthority() { }

    protected virtual void OnStopAuthority() { }

    /// <summary>Override to send state beyond the variables, after calling the base. A newcomer gets the full state.</summary>
    protected virtual void WriteState(WireWriter writer, bool full) => Schema.Write(this, writer, full ? null : _marked);

    protected virtual void ReadState(WireReader reader, bool full) => Schema.Read(this, reader, full);

    /// <summary>The setter of a <c>[Synced]</c> property. On a host the hook runs inside it, unless it is running already.</summary>
    protected void Set<T>(ref T storage, T value, [CallerMemberName] string name = "")
    {
        if (SyncedVariable<T>.Same(storage, value))
            return;

        var old = storage;
        storage = value;
        if (!IsServer)
            return;

        var variable = (SyncedVariable<T>)Schema.Variable(name);
        _marked |= variable.ChangeBit;
        MarkChanged();
        if (!IsClient || (_hooksRunning & variable.OwnBit) != 0)
            return;

        _hooksRunning |= variable.OwnBit;
        try
        {
            variable.RunHook(this, old, value);
        }
        finally
        {
            _hooksRunning &= ~variable.OwnBit;
        }
    }

    /// <summary>The first line of a server-only method: <c>if (NotServer()) return;</c>.</summary>
    protected bool NotServer([CallerMemberName] string name = "")
    {
        if (NetworkManager.IsServer)
            return false;

        Log.Warning($"Server function '{GetType().Name}.{name}' called when server was not active", SceneObject);
        return true;
    }

    internal void MarkChanged() => Object?.Server?.World.Mark(this);

    internal void Save(WireWriter writer, bool full) => WriteState(writer, full);

    internal void Load(WireReader reader, bool full) => ReadState(reader, full);

    internal void ForgetChanges()
    {
        _marked = 0;
        Schema.ForgetChanges(this);
    }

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
            case NetworkMoment.StartAuthority:
                OnStartAuthority();
                break;
            case NetworkMoment.StopAuthority:
                OnStopAuthority();
                break;
        }
    }
}

/// <summary>A point in a networked object's life of which its components are told.</summary>
enum NetworkMoment { StartServer, StopServer, StartClient, StopClient, StartAuthority, StopAuthority }
