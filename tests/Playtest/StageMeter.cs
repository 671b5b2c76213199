using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>The time and garbage of each stage of a frame. Make it once the game's own modules have joined the stages.</summary>
sealed class StageMeter
{
    readonly (long Ticks, long Bytes, int FramesWithBytes)[] _stages = new (long, long, int)[Enum.GetValues<Stage>().Length];
    readonly int _firstFrame = Time.Frame;
    (long Ticks, long Bytes) _last = Now;

    public StageMeter()
    {
        foreach (var stage in Enum.GetValues<Stage>())
            App.Current.On(stage, () => End(stage));
    }

    static (long Ticks, long Bytes) Now => (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());

    int Frames => Math.Max(1, Time.Frame - _firstFrame);

    /// <summary>By the clock on the wall, so a busy machine makes it look worse.</summary>
    public double MillisecondsAFrame(params Stage[] stages) =>
        stages.Sum(stage => _stages[(int)stage].Ticks) * 1000.0 / Stopwatch.Frequency / Frames;

    public double BytesAFrame(params Stage[] stages) => stages.Sum(stage => _stages[(int)stage].Bytes) / (double)Frames;

    /// <summary>Tells steady garbage from that of rare happenings. A frame counts once for each of the stages that made any.</summary>
    public double PercentOfFramesWithGarbage(params Stage[] stages) =>
        100.0 * stages.Sum(stage => _stages[(int)stage].FramesWithBytes) / Frames;

    public override string ToString() =>
        string.Join('\n', Enum.GetValues<Stage>().Select(stage =>
            $"{stage,-14}{MillisecondsAFrame(stage),8:0.0000} ms{BytesAFrame(stage),9:0.0} B"));

    void End(Stage stage)
    {
        var now = Now;
        _stages[(int)stage].Ticks += now.Ticks - _last.Ticks;
        _stages[(int)stage].Bytes += now.Bytes - _last.Bytes;
        _stages[(int)stage].FramesWithBytes += now.Bytes > _last.Bytes ? 1 : 0;
        _last = now;
    }
}
