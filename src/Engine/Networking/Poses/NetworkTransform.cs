namespace Zarvel.Engine;

/// <summary>Sends its object's pose from the peer that drives it, and shows it smoothly on all others.</summary>
public sealed class NetworkTransform : NetworkComponent
{
    readonly PoseTimeline _timeline = new();
    readonly OutgoingPoses _outgoing = new();
    PoseState? _toRelay;
    int _teleports;

    /// <summary>On the server: how often the driver had been put somewhere else as he last told where he is.</summary>
    int _heardTeleports;

    /// <summary>That number as the server sent him elsewhere, until he tells another.</summary>
    int? _outdated;

    /// <summary>The owning client drives the object; otherwise, and while it has no owner, the server does.</summary>
    public bool OwnerDecides { get; init; }

    /// <summary>A child whose local pose is replicated in place of this object's.</summary>
    public SceneObject? Target { get; init; }

    /// <summary>Replicates pitch and roll too, not only the yaw.</summary>
    public bool AllAxes { get; init; }

    internal bool Drives => IsServer && !(OwnerDecides && Connection is { IsLocal: false }) || OwnerDecides && HasAuthority;
    internal double PlaybackDelay => _timeline.Late;
    internal bool Moves => _timeline.Moves;

    internal PastPoses[] Past { get; private set; } = [];

    SceneObject Moved => Target ?? SceneObject;

    /// <summary>
    /// A server with guests keeps in mind where these parts of the object were, to judge commands by what their sender saw.
    /// </summary>
    public void Remember(IEnumerable<SceneObject> parts) => Past = [.. parts.Select(part => new PastPoses(part))];

    /// <summary>The driver has put the object somewhere else: the others jump there instead of gliding.</summary>
    public void Teleported() => _teleports = (_teleports + 1) & 15;

    /// <summary>
    /// The server sends the driver somewhere. All others take him to be there from now on,
    /// and what he tells of his old place before he has heard of it counts no longer.
    /// </summary>
    public void SendTo(Vector3 position)
    {
        if (NotServer())
            return;

        Moved.LocalPosition = position;
        Teleported();
        _outdated = _heardTeleports;
        _toRelay = _timeline.Jump(new Pose(position, Moved.LocalRotation), Time.RealNow);
    }

    protected override void OnStartServer() => Object!.Session.Poses.Add(this);

    protected override void OnStartClient() => Object!.Session.Poses.Add(this);

    protected override void WriteState(WireWriter writer, bool full)
    {
        base.WriteState(writer, full);
        if (full)
            Capture().Write(writer, AllAxes);
    }

    protected override void ReadState(WireReader reader, bool full)
    {
        base.ReadState(reader, full);
        if (!full)
            return;

        var state = PoseState.Read(reader, AllAxes);
        Apply(new Pose(state.Position, Quaternion.Euler(state.Angles)));
    }

    internal void Receive(PoseState state, Connection from)
    {
        if (Drives || (IsServer && from != Connection))
            return;

        var isNews = _outdated != state.Teleports && _timeline.Add(state, Time.RealNow, 1 / App.Current.Rate);
        if (!isNews || !IsServer)
            return;

        _outdated = null;
        _heardTeleports = state.Teleports;
        _toRelay = state;
    }

    internal void Show()
    {
        if (Drives)
            _timeline.Clear();
        else if (!_timeline.IsEmpty)
            Apply(_timeline.Advance(Time.RealNow, Time.RealDelta));
    }

    /// <summary>What this peer sends now: its own state, or on the server the owner's newest, with the owner's time.</summary>
    internal PoseState? TakeOutgoing()
    {
        var relayed = _toRelay;
        _toRelay = null;
        return Drives ? _outgoing.Pick(Capture()) : relayed;
    }

    PoseState Capture() => new(PoseState.TicksAt(Time.RealNow), _teleports, 0, Moved.LocalPosition, Moved.LocalAngles);

    void Apply(Pose pose)
    {
        Moved.LocalPosition = pose.Position;
        Moved.LocalRotation = pose.Rotation;
    }
}
