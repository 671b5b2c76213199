namespace Zarvel.Engine;

/// <summary>What the network knows of one spawned object; it is added to the object when that is spawned.</summary>
sealed class NetworkObject : Component
{
    public required NetworkSession Session { get; init; }
    public required uint NetId { get; init; }
    public required NetworkComponent[] Components { get; init; }

    /// <summary>The hash of its template's name or, when it is placed, of its place in the scene.</summary>
    public required uint Origin { get; init; }

    public required bool Placed { get; init; }
    public NetworkServer? Server { get; init; }
    public NetworkClient? Client { get; init; }
    public Connection? Owner { get; set; }

    /// <summary>The connection whose end takes the object along: its owner, or the last one it had.</summary>
    public Connection? Keeper { get; set; }

    public bool Spawned { get; set; } = true;

    /// <summary>Its first state went out, so clients can make sense of its calls.</summary>
    public bool Announced { get; set; }

    public bool HasAuthority { get; private set; }

    bool _clientStarted;

    public void Bind()
    {
        for (var i = 0; i < Components.Length; i++)
        {
            Components[i].Object = this;
            Components[i].Index = checked((byte)i);
            Components[i].Schema.Bind(Components[i]);
        }
    }

    public NetworkComponent At(byte index) =>
        index < Components.Length ? Components[index] : throw new WireException($"{SceneObject.Name} has no component {index}.");

    public void StartClient(bool mine)
    {
        if (_clientStarted)
            throw new WireException($"{SceneObject.Name} was started twice.");

        _clientStarted = true;
        Notify(NetworkMoment.StartClient);
        SetAuthority(mine);
    }

    public void StopClient()
    {
        if (!_clientStarted)
            return;

        _clientStarted = false;
        SetAuthority(false);
        Notify(NetworkMoment.StopClient);
    }

    public void SetAuthority(bool mine)
    {
        if (HasAuthority == mine)
            return;

        HasAuthority = mine;
        if (mine)
            (SceneObject.OwnContext ?? SceneObject.Scene.Context).InjectForOwner(SceneObject);
        Notify(mine ? NetworkMoment.StartAuthority : NetworkMoment.StopAuthority);
    }

    public void Notify(NetworkMoment moment)
    {
        foreach (var component in Components)
        {
            try
            {
                component.Notify(moment);
            }
            catch (Exception error)
            {
                Log.Exception(error, SceneObject);
            }
        }
    }

    /// <summary>The object's end on this peer.</summary>
    public void Remove()
    {
        Spawned = false;
        StopClient();
        Session.Objects.Remove(this);
        if (!Placed)
            SceneObject.Destroy();
    }

    protected override void OnDestroyed()
    {
        if (Server is { Active: true })
            Server.World.Despawn(this);
        else
            Remove();
    }
}
