using LiteNetLib;

namespace Zarvel.Engine;

/// <summary>One end of the line between a server and a client. A host's two ends hand each other bytes without a socket.</summary>
public sealed class Connection
{
    // The transport refuses unreliable packets of about a kilobyte.
    const int MaxPosePacket = 950;

    const float MillisecondsOfADeadLine = 2500;

    readonly WireWriter _reliable = new();
    readonly WireWriter _poses = new();
    readonly NetworkSession _session;
    readonly LiteNetPeer? _peer;
    Connection? _otherEnd;

    internal Connection(NetworkSession session, LiteNetPeer? peer)
    {
        _session = session;
        _peer = peer;
        Clock = new LineClock(session.Poses);
    }

    /// <summary>Between a host's server and its own client.</summary>
    public bool IsLocal => _peer is null;

    public bool IsOpen { get; private set; } = true;
    public bool IsAuthenticated { get; internal set; }

    /// <summary>What the authenticator learned about the client.</summary>
    public object? AuthenticationData { get; set; }

    /// <summary>On the server, the object that stands for this client.</summary>
    public SceneObject? Player { get; internal set; }

    public float RoundTripSeconds => (float)Clock.UsualRoundTrip;

    /// <summary>Silent, though a living line carries a packet a second: its game has crashed, and its player may come back at once.</summary>
    public bool SeemsDead => _peer is { TimeSinceLastPacket: > MillisecondsOfADeadLine };

    /// <summary>The client was sent the current scene with all its objects, and hears of every change to them.</summary>
    internal bool InWorld { get; set; }

    internal bool AskedForPlayer { get; set; }
    internal int MessagesThisFrame { get; set; }
    internal float SecondsUnauthenticated { get; set; }

    /// <summary>How many of its commands have ended in a logged error.</summary>
    internal int FaultyCommands { get; set; }

    internal Inbox Inbox { get; } = new();

    internal LineClock Clock { get; }

    public void Send<T>(T message)
    {
        var writer = _session.Begin(MessageKind.Message);
        writer.WriteUInt(MessageHandlers.IdOf<T>());
        writer.Write(message);
        Queue(writer);
    }

    /// <summary>Closes the line at once, whatever is still unsent. Both sides take notice in their next receive stage.</summary>
    public void Disconnect()
    {
        if (!IsOpen)
            return;

        IsOpen = false;
        InWorld = false;
        _peer?.Disconnect();
        _otherEnd?.Disconnect();
    }

    public override string ToString() => _peer?.ToString() ?? "the host";

    internal static (Connection AtServer, Connection AtClient) LocalPair(NetworkSession session)
    {
        var (atServer, atClient) = (new Connection(session, null), new Connection(session, null));
        (atServer._otherEnd, atClient._otherEnd) = (atClient, atServer);
        return (atServer, atClient);
    }

    /// <summary>Honest peers run the same build, so one malformed message is proof enough. On a host it is a bug of ours.</summary>
    internal void Refuse(WireException fault)
    {
        if (IsLocal)
        {
            Log.Exception(fault);
            return;
        }

        Log.Warning($"Dropped {this}: {fault.Message}");
        Disconnect();
    }

    internal void TurnAway(UdpSocket.Refusal why)
    {
        _peer?.Disconnect([(byte)why]);
        Disconnect();
    }

    internal void Queue(WireWriter message)
    {
        if (!IsOpen)
            return;

        if (_otherEnd is not null)
        {
            _otherEnd.Inbox.Add(message.Written.Span);
            return;
        }

        if (_reliable.Length == 0)
            Clock.Write(_reliable);
        _reliable.WriteSection(message.Written.Span);
    }

    internal void QueuePose(WireWriter pose)
    {
        if (_poses.Length + pose.Length > MaxPosePacket)
            Flush(_poses, DeliveryMethod.Unreliable);
        _poses.WriteRaw(pose.Written.Span);
    }

    /// <summary>One reliable packet a frame: the frame arrives whole or not yet, and few packets wait for a resend.</summary>
    internal void Flush()
    {
        Flush(_reliable, DeliveryMethod.ReliableOrdered);
        Flush(_poses, DeliveryMethod.Unreliable);
    }

    void Flush(WireWriter packet, DeliveryMethod method)
    {
        try
        {
            if (packet.Length > 0 && IsOpen)
                _peer?.Send(packet.Written.Span, method);
        }
        catch (TooBigPacketException)
        {
            Log.Error($"A frame of {packet.Length} bytes is too large to send; {this} is disconnected.");
            Disconnect();
        }

        packet.Clear();
    }
}
