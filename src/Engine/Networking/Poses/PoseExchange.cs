namespace Zarvel.Engine;

/// <summary>The unreliable packets: states in a row, each behind its object's id and its component's index.</summary>
sealed class PoseExchange(NetworkSession session)
{
    // Beside the index, so that the state of an unknown object can be skipped.
    const byte AllAxesBit = 0x80;

    readonly List<NetworkTransform> _transforms = [];
    readonly WireWriter _writer = new();
    readonly WireReader _reader = new();

    /// <summary>The least by which anything that moves is shown late here.</summary>
    public double PlaybackDelay { get; private set; } = PoseTimeline.MinDelay;

    public Hindsight Hindsight => field ??= new Hindsight(_transforms);

    public void Add(NetworkTransform transform)
    {
        if (transform.Index >= AllAxesBit)
            throw new InvalidOperationException($"Put the NetworkTransform among the first {AllAxesBit} networked components.");
        if (!_transforms.Contains(transform))
            _transforms.Add(transform);
    }

    public void Receive(Connection from, Bytes packet)
    {
        for (_reader.Open(packet); _reader.Remaining > 0;)
        {
            var spawned = session.Objects.Find(_reader.ReadPacked());
            var index = _reader.ReadByte();
            var state = PoseState.Read(_reader, allAxes: index >= AllAxesBit);
            if (spawned is null)
                continue;

            var transform = spawned.At((byte)(index % AllAxesBit)) as NetworkTransform;
            (transform ?? throw new WireException("A pose was sent to a component that has none.")).Receive(state, from);
        }
    }

    public void Show()
    {
        _transforms.RemoveAll(static transform => !transform.Object!.Spawned);
        double? least = null;
        foreach (var transform in _transforms)
        {
            transform.Show();
            if (transform.Moves)
                least = Math.Min(least ?? transform.PlaybackDelay, transform.PlaybackDelay);
        }

        PlaybackDelay = Math.Max(least ?? 0, PoseTimeline.MinDelay);
    }

    public void Send()
    {
        if (session.Server is { Connections: [] or [{ IsLocal: true }] })
            return;

        foreach (var transform in _transforms)
        {
            if (!transform.Object!.Spawned)
                continue;
            if (transform.TakeOutgoing() is { } state)
                Send(transform, state);
            if (session.Server is not null)
                Array.ForEach(transform.Past, static part => part.Remember());
        }
    }

    void Send(NetworkTransform transform, PoseState state)
    {
        _writer.Clear();
        _writer.WritePacked(transform.NetId);
        _writer.WriteByte((byte)(transform.Index | (transform.AllAxes ? AllAxesBit : 0)));
        state.Write(_writer, transform.AllAxes);
        if (session.Server is not { Connections: var clients })
        {
            session.Client?.Connection?.QueuePose(_writer);
            return;
        }

        var driver = transform.OwnerDecides ? transform.Connection : null;
        for (var i = 0; i < clients.Count; i++)
        {
            if (clients[i] is { InWorld: true, IsLocal: false } client && client != driver)
                client.QueuePose(_writer);
        }
    }
}
