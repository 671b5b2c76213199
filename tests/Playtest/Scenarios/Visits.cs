namespace Zarvel.Playtest;

/// <summary>One player stays on a server while strangers come and go; the server must not grow, and he must get his summary.</summary>
sealed class Visits : Scenario
{
    const float MostMegabytesGrown = 1;

    public override string Name => "visits";

    public override string Summary => "a server's memory while ever new players come and go [--visits 1000]";

    public override void Play(Trial trial)
    {
        var visits = trial.Number("--visits", 1000);
        using var network = new RemoteMatch();
        var endless = TestMatch.Quick with { RoundTime = 1e5f, GameTime = 1e5f };
        var server = network.Add(new TestMatch(new MatchPlan { Bots = false, Settings = endless }, trial.Seed, trial.Watch));
        var honest = network.Join(RemoteMatch.PortOf(server), trial.Watch);
        network.EnterPlay(honest);

        var early = 0f;
        for (var visit = 1; visit <= visits; visit++)
        {
            var stranger = network.Join(RemoteMatch.PortOf(server), trial.Watch);
            network.RunUntil(() => RemoteMatch.FighterOf(stranger) is { JoinedTeam: true });
            network.Remove(stranger);
            network.Step(3);
            if (visit == visits / 10)
                early = Megabytes();
        }

        var late = Megabytes();
        trial.Figure("megabytesAfterATenth", early);
        trial.Figure("megabytesAtTheEnd", late);
        trial.Expect(late - early < MostMegabytesGrown, "a heap that has stopped growing");
        server.Do(() => server.Mode.DebugWin(1));
        network.RunUntil(() => honest.Do(() => Scenes.Active.Path) == SummaryScene.Path);
    }

    static float Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / (1024f * 1024);
}
