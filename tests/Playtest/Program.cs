namespace Zarvel.Playtest;

/// <summary>Plays the game by itself. Progress goes to standard error; the last line of standard output holds the figures.</summary>
static class Program
{
    const string Usage = "Usage: Playtest SCENARIO [--seed N] [--out DIR] [--size WxH] [--quality Low|Medium|High] [--log]";
    const int WrongUsage = 2;

    static int Main(string[] arguments)
    {
        if (Scenario.All.FirstOrDefault(each => each.Name == arguments.FirstOrDefault()) is not { } scenario)
        {
            ListScenarios();
            return arguments is [] or ["--help"] ? 0 : WrongUsage;
        }

        var trial = new Trial(arguments[1..]);
        try
        {
            var known = $"{Usage} {scenario.Summary}".Split([' ', '[', ']', '(', ')', ',', ';', ':', '|']);
            if (Array.Find(arguments, word => word.StartsWith("--") && !known.Contains(word)) is { } unknown)
                throw new WrongUsageException($"There is no option {unknown} for {scenario.Name}: {scenario.Summary}");
            scenario.Play(trial);
        }
        catch (WrongUsageException mistake)
        {
            Console.Error.WriteLine(mistake.Message);
            return WrongUsage;
        }
        catch (Exception error)
        {
            trial.Fail($"The scenario did not reach its end: {error}");
        }

        Console.WriteLine(trial.FiguresAsJson());
        return trial.Failed ? 1 : 0;
    }

    static void ListScenarios()
    {
        Console.WriteLine(Usage + "\n");
        foreach (var scenario in Scenario.All)
            Console.WriteLine($"  {scenario.Name,-12}{scenario.Summary}");
    }
}
