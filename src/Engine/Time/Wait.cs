namespace Zarvel.Engine;

/// <summary>Something under way that a routine can wait for.</summary>
public interface IPending
{
    /// <summary>True once it has ended, in whatever way.</summary>
    bool IsDone { get; }
}

/// <summary>What a routine waits for. Only <see cref="FrameEnd"/> can end in the frame in which it began.</summary>
public readonly struct Wait
{
    // Frame lengths are floats: 45 of them at 45 a second must still make one second.
    const double Tolerance = 1e-5;

    readonly Kind _kind;
    readonly double _until;
    readonly object? _subject;

    Wait(Kind kind, double until = 0, object? subject = null) => (_kind, _until, _subject) = (kind, until, subject);

    enum Kind { Frame, FrameEnd, Seconds, RealSeconds, Test, Pending, Task }

    public static Wait Frame => default;

    public static Wait FrameEnd => new(Kind.FrameEnd);

    internal bool EndsAtFrameEnd => _kind == Kind.FrameEnd;

    internal Routine? Routine => _subject as Routine;

    public static Wait Seconds(float seconds) => new(Kind.Seconds, App.Current.Clock.Now + seconds - Tolerance);

    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, App.Current.Clock.RealNow + seconds - Tolerance);

    public static Wait Until(Func<bool> test) => new(Kind.Test, subject: test);

    /// <summary>For a routine, a tween or a scene load.</summary>
    public static Wait For(IPending pending) => new(Kind.Pending, subject: pending);

    public static Wait For(Task task) => new(Kind.Task, subject: task);

    internal bool IsOver(Clock clock) => _kind switch
    {
        Kind.Frame => true,
        Kind.Seconds => clock.Now >= _until,
        Kind.RealSeconds => clock.RealNow >= _until,
        Kind.Test => ((Func<bool>)_subject!)(),
        Kind.Pending => ((IPending)_subject!).IsDone,
        Kind.Task => ((Task)_subject!).IsCompleted,
        _ => false,
    };
}
