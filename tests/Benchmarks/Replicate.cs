namespace Zarvel.Benchmarks;

/// <summary>One frame of a server and of its clients over real sockets: eight bodies that run, change a variable and make a call.</summary>
[MemoryDiagnoser]
public class Replicate : IDisposable
{
    const int Bodies = 8;

    static readonly Template Body = new("Body", () => new SceneObject("Body") { new NetworkTransform(), new Runner() });

    readonly TestNetwork _network = new();

    /// <summary>With none, the server is a host by itself.</summary>
    [Params(0, 1, 7)]
    public int RemoteClients { get; set; }

    [GlobalSetup]
    public void Connect()
    {
        var host = AddPeer(port: 0);
        host.StartHost();
        for (var i = 0; i < Bodies; i++)
            NetworkManager.Spawn(Body);

        var port = (ushort)host.ListeningPort!.Value;
        var connections = NetworkManager.Connections;
        for (var i = 0; i < RemoteClients; i++)
            AddPeer(port).StartClient();
        _network.RunUntil(() => connections.Count > RemoteClients);
        _network.Run(1);
    }

    [GlobalCleanup]
    public void Dispose()
    {
        _network.Dispose();
        GC.SuppressFinalize(this);
    }

    [Benchmark]
    public void FrameOfAllPeers() => _network.Step();

    NetworkManager AddPeer(ushort port)
    {
        _network.Add(new TestApp());
        var manager = new NetworkManager { SpawnableTemplates = [Body] };
        Scenes.Active.Add(new SceneObject("Network") { manager, new UdpTransport { Port = port } });
        return manager;
    }

    sealed class Runner : NetworkComponent, IFrameStep
    {
        Vector3 _lastTarget;

        [Synced] int Steps { get; set => Set(ref field, value); }

        public void FrameStep()
        {
            if (!IsServer)
                return;

            Steps++;
            SceneObject.Position = new Vector3(MathF.Sin(Steps * 0.05f) * 5, 0, NetId);
            Shoot(_lastTarget + Vector3.UnitX);
        }

        [ToAll]
        void Shoot(Vector3 target)
        {
            if (Sent(target))
                return;
            _lastTarget = target;
        }
    }
}
