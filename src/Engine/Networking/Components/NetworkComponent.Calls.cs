using System.Runtime.CompilerServices;

namespace Zarvel.Engine;

// The first line of every remote call. Where the method was called, Sent sends the arguments and answers true, also when sending
// was refused; where the call arrives, it answers false and the body runs. `to` stands before `name` so that a text argument is
// never taken for the name.
public abstract partial class NetworkComponent
{
    /// <summary>Inside a command on the server: the connection that sent it.</summary>
    protected internal Connection? Sender { get; internal set; }

    /// <summary>Set just before the network runs a body, and taken back by that body's first line.</summary>
    internal bool Arriving { get; set; }

    protected bool Sent(Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name), to);

    protected bool Sent<T1>(T1 a, Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name)?.With(a), to);

    protected bool Sent<T1, T2>(T1 a, T2 b, Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name)?.With(a).With(b), to);

    protected bool Sent<T1, T2, T3>(T1 a, T2 b, T3 c, Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name)?.With(a).With(b).With(c), to);

    protected bool Sent<T1, T2, T3, T4>(T1 a, T2 b, T3 c, T4 d, Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name)?.With(a).With(b).With(c).With(d), to);

    protected bool Sent<T1, T2, T3, T4, T5>(
        T1 a, T2 b, T3 c, T4 d, T5 e, Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name)?.With(a).With(b).With(c).With(d).With(e), to);

    protected bool Sent<T1, T2, T3, T4, T5, T6>(
        T1 a, T2 b, T3 c, T4 d, T5 e, T6 f, Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name)?.With(a).With(b).With(c).With(d).With(e).With(f), to);

    protected bool Sent<T1, T2, T3, T4, T5, T6, T7>(
        T1 a, T2 b, T3 c, T4 d, T5 e, T6 f, T7 g, Connection? to = null, [CallerMemberName] string name = "") =>
        !Arrived() && Send(Begin(name)?.With(a).With(b).With(c).With(d).With(e).With(f).With(g), to);

    bool Arrived()
    {
        var arrived = Arriving;
        Arriving = false;
        return arrived;
    }

    OutgoingCall? Begin(string name) => OutgoingCall.Begin(this, Schema.Call(name));

    static bool Send(OutgoingCall? call, Connection? to)
    {
        call?.Send(to);
        return true;
    }
}
