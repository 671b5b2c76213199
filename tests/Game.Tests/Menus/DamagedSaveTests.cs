namespace Zarvel.Game.Tests;

public sealed class DamagedSaveTests
{
    public enum Damage { CutInHalf, Emptied, Garbled, NoJson, NotAFile }

    [Theory]
    [InlineData(Damage.CutInHalf)]
    [InlineData(Damage.Emptied)]
    [InlineData(Damage.Garbled)]
    [InlineData(Damage.NoJson)]
    [InlineData(Damage.NotAFile)]
    public void Each_damaged_file_costs_its_own_record_and_nothing_else(Damage damage)
    {
        using var keeper = new TestApp();
        var folder = keeper.App.Setup.Folder;
        var (before, saves) = MakeCareer(folder);
        var intact = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToDictionary(path => path, File.ReadAllBytes);
        string[] files = [.. Directory.GetFiles(saves), Path.Combine(folder, "preferences.sav")];
        HashSet<string> usualSaves = ["UserData", "globalStats", "botsProfiles", "LocalLegues", "Settings"];
        Assert.Superset(usualSaves, files.Select(Key).ToHashSet());

        foreach (var file in files)
        {
            Restore(folder, intact);
            Inflict(damage, file);
            using var game = new TestProgram(folder, seed: 2);
            game.Expect(file, "Failed to load settings");
            game.RunToMenu();
            ReadWhatTheMenuDoesNot(game);

            Assert.Contains(file, Assert.Single(game.Errors, error => !error.Contains("Failed to load settings")));
            Assert.True(Path.Exists(file + ".damaged"), $"{file} is kept aside.");
            var expected = Key(file) switch
            {
                "UserData" => before with { Coins = 0 },
                "globalStats" => before with { Fame = 0 },
                "LocalLegues" => before with { Place = 12 },
                "preferences" => before with { Name = "Nickname", MatchHistory = Json.Write(new MatchHistoryState()) },
                _ => before,
            };
            Assert.Equal((file, expected), (file, game.Career));
        }
    }

    static (Career Career, string Saves) MakeCareer(string folder)
    {
        using var game = new TestProgram(folder);
        game.RunToMenu();
        UserRepresentation.Instance.UpdateName("Nadia");
        game.Get<UserDataService>().EarnCoins(720);
        var reporter = game.App.Context.Make<LocalGameReporter>();
        var league = new MatchMetadata { MatchType = MatchType.League };
        reporter.ReportRoundData(UserRepresentation.Instance.User.Id!, 207, league);
        reporter.RaportAttempt(UserRepresentation.Instance.User.Id!, league);
        game.Get<SimulationManager>().FinishDay();
        game.Get<SimulationManager>().LeagueUpdate();
        game.Get<HeroSkinsManager>().UnlockSkin("skiim", "nightrescue");
        SettingsManager.Save();
        Assert.NotEqual(12, game.Career.Place);
        return (game.Career, SavesManager.GetSaveDataPath());
    }

    static void ReadWhatTheMenuDoesNot(TestProgram game)
    {
        _ = game.Get<LeagueCycleTracker>().Data;
        SettingsManager.LoadSettings();
    }

    static string Key(string file) => Path.GetFileNameWithoutExtension(file);

    static void Restore(string folder, Dictionary<string, byte[]> files)
    {
        Directory.Delete(folder, recursive: true);
        foreach (var (path, content) in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, content);
        }
    }

    static void Inflict(Damage damage, string file)
    {
        var content = File.ReadAllBytes(file);
        File.Delete(file);
        if (damage == Damage.NotAFile)
        {
            Directory.CreateDirectory(file);
            return;
        }

        File.WriteAllBytes(file, damage switch
        {
            Damage.CutInHalf => content[..(content.Length / 2)],
            Damage.Garbled => [.. content.Select(value => (byte)~value)],
            Damage.NoJson => Records.Write("{ \"half\": "),
            _ => [],
        });
    }
}
