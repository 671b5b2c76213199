namespace Zarvel.Testing;

/// <summary>Hears one type of event on the current app's bus from now on.</summary>
public sealed class EventLog<T> : List<T>
{
    readonly Action<T>? _heard;

    /// <param name="heard">With it the events are handed on instead of being kept.</param>
    public EventLog(Action<T>? heard = null)
    {
        _heard = heard;
        Register(this);
    }

    [Subscribe]
    public void OnEvent(T message)
    {
        if (_heard is null)
            Add(message);
        else
            _heard(message);
    }
}
