using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>What the match display costs in a fight of four against four, without a window.</summary>
sealed class HudCost : Scenario
{
    const int WarmUpFrames = 20_000;
    const int Frames = 900;

    public override string Name => "hud-cost";

    public override string Summary => "microseconds and bytes a frame for the layout and the quads of a full match's display";

    public override void Play(Trial trial)
    {
        using var tour = new HudTour(seed: trial.Seed, change: trial.Watch);
        tour.EnterTheYard();
        tour.JoinTheFight();
        var hud = tour.Get<CanvasManager>().MainCanvas;
        var drawList = new InterfaceDrawList();
        for (var i = 0; i < WarmUpFrames; i++)
            LayOutAndList(hud, drawList);

        var microseconds = new double[Frames];
        var bytes = new long[Frames];
        for (var frame = 0; frame < Frames; frame++)
        {
            tour.Step();
            var (started, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            LayOutAndList(hud, drawList);
            microseconds[frame] = Stopwatch.GetElapsedTime(started).TotalMicroseconds;
            bytes[frame] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }

        Array.Sort(microseconds);
        trial.Figure("widgetsShown", ((Canvas)hud).BackToFront.Count);
        trial.Figure("quads", drawList.Lists.Sum(list => list.Quads.Length));
        trial.Figure("microsecondsMedian", microseconds[Frames / 2]);
        trial.Figure("microseconds99", microseconds[Frames * 99 / 100]);

        // Only a letter or widget that shows for the first time allocates.
        trial.Figure("frames", Frames);
        trial.Figure("framesThatAllocated", bytes.Count(count => count > 0));
        trial.Figure("bytesPerFrame", bytes.Average());
    }

    /// <summary>The worst case: all of it anew, whether or not the frame has changed anything.</summary>
    static void LayOutAndList(Widget hud, InterfaceDrawList drawList)
    {
        hud.Gap++;
        drawList.Update();
    }
}
