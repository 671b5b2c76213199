using System.Net;
using System.Net.Sockets;

namespace Zarvel.Testing;

/// <summary>A bad line between one client and a server on this machine: it delays, loses, doubles and reorders datagrams.</summary>
/// <param name="delay">Seconds each way; up to a quarter more is added at random.</param>
/// <param name="loss">The share that is lost each way; a fifth of that share arrives twice.</param>
public sealed class LossyRelay(int serverPort, float delay, float loss, int seed = 1) : IDisposable
{
    readonly UdpClient _socket = new(new IPEndPoint(IPAddress.Loopback, 0));
    readonly IPEndPoint _server = new(IPAddress.Loopback, serverPort);
    readonly PriorityQueue<(byte[] Data, IPEndPoint To), double> _underWay = new();
    readonly Random _random = new(seed);
    IPEndPoint? _client;
    double _now;
    double _pausedUntil;

    /// <summary>Where the client connects to.</summary>
    public ushort Port => (ushort)((IPEndPoint)_socket.Client.LocalEndPoint!).Port;

    public int Lost { get; private set; }

    public long BytesFromServer { get; private set; }

    /// <summary>Holds everything back for a while, as a wireless line does, and then lets it all go at once.</summary>
    public void Pause(float seconds) => _pausedUntil = _now + seconds;

    public void Step(float seconds)
    {
        while (_socket.Available > 0)
        {
            IPEndPoint? from = null;
            var data = _socket.Receive(ref from);
            if (from.Equals(_server))
                BytesFromServer += data.Length;
            else
                _client = from;

            var fate = _random.NextDouble();
            var copies = fate < loss ? 0 : fate > 1 - loss / 5 ? 2 : 1;
            if (copies == 0)
                Lost++;
            for (; copies > 0; copies--)
                _underWay.Enqueue((data, from.Equals(_server) ? _client! : _server), _now + delay * (1 + _random.NextDouble() / 4));
        }

        _now += seconds;
        while (_now >= _pausedUntil && _underWay.TryPeek(out var datagram, out var due) && due <= _now)
            _socket.Send(_underWay.Dequeue().Data, datagram.To);
    }

    public void Dispose() => _socket.Dispose();
}
