namespace Zarvel.Engine;

/// <summary>The first byte of every reliable message. "id" is an object's packed network id.</summary>
enum MessageKind : byte
{
    /// <summary>One of the game's own messages: the hash of its type's name, then its fields.</summary>
    Message = 1,

    /// <summary>The scene's number in this session and its path; all objects of the scene follow in the same packet.</summary>
    Scene,

    /// <summary>The client has loaded the scene of this number and wants its player object.</summary>
    AddPlayer,

    /// <summary>id, whether it is placed in the scene, the hash of its place or template, its pose.</summary>
    Create,

    /// <summary>id, then each component's full state as a section.</summary>
    State,

    /// <summary>id, whether the receiver owns it.</summary>
    Start,

    /// <summary>id, whether the receiver owns it from now on.</summary>
    Authority,

    /// <summary>id, component, its changes.</summary>
    Delta,

    /// <summary>id.</summary>
    Despawn,

    /// <summary>id, component, call, arguments.</summary>
    Call,

    /// <summary>Ahead of a frame's messages: the sender's time. See <see cref="LineClock"/>.</summary>
    Clock,
}
