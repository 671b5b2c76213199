namespace Zarvel.Playtest;

/// <summary>Plays the game by itself. Progress goes to standard error; the last line of standard output holds the figures.</summary>
static class Program
{
    static int Main(string[] arguments)
    {
        if (Scenario.All.FirstOrDefault(known => known.Name == arguments.FirstOrDefault()) is not { } scenario)
        {
            ListScenarios();
            return arguments is [] or ["--help"] ? 0 : 2;
        }

        var trial = new Trial(arguments[1..]);
        try
        {
            scenario.Play(trial);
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
        Console.WriteLine("Usage: Playtest SCENARIO [--seed N] [--out DIR] [--size WxH] [--quality Low|Medium|High] [--log]\n");
        foreach (var scenario in Scenario.All)
            Console.WriteLine($"  {scenario.Name,-12}{scenario.Summary}");
    }
}
