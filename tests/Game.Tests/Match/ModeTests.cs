namespace Zarvel.Game.Tests;

public class ModeTests
{
    public static TheoryData<string> Modes => [.. ModeParts.Names];

    [Theory]
    [MemberData(nameof(Modes))]
    public void Every_mode_has_an_arena_and_begins_there_without_an_error(string mode)
    {
        using var match = new TestMatch(MatchPlan.Of(mode));

        match.RunUntil(() => match.Rules.RoundInProgress);
        match.Run(10);
    }
}
