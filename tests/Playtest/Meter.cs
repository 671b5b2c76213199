namespace Zarvel.Playtest;

/// <summary>Frames, processor time and garbage of the current app from the moment it is made.</summary>
sealed class Meter
{
    readonly TimeSpan _cpu = Environment.CpuUsage.TotalTime;
    readonly double _simulated = Time.RealNow;
    readonly int _frame = Time.Frame;
    readonly long _bytes = GC.GetAllocatedBytesForCurrentThread();

    public int Frames => Time.Frame - _frame;

    public double SimulatedSeconds => Time.RealNow - _simulated;

    /// <summary>Of all threads, the compiler's and the collector's too.</summary>
    public double CpuSeconds => (Environment.CpuUsage.TotalTime - _cpu).TotalSeconds;

    public double BytesPerFrame => (GC.GetAllocatedBytesForCurrentThread() - _bytes) / (double)Math.Max(Frames, 1);

    public void Report(Trial trial)
    {
        trial.Figure("simulatedSeconds", SimulatedSeconds);
        trial.Figure("cpuSeconds", CpuSeconds);
        trial.Figure("frames", Frames);
    }
}
