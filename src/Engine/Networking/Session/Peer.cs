namespace Zarvel.Engine;

/// <summary>What server and client have in common: a socket, and messages that are handled one by one and never trusted.</summary>
abstract class Peer(NetworkSession session, NetworkManager manager, bool strict)
{
    readonly WireReader _reader = new() { Strict = strict };

    public bool Active { get; private set; } = true;
    public NetworkSession Session => session;
    public NetworkManager Manager => manager;

    protected UdpSocket? Socket { get; set; }

    /// <summary>False while the scene that the next messages speak of is still loading.</summary>
    protected abstract bool ReadsMessages { get; }

    public virtual void Stop()
    {
        Active = false;
        Socket?.Close();
    }

    /// <summary>The socket has a new line to the other side.</summary>
    public abstract void Opened(Connection connection);

    /// <summary>A reliable packet came in.</summary>
    public abstract void Received(Connection from, Bytes packet);

    /// <summary>Handles the messages that wait now, not those that their handlers add. Returns how many.</summary>
    protected int HandleMessages(Connection from, int atMost)
    {
        var handled = 0;
        for (var waiting = Math.Min(from.Inbox.Count, atMost); handled < waiting && Active && from.IsOpen && ReadsMessages; handled++)
        {
            try
            {
                _reader.Open(from.Inbox.Take());
                Handle(from, (MessageKind)_reader.ReadByte(), _reader);
            }
            catch (WireException fault)
            {
                from.Refuse(fault);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }

        return handled;
    }

    protected abstract void Handle(Connection from, MessageKind kind, WireReader message);
}
