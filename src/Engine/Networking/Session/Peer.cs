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

    /// <summary>Handles the messages that wait now, not those that their handlers add. False when there were none.</summary>
    protected bool HandleMessages(Connection from)
    {
        var handled = false;
        for (var left = from.Inbox.Count; left > 0 && Active && from.IsOpen && ReadsMessages; left--)
        {
            handled = true;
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
