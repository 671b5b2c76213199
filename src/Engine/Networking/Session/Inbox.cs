namespace Zarvel.Engine;

/// <summary>Messages that wait for the receive stage. Handlers may add more while one is being read.</summary>
sealed class Inbox
{
    readonly WireWriter _messages = new();
    readonly WireReader _frames = new();
    int _read;

    public int Count { get; private set; }
    public int Size => _messages.Length - _read;

    public void Add(ReadOnlySpan<byte> message)
    {
        _messages.WriteSection(message);
        Count++;
    }

    /// <summary>Takes a packet's messages apart; throws when a length lies or there are too many.</summary>
    public void AddPacket(Bytes packet, int maxMessages)
    {
        for (_frames.Open(packet); _frames.Remaining > 0; maxMessages--)
        {
            if (maxMessages == 0)
                throw new WireException("A packet holds too many messages.");
            Add(_frames.ReadSection().Span);
        }
    }

    /// <summary>The oldest message; its bytes stay as they are until <see cref="Compact"/>.</summary>
    public Bytes Take()
    {
        var message = _frames.Open(new Bytes(_messages.Written.Segment[_read..])).ReadSection();
        _read = _messages.Length - _frames.Remaining;
        Count--;
        return message;
    }

    public void Compact()
    {
        _messages.RemoveFirst(_read);
        _read = 0;
    }
}
