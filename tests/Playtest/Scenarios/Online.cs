namespace Zarvel.Playtest;

/// <summary>Three players in the online start mode share a match of two seats; then two of them meet on a server that must go.</summary>
sealed class Online : Scenario
{
    const float SecondsToBeMatched = 60;

    public override string Name => "online";

    public override string Summary => "from login to summary on a server that an agent runs, with backfill and shutdown [--window]";

    public override void Play(Trial trial)
    {
        using var network = new RemoteMatch();
        var (first, second) = (LogIn(trial.Watch, trial.Seed), LogIn(trial.Watch, trial.Seed + 1));
        var third = LogIn(trial.Flag("--window") ? trial.WatchInWindow : trial.Watch, trial.Seed + 2);
        using var window = trial.Flag("--window") ? trial.OpenWindow(third.App) : null;
        var server = network.Add(new AgentServer(seats: 2, change: trial.Watch));
        HashSet<string> reported = [];

        Search(first, second);
        Enter(first, second);
        ExpectListed(first, second);

        Search(third);
        network.Run(25);
        Picture("waiting");
        trial.Expect(third.Do(() => Scenes.Active.Path) == ScenePaths.Matchmaking, "nobody gets into a full match");

        Leave(first);
        network.RunUntil(() => server.TicketIsOpen, SecondsToBeMatched);
        Enter(third);
        ExpectListed(second, third);
        Picture("backfilled");

        Leave(second);
        network.RunUntil(() => server.TicketIsOpen, SecondsToBeMatched);
        server.EndMatch();
        network.Run(1);
        trial.Expect(!server.TicketIsOpen, "the match's end cancels the ticket");
        network.RunUntil(() => third.Do(() => GameNetworkManager.ActiveSceneIsSummary));
        network.Run(2);
        Picture("summary");
        trial.Expect(third.Get<MatchData>().MatchUserData.Count == 3, "the summary knows all three");
        trial.Expect(!server.App.Running, "the server quits with its last client");
        trial.Figure("players", reported.Count);
        trial.Figure("backfills", server.Match.Backfills);

        network.Remove(server);
        third.Do(() => third.Click("Ok"));
        Array.ForEach([second, third], player => player.Do(player.RunToMenu));
        server = network.Add(new AgentServer(seats: 2, change: trial.Watch));
        Search(second, third);
        Enter(second, third);
        EndForMaintenance(second, third);

        TestProgram LogIn(Func<AppSetup, AppSetup> watch, int seed)
        {
            var player = network.Add(new TestProgram(seed: seed, change: setup => watch(setup) with { FullLog = true }, online: true));
            player.SettleInMenu();
            return player;
        }

        void Search(params TestProgram[] players) => Array.ForEach(players, player => player.Do(() =>
        {
            ((LocalBackend)OutsideServices.Current.Backend).Match = server.Match;
            player.Click("Play");
        }));

        void Enter(params TestProgram[] players) => Array.ForEach(players, player => network.EnterPlay(player));

        void Leave(TestProgram player) => player.Do(() => Scenes.Find<ClientGameEndSequence>()!.InstantGoToClientScene());

        void ExpectListed(params TestProgram[] players)
        {
            string[] listed = [.. server.Agent.Players.Select(player => player.PlayerId).Order()];
            var ids = players.Select(player => player.Get<UserRepresentation>().User.Id).Order();
            trial.Expect(ids.SequenceEqual(listed), "the agent's list follows the players");
            reported.UnionWith(listed);
        }

        void EndForMaintenance(params TestProgram[] players)
        {
            server.Do(() => server.Agent.AnnounceMaintenance(DateTime.UtcNow.AddHours(1)));
            network.Run(0.5f);
            server.Do(server.Agent.OrderShutdown);
            network.Run(1);
            Picture("shutdown");
            foreach (var player in players)
            {
                trial.Expect(player.Logged.Any(line => line.StartsWith(nameof(MaintenanceMessage))), "everybody hears of the maintenance");
                trial.Expect(player.Get<UIToastMessage>()._messageLabel.Text == "The server is shutting down", "everybody sees why");
                player.Do(player.RunToMenu);
            }

            trial.Expect(!server.App.Running, "the server has shut down");
        }

        void Picture(string name) => third.Do(() => window?.Show(trial.PicturePath($"online-{name}")));
    }
}
