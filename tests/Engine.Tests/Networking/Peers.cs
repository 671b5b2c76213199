namespace Zarvel.Engine.Tests;

/// <summary>A networked thing that writes down all that happens to it.</summary>
public sealed class Probe : NetworkComponent
{
    public static readonly Template Template = new("Probe", () =>
    {
        var probe = new SceneObject("Probe") { new Probe() };
        probe.Add(new NetworkTransform { OwnerDecides = true }).Remember([probe]);
        return probe;
    });

    public readonly SyncedDictionary<string, uint> Table = new();

    public List<string> Heard { get; } = [];
    public List<int> Counted { get; } = [];

    /// <summary>On the server, where its owner said that he saw something, and where it is as seen by him.</summary>
    public List<(Vector3 Claimed, Vector3 Found)> Sights { get; } = [];

    [Synced(nameof(SyncHealth))] public float Health { get; set => Set(ref field, value); } = 100;
    [Synced(nameof(SyncFriend))] public Probe? Friend { get; set => Set(ref field, value); }

    public void SyncHealth(float old, float health)
    {
        Health = health;
        Heard.Add($"health {health}");
    }

    [ToAll]
    public void Hit()
    {
        if (Sent())
            return;
        Heard.Add($"hit at {Health}");
    }

    [ToAll]
    public void Count(int number)
    {
        if (Sent(number))
            return;
        Counted.Add(number);
    }

    [ToOne]
    public void Whisper(Connection? target, string text)
    {
        if (Sent(text, to: target))
            return;
        Heard.Add(text);
    }

    [Command]
    public void Heal(float amount)
    {
        if (Sent(amount))
            return;
        Health += amount;
    }

    [Command(AnyClient = true)]
    public void Echo(int[] numbers, DayOfWeek day)
    {
        if (Sent(numbers, day))
            return;
        Whisper(Sender, $"{numbers.Sum()} on {day}");
    }

    [Command]
    public void See(uint thing, Vector3 place)
    {
        if (Sent(thing, place))
            return;
        using var past = NetworkManager.AsSeenBy(Connection);
        Sights.Add((place, NetworkManager.Find(thing)!.Position));
    }

    protected override void OnStartServer() => Heard.Add("server");
    protected override void OnStartClient() => Heard.Add("client");
    protected override void OnStartAuthority() => Heard.Add("mine");
    protected override void OnStopAuthority() => Heard.Add("not mine");
    protected override void OnStarted() => Heard.Add($"start with {Health}");
    protected override void OnDestroyed() => Heard.Add("destroyed");

    void SyncFriend(Probe? old, Probe? friend) => Heard.Add($"friend {friend?.NetId}");
}

/// <summary>An app with a network manager; its player object is a probe, and so is the one object of its two scenes.</summary>
public sealed class TestPeer : TestApp
{
    public TestPeer(NetworkAuthenticator? authenticator = null, params Template[] spawnable)
    {
        Scenes.Register("Scenes/Yard", scene => scene.Add(new SceneObject("Placed") { new Probe() }));
        Scenes.Register("Scenes/Other", scene => scene.Add(new SceneObject("Placed") { new Probe() }));
        Scenes.Register("Scenes/Menu", _ => { });
        Manager = new NetworkManager
        {
            OnlineScene = "Scenes/Yard", OfflineScene = "Scenes/Menu", PlayerTemplate = Probe.Template, SpawnableTemplates = [.. spawnable],
        };
        var root = new SceneObject("Network") { Manager, new UdpTransport() };
        if (authenticator is not null)
            root.Add(authenticator);
        Scenes.Active.Add(root).Keep();
    }

    public NetworkManager Manager { get; }
    public int Port => Do(() => Manager.ListeningPort!.Value);
    public string Scene => Do(() => Scenes.Active.Name);
    public List<Probe> Probes => Do(() => Scenes.FindAll<Probe>());
    public Probe Placed => Probes.Single(probe => probe.SceneObject.Name == "Placed");
    public Probe? Own => Probes.Find(probe => probe.HasAuthority);

    public Probe Twin(Probe other) => Probes.Single(probe => probe.NetId == other.NetId);

    public TestPeer Join(int port)
    {
        Manager.Get<UdpTransport>()!.Port = (ushort)port;
        Do(Manager.StartClient);
        return this;
    }
}

/// <summary>A host whose client is in, and whoever joins it.</summary>
public sealed class Peers : TestNetwork
{
    public Peers()
    {
        Host = Add(new TestPeer());
        Host.Do(Host.Manager.StartHost);
        Step(2);
    }

    public TestPeer Host { get; }

    public TestPeer Join(int? port = null)
    {
        var client = Add(new TestPeer()).Join(port ?? Host.Port);
        RunUntil(() => client.Own is not null);
        return client;
    }
}
