namespace Zarvel.Engine;

/// <summary>A property whose value the server sends to all clients; its setter is <c>set => Set(ref field, value)</c>.</summary>
/// <param name="hook">A method (old, new) that hears of changes on clients, a host's included.</param>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SyncedAttribute(string? hook = null) : Attribute
{
    public string? Hook => hook;
}

/// <summary>A method whose body runs on other peers; its first line is <c>if (Sent(its, arguments)) return;</c>.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class RemoteCallAttribute : Attribute;

/// <summary>Called on the owning client, runs on the server.</summary>
public sealed class CommandAttribute : RemoteCallAttribute
{
    /// <summary>Every client may call it; <see cref="NetworkComponent.Sender"/> says who did.</summary>
    public bool AnyClient { get; init; }
}

/// <summary>Called on the server, runs on every client, a host's included.</summary>
public sealed class ToAllAttribute : RemoteCallAttribute;

/// <summary>Called on the server, runs on the owner's client, or on that of a first parameter <c>Connection? target</c>.</summary>
public sealed class ToOneAttribute : RemoteCallAttribute;
