using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>Kills a process that does nothing but save, as the game does in a window, and starts anew with what it leaves behind.</summary>
sealed class KilledWhileSaving : Scenario
{
    const int Entries = 20_000;

    static readonly string[] Keys = ["Ledger", "Copy"];

    public override string Name => "saves";

    public override string Summary =>
        "kills a process that saves (--save-into DIR) again and again: two files must stay whole and alike [--kills 100]";

    public override void Play(Trial trial)
    {
        if (trial.Option("--save-into") is { } folder)
        {
            SaveForEver(folder);
            return;
        }

        using var keeper = new TestApp(change: trial.Watch);
        var moments = new Random(trial.Seed);
        var career = Path.Combine(keeper.App.Setup.Folder, "career");
        var kills = trial.Number("--kills", 100);
        var midWrite = 0;
        for (var kill = 0; kill < kills; kill++)
        {
            KillSaver(career, afterMilliseconds: moments.Next(60));
            if (Directory.GetFiles(career, "unfinished-saves*").Length > 0)
                midWrite++;

            using var next = new TestApp(folder: career, change: trial.Watch);
            var entries = Keys.SelectMany(key => SavesManager.Load<List<int>>(key)!).ToList();
            trial.Expect(entries.Count == Keys.Length * Entries && entries.Distinct().Count() == 1, $"one whole frame after kill {kill}");
        }
        trial.Figure("kills", kills);
        trial.Figure("killedWhileWriting", midWrite);
    }

    void KillSaver(string folder, int afterMilliseconds)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(Scenario).Assembly.Location, Name, "--save-into", folder])
        {
            RedirectStandardOutput = true,
        };
        using var saver = Process.Start(start)!;
        saver.StandardOutput.ReadLine();
        Thread.Sleep(afterMilliseconds);
        saver.Kill();
        saver.WaitForExit();
    }

    /// <summary>Says a line once the first records are there. Should nobody kill it, it gives up.</summary>
    static void SaveForEver(string folder)
    {
        using var app = new TestApp(folder: folder, change: setup => setup with { HasWindow = true });
        for (var version = 0; version < 10_000; version++)
        {
            foreach (var key in Keys)
                SavesManager.Save(Enumerable.Repeat(version, Entries).ToList(), key);
            app.Step();
            if (version > 0)
                continue;
            Files.Flush();
            Console.WriteLine("saving");
        }
    }
}
