using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using LiteNetLib;

namespace Zarvel.Engine;

/// <summary>LiteNetLib in manual mode: no threads, one poll and one flush a frame.</summary>
sealed class UdpSocket : ILiteNetEventListener
{
    // A poll is a call into the system, and a host without guests only waits for somebody to knock.
    const int FramesBetweenPollsAlone = 8;

    public enum Refusal : byte { Full = 1, OtherBuild = 2 }

    readonly LiteNetManager _library;
    readonly Peer _peer;
    uint? _fingerprint;

    /// <summary>A name server can take many seconds, which nobody should spend before a frozen picture.</summary>
    Task<IPAddress?>? _lookUp;
    (string Host, int Port) _server;

    // The library would write a console line for every stray datagram.
    static UdpSocket() => NetDebug.Logger = new SilentLogger();

    UdpSocket(Peer peer)
    {
        _peer = peer;
        _library = new LiteNetManager(this)
        {
            AutoRecycle = true,
            IPv6Enabled = false,
            MaxFragmentsCount = 256,
            MaxPacketPerManualReceive = 1024,

            // Nothing is sent while a frame lasts, and the frame that builds a scene is a long one on a slow machine.
            DisconnectTimeout = 15_000,
        };
    }

    public int Port => _library.LocalPort;

    uint Fingerprint => _fingerprint ??= _peer.Manager.Fingerprint;

    public static UdpSocket? Listen(NetworkServer server, string address, int port)
    {
        var socket = new UdpSocket(server);
        if (Resolve(address) is { } local && socket._library.StartInManualMode(local, IPAddress.IPv6Any, port))
            return socket;

        Log.Warning($"Cannot listen on {address}:{port}, so nobody else can join. Is the port taken?");
        return null;
    }

    public static UdpSocket Connect(NetworkClient client, string address, int port)
    {
        var socket = new UdpSocket(client) { _server = (address, port) };
        if (IPAddress.TryParse(address, out var known))
            socket.Knock(known);
        else
            socket._lookUp = Task.Run(() => Resolve(address));
        return socket;
    }

    public void Poll()
    {
        if (_lookUp is { IsCompleted: true } lookUp)
        {
            _lookUp = null;
            Knock(lookUp.GetAwaiter().GetResult());
        }

        var alone = _peer is NetworkServer && _library.ConnectedPeersCount == 0;
        if (_library.IsRunning && (!alone || Time.Frame % FramesBetweenPollsAlone == 0))
            _library.PollEvents();
    }

    // Time limits count the game's own steps: by the wall clock, a stall of this process would pass for the other side's silence.
    public void Flush()
    {
        if (_library.IsRunning)
            _library.ManualUpdate(Time.RealDelta * 1000);
    }

    public void Close()
    {
        _lookUp = null;
        _library.Stop();
    }

    void ILiteNetEventListener.OnConnectionRequest(LiteConnectionRequest request)
    {
        // A refusal without content would be silent, and the client would go on trying.
        if (_peer is not NetworkServer || request.Data.AvailableBytes != sizeof(uint) || request.Data.GetUInt() != Fingerprint)
            request.RejectForce([(byte)Refusal.OtherBuild]);
        else
            request.Accept();
    }

    void ILiteNetEventListener.OnPeerConnected(LiteNetPeer peer)
    {
        // The library's own resend delay of two round trips makes one lost packet hold up everything for half a second.
        (peer.ResendRttMultiplier, peer.ResendFixedDelay) = (0.3f, 15);

        // A delay of none would still wait whenever the clock is set back, and for a first second the library keeps to its own.
        if (App.Current.Setup.ResendsEveryFrame)
            (peer.ResendRttMultiplier, peer.ResendFixedDelay, ResendDelay(peer)) = (0, float.NegativeInfinity, float.NegativeInfinity);

        var connection = new Connection(_peer.Session, peer);
        peer.Tag = connection;
        try
        {
            _peer.Opened(connection);
        }
        catch (Exception error)
        {
            // The library would swallow it.
            Log.Exception(error);
        }
    }

    void ILiteNetEventListener.OnPeerDisconnected(LiteNetPeer peer, DisconnectInfo info)
    {
        // Who finds the server full is turned away on an open line.
        if (peer.Tag is not Connection connection || (_peer is NetworkClient && info.AdditionalData is { AvailableBytes: > 0 }))
            Fail($"{peer}", Explain(info));
        else
            connection.Disconnect();
    }

    void ILiteNetEventListener.OnNetworkReceive(LiteNetPeer peer, NetPacketReader reader, DeliveryMethod method)
    {
        if (peer.Tag is not Connection { IsOpen: true } from)
            return;

        try
        {
            var packet = new Bytes(reader.GetRemainingBytesSegment());
            if (method == DeliveryMethod.ReliableOrdered)
                _peer.Received(from, packet);
            else
                _peer.Session.Poses.Receive(from, packet);
        }
        catch (WireException fault)
        {
            from.Refuse(fault);
        }
    }

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_resendDelay")]
    static extern ref float ResendDelay(LiteNetPeer peer);

    void Knock(IPAddress? server)
    {
        var local = server is not null && IPAddress.IsLoopback(server) ? IPAddress.Loopback : IPAddress.Any;
        if (server is not null && _library.StartInManualMode(local, IPAddress.IPv6Any, 0))
            _library.Connect(new IPEndPoint(server, _server.Port), BitConverter.GetBytes(Fingerprint));
        else
            Fail($"{_server.Host}:{_server.Port}", "The server cannot be reached");
    }

    static string Explain(DisconnectInfo info) =>
        info.AdditionalData is not { AvailableBytes: > 0 } ? "The server does not answer"
        : (Refusal)info.AdditionalData.GetByte() == Refusal.Full ? "The server is full"
        : "The server runs another build of the game";

    void Fail(string server, string why)
    {
        Log.Error($"Cannot join {server}. {why}.");
        (_peer as NetworkClient)?.Fail(why);
    }

    static IPAddress? Resolve(string address)
    {
        try
        {
            return IPAddress.TryParse(address, out var parsed)
                ? parsed
                : Dns.GetHostAddresses(address, AddressFamily.InterNetwork).FirstOrDefault();
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            return null;
        }
    }

    sealed class SilentLogger : INetLogger
    {
        public void WriteNet(NetLogLevel level, string text, params object[] arguments) { }
    }
}
