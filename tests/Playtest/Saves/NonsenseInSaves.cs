using System.Collections.Concurrent;

namespace Zarvel.Playtest;

/// <summary>Spoils one value of a grown career at a time. The menu must come, a match be played, and no other record be lost.</summary>
sealed class NonsenseInSaves : Scenario
{
    const int Days = 4;

    static readonly string[] Places = ["Missions", "Perks", "FameTrack", "LootBoxes", "Weapons", "Heroes", "Settings"];

    public override string Name => "nonsense";

    public override string Summary => "nonsense in each value of each save [--every N] [--only TEXT] [--career DIR] [--threads N]";

    public override void Play(Trial trial)
    {
        using var keeper = new TestApp();
        var career = trial.Option("--career") ?? keeper.App.Setup.Folder;
        if (!Directory.Exists(career))
            new WholeCareer().PlayDays(trial, career, Days);

        var files = Directory.GetFiles(career, "*.sav", SearchOption.AllDirectories);
        Nonsense[] cases =
        [
            .. files.Order().SelectMany(Nonsense.For)
                .Where(nonsense => $"{nonsense.File} {nonsense.What}".Contains(trial.Option("--only") ?? ""))
                .Where((_, index) => index % trial.Number("--every", 1) == 0),
        ];
        ConcurrentBag<string> faults = [];
        Parallel.ForEach(cases, new ParallelOptions { MaxDegreeOfParallelism = trial.Number("--threads", -1) }, nonsense =>
        {
            if (FaultWith(nonsense, career) is { } fault)
                faults.Add($"{nonsense.File} {nonsense.What}: {string.Join(' ', fault.Split('\n').Take(5))}");
        });

        faults.Order().ToList().ForEach(trial.Fail);
        trial.Figure("records", files.Length);
        trial.Figure("cases", cases.Length);
        trial.Figure("faults", faults.Count);
    }

    static string? FaultWith(Nonsense nonsense, string career)
    {
        using var keeper = new TestApp();
        var folder = keeper.App.Setup.Folder;
        foreach (var file in Directory.GetFiles(career, "*", SearchOption.AllDirectories))
        {
            var content = Path.GetFileName(file) == nonsense.File ? nonsense.Content : File.ReadAllBytes(file);
            Files.Replace(Path.GetRelativePath(career, file), content);
        }

        using var game = new TestProgram(folder, change: setup => setup with { FullLog = false }, utcNow: WholeCareer.EveningOf(Days + 1));
        game.Expect("");
        try
        {
            LookAroundAndPlay(game);
        }
        catch (TimeoutException stuck)
        {
            return $"In {Scenes.Active.Path}, {Scenes.Find<ActivityManager>()?.GetTop()?.SceneObject.Name}: {stuck.Message}";
        }

        // Under another id he is another player, for whom the leagues begin anew.
        string[] mayBeLost = nonsense.What == "LocalPlayerId unknown" ? ["LocalLegues.sav"] : [nonsense.File];
        var lost = Directory.GetFiles(folder, "*.damaged", SearchOption.AllDirectories).Select(Path.GetFileNameWithoutExtension);
        return game.Errors.FirstOrDefault(error => error.StartsWith("[Exception]"))
            ?? lost.Except(mayBeLost).Select(file => $"{file} is lost too").FirstOrDefault();
    }

    static void LookAroundAndPlay(TestProgram game)
    {
        TestProgram.ShortenMatches(seconds: 1);
        game.SettleInMenu();
        foreach (var place in Places.Where(place => TestProgram.Reachable(place) is not null))
        {
            game.Click(place);
            game.Run(1.5f);
            game.Tap("Escape");
            game.SettleInMenu();
        }

        game.Click("Play");
        game.RunUntil(() => Scenes.Find<YardModeManager>() is { Phase: GamePhase.Attack }, seconds: 60);
        Scenes.Find<YardModeManager>()!.DebugWin(1);
        game.RunUntil(() => TestProgram.Reachable("Ok") is not null, seconds: 60);
        game.Click("Ok");
        game.SettleInMenu();
    }
}
