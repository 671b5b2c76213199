namespace Zarvel.Testing;

/// <summary>Counts what some work allocates every time it is done.</summary>
public static class Garbage
{
    const int Runs = 4;

    /// <summary>
    /// The least of a few runs. The first fills caches, and the runtime's count for a thread can jump by a few kilobytes
    /// while other tests run beside it; garbage that the work itself makes is in every run.
    /// </summary>
    public static long BytesOf(Action work)
    {
        var least = long.MaxValue;
        for (var run = 0; run < Runs && least > 0; run++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
