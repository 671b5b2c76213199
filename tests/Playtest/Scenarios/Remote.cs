namespace Zarvel.Playtest;

/// <summary>A guest joins a hosted match of bots in mid-round, and runs and shoots through it up to the summary.</summary>
sealed class Remote : Scenario
{
    const float LongestMatchSeconds = 1200;
    const float SecondsBetweenPictures = 20;

    public override string Name => "remote";

    public override string Summary =>
        "a guest plays a whole match on another game's host [--window] [--delay MILLISECONDS] [--loss PERCENT] [--seconds N]";

    public override void Play(Trial trial)
    {
        var windowed = trial.Flag("--window");
        using var network = new RemoteMatch();
        var host = network.Host(trial.Seed, setup => AsShipped(trial.Watch(setup)));
        host.RunUntil(GamePhase.Attack);
        host.Run(10);

        var port = RemoteMatch.PortOf(host);
        var relay = trial.Option("--delay") is null
            ? null
            : network.AddRelay(port, trial.Number("--delay", 0) / 1000f, trial.Number("--loss", 0) / 100f);
        var guest = network.Join(relay?.Port ?? port, setup => AsShipped(windowed ? trial.WatchInWindow(setup) : trial.Watch(setup)));
        using var window = windowed ? trial.OpenWindow(guest.App) : null;
        var deaths = new EventLog<LocalPlayerKilledEvent>();
        network.RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true });

        var meter = new Meter();
        var pictures = 0;
        while (NetworkManager.IsClient && meter.SimulatedSeconds < trial.Number("--seconds", (int)LongestMatchSeconds))
        {
            PlayASecond(network, guest.App.Random);
            if (meter.SimulatedSeconds > pictures * SecondsBetweenPictures)
                window?.Show(trial.PicturePath($"remote-{++pictures:00}"));
        }

        meter.Report(trial);
        trial.Figure("guestDeaths", deaths.Count);
        var warnings = guest.App.Log.Entries.Where(entry => entry.Level == LogLevel.Warning);
        trial.Figure("guestWarnings", warnings.Select(entry => entry.Text).Distinct());
        if (relay is not null)
            trial.Figure("kilobytesPerSecondToGuest", relay.BytesFromServer / 1000 / meter.SimulatedSeconds);
        if (trial.Option("--seconds") is not null)
            return;

        network.Run(4);
        window?.Show(trial.PicturePath("remote-summary"));
        trial.Expect(NewNetworkManager.ActiveSceneIsSummary, "the guest reaches the summary");
        trial.Expect(Result(guest) == Result(host), "guest and host see the same result");
    }

    static AppSetup AsShipped(AppSetup setup) => setup with { ResendsEveryFrame = false };

    static string Result(TestGame game) => Json.Write(game.Get<MatchData>().MatchUserData);

    static void PlayASecond(RemoteMatch network, Dice dice)
    {
        TestProgram.Reachable("To the yard")?.Click();
        Controls.Set("W", dice.Value < 0.8f);
        foreach (var key in (ReadOnlySpan<string>)["A", "D", "Space", "MouseLeft", "Tab", "Three"])
            Controls.Set(key, dice.Value < 0.25f);
        network.Run(1);
    }
}
