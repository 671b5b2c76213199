namespace Zarvel.Engine;

/// <summary>Steps spread over frames. It ends with its last step, when stopped, or when its component's object is switched off.</summary>
public sealed class Routine : IPending
{
    readonly Component _owner;
    readonly int _generation;
    readonly Clock _clock;
    IEnumerator<Wait>? _steps;
    Routine? _waiter;
    Wait _wait;
    int _waitingSince;

    internal Routine(Component owner, IEnumerator<Wait>? steps, Clock clock)
    {
        _owner = owner;
        _generation = owner.RoutineGeneration;
        _steps = steps;
        _clock = clock;
    }

    public bool IsDone => _steps is null || _generation != _owner.RoutineGeneration;

    /// <summary>Called from inside the routine, the running step still finishes.</summary>
    public void Stop() => _steps = null;

    internal void ResumeIfDue(bool atFrameEnd)
    {
        if (IsDone || _wait.EndsAtFrameEnd != atFrameEnd)
            return;
        if (atFrameEnd)
            Advance(test: false);
        else if (_waitingSince != _clock.Frame)
            Advance(test: true);
    }

    internal void Advance(bool test)
    {
        var steps = _steps!;
        try
        {
            if (test && !_wait.IsOver(_clock))
                return;
            if (steps.MoveNext())
            {
                Begin(steps.Current);
                return;
            }
        }
        catch (Exception error)
        {
            Log.Exception(error, _owner);
        }

        // A routine that waits for this one goes on at once, so that nesting costs no frames.
        Stop();
        _waiter?.ResumeIfDue(atFrameEnd: false);
    }

    void Begin(Wait wait)
    {
        _wait = wait;
        _waitingSince = _clock.Frame;
        wait.Routine?._waiter = this;
    }
}
