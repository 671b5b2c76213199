namespace Zarvel.Engine;

/// <summary>A remote call while its arguments are being written.</summary>
readonly struct OutgoingCall(NetworkObject source, RemoteCall call, WireWriter message)
{
    /// <summary>None when this peer cannot send the call.</summary>
    public static OutgoingCall? Begin(NetworkComponent component, RemoteCall call)
    {
        if (component.Object is not { } source)
        {
            Log.Warning($"{call.Title} was called on an object that is not spawned.", component.SceneObject);
            return null;
        }

        // Routines and late steps outlive a despawn or the session's end by a moment; nobody is left to hear them.
        if (!source.Spawned)
            return null;

        if (call.IsCommand ? !component.IsClient : !component.IsServer)
        {
            Log.Error($"{call.Title} can only be sent by a {(call.IsCommand ? "client" : "server")}.", component.SceneObject);
            return null;
        }

        if (!call.IsCommand)
            source.Server!.World.SendChanges();

        var message = source.Session.Begin(MessageKind.Call, source);
        message.WriteByte(component.Index);
        message.WriteByte(call.Index);
        return new OutgoingCall(source, call, message);
    }

    public OutgoingCall With<T>(T argument)
    {
        message.Write(argument);
        return this;
    }

    public void Send(Connection? to)
    {
        if (call.IsCommand)
            source.Client!.Connection?.Queue(message);
        else if (!source.Announced)
            return;
        else if (call.Mark is ToAllAttribute)
            source.Server!.World.Broadcast(message);
        else if ((to ?? source.Owner) is { InWorld: true } receiver)
            receiver.Queue(message);
    }
}
