/*
 * Start runs a routine's first step at once and lists it only if it is still going; finished ones
 * leave the list at frame end.
 */
namespace Zarvel.Engine;

/// <summary>Resumes an app's routines in the order in which they were started.</summary>
sealed class RoutineRunner
{
    readonly List<Routine> _running = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps, Clock clock)
    {
        var routine = new Routine(owner, steps, clock);
        routine.Advance(test: false);
        if (!routine.IsDone)
            _running.Add(routine);
        return routine;
    }

    public void Resume() => Resume(atFrameEnd: false);

    public void ResumeAtFrameEnd()
    {
        Resume(atFrameEnd: true);
        _running.RemoveAll(static routine => routine.IsDone);
    }

    void Resume(bool atFrameEnd)
    {
        // The count is taken beforehand, so a routine started by a running step waits for the next
        // pass.
        for (int i = 0, count = _running.Count; i < count; i++)
            _running[i].ResumeIfDue(atFrameEnd);
    }
}
