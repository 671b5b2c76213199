using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>Kills a process that does nothing but save, again and again, and reads what it leaves behind.</summary>
sealed class KilledWhileSaving : Scenario
{
    const string Key = "Ledger";
    const int Entries = 20_000;

    public override string Name => "saves";

    public override string Summary =>
        "kills a process that saves (--save-into DIR) again and again: the file must stay whole [--kills 100]";

    public override void Play(Trial trial)
    {
        if (trial.Option("--save-into") is { } folder)
        {
            SaveForEver(folder);
            return;
        }

        using var reader = new TestApp(change: trial.Watch);
        var moments = new Random(trial.Seed);
        var kills = trial.Number("--kills", 100);
        var midWrite = 0;
        for (var kill = 0; kill < kills; kill++)
        {
            KillSaver(reader.App.Setup.Folder, afterMilliseconds: moments.Next(60));
            midWrite += Directory.GetFiles(SavesManager.GetSaveDataPath()).Length - 1;

            var ledger = SavesManager.Load<List<int>>(Key)!;
            trial.Expect(ledger.Count == Entries && ledger.TrueForAll(entry => entry == ledger[0]), $"one whole record after kill {kill}");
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

    /// <summary>Says a line once the first record is there. Should nobody kill it, it gives up.</summary>
    static void SaveForEver(string folder)
    {
        using var app = new TestApp(folder: folder);
        for (var version = 0; version < 10_000; version++)
        {
            SavesManager.Save(Enumerable.Repeat(version, Entries).ToList(), Key);
            app.Step();
            if (version == 0)
                Console.WriteLine("saving");
        }
    }
}
