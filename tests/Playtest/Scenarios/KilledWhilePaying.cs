using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>Kills the real program while it pays a cup's prize, which it does by itself when its menu opens.</summary>
sealed class KilledWhilePaying : Scenario
{
    const int MostSecondsToThePrize = 300;

    public override string Name => "prizes";

    public override string Summary => "kills the real program in the middle of a cup's prize: the next start must make it whole [--kills 10]";

    public override void Play(Trial trial)
    {
        using var keeper = new TestApp(change: trial.Watch);
        var career = Path.Combine(keeper.App.Setup.Folder, "career");
        var promised = PrepareCareer(career);
        var moments = new Random(trial.Seed);
        var (kills, midWrite) = (trial.Number("--kills", 10), 0);
        for (var kill = 1; kill <= kills; kill++)
        {
            var folder = Path.Combine(keeper.App.Setup.Folder, $"{kill}");
            TestApp.CopyFolder(career, folder);
            KillWhilePaying(folder, afterMilliseconds: moments.Next(20));
            midWrite += Directory.GetFiles(folder, "unfinished-saves*").Length;

            using var game = new TestProgram(folder, change: trial.Watch);
            game.RunToMenu();
            Trial.Progress($"kill {kill}: {WealthIn(game)}");
            trial.Expect(WealthIn(game) == promised, $"{promised}");
        }
        trial.Figure("kills", kills);
        trial.Figure("killedWhileWriting", midWrite);
    }

    /// <summary>A career in which the first prize waits to be paid, and what the player is to own then.</summary>
    static Wealth PrepareCareer(string folder)
    {
        using var game = new TestProgram(folder);
        game.RunToMenu();
        game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 1 });
        var cup = game.Get<TournamentManager>().Tournaments[0];
        var prize = Values.Get<TournamentPrizesSettings>().GetPrizes(cup.Id)!.ForPlace(1)!;
        game.Get<TournamentEndDataProvider>().RecordEndData(cup, prize);
        var now = WealthIn(game);
        return new(now.Coins + prize.Coins, now.Fame + prize.Fame, now.Boxes + 1);
    }

    static void KillWhilePaying(string folder, int afterMilliseconds)
    {
        var result = Directory.GetFiles(folder, TournamentEndDataProvider.Key + ".sav", SearchOption.AllDirectories).Single();
        var written = File.GetLastWriteTimeUtc(result);
        string[] words = [typeof(GameWindow).Assembly.Location, "--data", folder, "--quality", "Low", "--size", "640x360"];
        using var program = Process.Start(new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true })!;
        try
        {
            for (var started = Stopwatch.StartNew(); File.GetLastWriteTimeUtc(result) == written; Thread.Sleep(1))
            {
                if (program.HasExited || started.Elapsed.TotalSeconds > MostSecondsToThePrize)
                    throw new TimeoutException("The program never came to pay the prize.");
            }
            Thread.Sleep(afterMilliseconds);
        }
        finally
        {
            program.Kill();
            program.WaitForExit();
        }
    }

    static Wealth WealthIn(TestProgram game) =>
        new(game.Career.Coins, game.Career.Fame, game.Get<LootBoxManager>().LootBoxes.Count);

    sealed record Wealth(int Coins, int Fame, int Boxes);
}
