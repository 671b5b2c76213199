namespace Zarvel.Engine;

/// <summary>One side's handlers of the game's own messages, one for each type.</summary>
sealed class MessageHandlers
{
    readonly Dictionary<uint, (Action<Connection, WireReader> Run, bool BeforeAuthentication)> _handlers = [];

    public static uint IdOf<T>() => Wire.Hash(typeof(T).FullName!);

    public void Set<T>(Action<Connection, T> handler, bool beforeAuthentication)
    {
        _handlers[IdOf<T>()] = (Run, beforeAuthentication);

        void Run(Connection from, WireReader reader)
        {
            var message = reader.Read<T>();
            reader.ExpectEnd();
            handler(from, message);
        }
    }

    public void Remove<T>() => _handlers.Remove(IdOf<T>());

    /// <summary>False when nobody takes this message, or not from a connection that is not yet accepted.</summary>
    public bool Handle(Connection from, WireReader reader)
    {
        if (!_handlers.TryGetValue(reader.ReadUInt(), out var handler) || !(from.IsAuthenticated || handler.BeforeAuthentication))
            return false;

        handler.Run(from, reader);
        return true;
    }
}
