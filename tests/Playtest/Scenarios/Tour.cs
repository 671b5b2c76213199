using System.Diagnostics;

namespace Zarvel.Playtest;

/// <summary>A new player's first evening: the onboarding, the first match, the menu's hints, a league match, and starting again.</summary>
sealed class Tour : Scenario
{
    /// <summary>Splash (1 + 2 + 1), fade to black (0.5), and the menu's own lock (1).</summary>
    const float WaitsBeforeTheMenu = 5.5f;
    const float LongestMatchSeconds = 1200;
    const string HeroChosen = "To the yard";

    readonly Stopwatch _wall = new();
    readonly HashSet<string> _hintsRead = [];
    Trial _trial = null!;
    TestProgram _game = null!;
    GameWindow? _window;
    double _lastStation;
    int _stations;

    public override string Name => "tour";

    public override string Summary =>
        "a new player from the first start through the tutorials and a match to the second start [--short] [--matches N] [--headless]";

    public override void Play(Trial trial)
    {
        _trial = trial;
        var folder = TestApp.NewFolder();
        try
        {
            var before = Session(folder, FirstEvening);
            var after = Session(folder, () => ReachMenu("restart"));
            trial.Figure("coins", after.Coins);
            trial.Figure("fame", after.Fame);
            trial.Figure("place", after.Place);
            trial.Figure("keptAfterRestart", before == after);
            trial.Expect(before == after, $"{before} is kept, but the restart found {after}");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    Career Session(string folder, Action play)
    {
        var headless = _trial.Flag("--headless");
        _wall.Restart();
        GameSetup.ReadAhead();
        using var game = _game = new TestProgram(folder, _trial.Seed, AsReleased, tutorials: true);
        using var window = _window = headless ? null : _trial.OpenWindow(game.App);
        _lastStation = 0;
        try
        {
            play();
        }
        catch (TimeoutException)
        {
            Station("stuck");
            throw;
        }

        return game.Career;

        AppSetup AsReleased(AppSetup setup) => _trial.Watch(setup) with { HasWindow = !headless, DevelopmentBuild = false };
    }

    void FirstEvening()
    {
        _window?.SinceStart = _wall;
        WatchUntil(() => Time.RealNow >= 3);
        _window?.SinceStart = null;
        Station("splash");
        WatchUntil(() => Pupil.IsInYard);

        // With the runtime's start, the window and every picture; it depends on the machine, so it is only reported.
        _trial.Figure("yardOpenAfterMachineSeconds", (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds);
        if (_trial.Flag("--short"))
            TestProgram.ShortenMatches(seconds: 60);
        var before = _game.Career;
        Onboarding();
        PlayMatch(1, before);
        MeetTheMenu();
        for (var match = 1; match <= _trial.Number("--matches", 1); match++)
        {
            before = _game.Career;
            _game.Click("Play");
            Station("matchmaking", after: 0.4f);
            PlayMatch(1 + match, before);
            SettleInMenu("menu-again");
        }
        ChangeProfile();
        BrowseLeague();
        _trial.Figure("tutorialsShown", TestGame.EveryTutorial.Count(_game.Get<FirstTimeUserExperience>().WasTutorialShown));

        _game.Click("Quit");
        Station("quit", after: 0.3f);
        _game.Click("Yes");
        _trial.Expect(!_game.App.Running, "Yes ends the program");
    }

    /// <summary>In a window: at real speed and with every picture drawn, as a player sees it.</summary>
    void WatchUntil(Func<bool> holds)
    {
        while (_window is not null && !holds() && Time.RealNow < 2 * WaitsBeforeTheMenu)
            _window.Advance();
        _game.RunUntil(holds);
    }

    void Onboarding()
    {
        var start = Time.RealNow;
        var pupil = new Pupil(_game, card => Station(PictureName(card), after: 0.3f));
        pupil.PlayTheYard();
        _trial.Expect(pupil.MisleadingCards.Count == 0, $"doing as told is enough, but not at {string.Join(", ", pupil.MisleadingCards)}");
        _trial.Figure("yardSeconds", Time.RealNow - start);

        while (Scenes.Find<YardBrawlIntroTutorial>() is not null)
        {
            Station("intro", after: 2.8f);
            _trial.Expect(Time.Scale == 0, "the first match waits for the last page");
            _game.Click("NextPage");
        }
    }

    void MeetTheMenu() => _game.RunUntil(seconds: 90, what: "the hint on Play", holds: () =>
    {
        if (ReadHint())
            return Pupil.Card?.Id == $"{TutorialIds.MainMenuPlay} 1";

        if (Scenes.Live<ChangeNameActivity>() is [_] && TestProgram.Reachable("Ok") is not null)
        {
            GiveName();
        }
        else if (Pupil.Card is null && (TestProgram.Reachable("Show me") ?? TestProgram.Reachable("GoOn")) is { } onward)
        {
            Station(onward.SceneObject.Need<ActivityIdentity>(In.Parents).ActivityId, after: 0.4f);
            _game.Click(onward);
        }
        return false;
    });

    void GiveName()
    {
        foreach (var letter in "Nadia_K")
            Controls.Type(letter);
        Station("name", after: 0.1f);
        _game.Tap("Enter");
    }

    /// <summary>Tells whether a new one has come up.</summary>
    bool ReadHint()
    {
        if (Pupil.Card is not { } card || !_hintsRead.Add(card.Id))
            return false;

        Station(PictureName(card), after: 0.8f);
        return true;
    }

    /// <summary>Lets every hint run out, and closes whatever opens by itself.</summary>
    void SettleInMenu(string station)
    {
        _game.SettleInMenu(card => Station(PictureName(card), after: 0.8f));
        Station(station);
    }

    static string PictureName(UITutorialHint card) => card.Id.Replace(' ', '-');

    void ReachMenu(string station)
    {
        _game.RunToMenu();
        _trial.Figure($"{station}UsableAfterSeconds", Time.RealNow);
        _trial.Expect(Time.RealNow <= WaitsBeforeTheMenu + 1, "the menu is usable at most a second after its waits");
        Station(station);
    }

    void ChangeProfile()
    {
        _game.Click("Avatar");
        _game.Run(0.3f);
        Station("avatar");
        _game.Click(Scenes.FindAll<UIAvatarSelectionItem>()[4].SceneObject.Need<Button>());
        _trial.Expect(UserRepresentation.Instance.User is { UserName: "Nadia_K", AvatarId: 4 }, "name and picture are taken over");
    }

    void BrowseLeague()
    {
        _game.Click("Next");
        Station("rival", after: 1.2f);
        _trial.Expect(TestProgram.Reachable("Play") is null, "no Play on a rival's row");
        _game.Click("BackToBase");
        _game.Click("ShowStatistics");
        Station("statistics", after: 1.2f);
        _game.Click("Close");
    }

    void PlayMatch(int number, Career before)
    {
        var ended = new EventLog<ServerMatchEndedEvent>();

        _game.RunUntil(() => LocalPlayerTeamController.LocalController is not null);
        Station("opening", after: 2);
        _game.RunUntil(() => TestProgram.Reachable(HeroChosen) is not null);
        for (_game.Run(1); ReadHint(); _game.Run(1.5f))
            Pupil.ClickUnderFinger(_game);
        Station("heroes");
        _game.Click(HeroChosen);
        _game.RunUntil(() => _game.Get<YardModeManager>().Phase == GamePhase.Attack);
        Station("match", after: 6);

        // With one shot the player has taken part. The rest he leaves to his team, and comes back whenever he is asked to choose a hero.
        _game.Tap("MouseLeft");
        for (var end = Time.RealNow + LongestMatchSeconds; ended.Count == 0 && Time.RealNow < end; _game.Run(0.5f))
        {
            if (TestProgram.Reachable(HeroChosen) is { } ready)
                _game.Click(ready);
        }

        _game.RunUntil(() => ended.Count > 0, seconds: 1, "the match ends");
        Station("result", after: 0.5f);
        _game.RunUntil(() => TestProgram.Reachable("Ok") is not null, seconds: 60);
        Station("summary", after: 1.5f);
        _game.Click("Ok");
        _game.RunUntil(() => Scenes.IsLoaded(ScenePaths.Client));

        var matchFame = _game.Get<MatchData>().GetUserData(UserRepresentation.Instance.User.Id).Stats.Fame;
        var history = _game.Get<IMatchHistory>().State;
        _trial.Figure("matchFame", matchFame);
        _trial.Expect(_game.Career.Fame == before.Fame + matchFame, "the league is credited with the fame of the match");
        _trial.Expect(_game.Career.Coins > before.Coins, "the match brings coins");
        _trial.Expect(history.TotalAttempts == number && history.TotalMatches == number, "the history counts the match once");
    }

    /// <summary>Saves the next numbered picture, and notes how long the way to it took in the game and how long for the machine.</summary>
    void Station(string name, float after = 0)
    {
        _game.Run(after);
        var numbered = $"{++_stations:00}-{name}";
        Trial.Progress(numbered);
        _window?.Show(_trial.PicturePath($"tour-{numbered}"));
        _trial.Figure(numbered, new
        {
            game = Math.Round(Time.RealNow - _lastStation, 2),
            machine = Math.Round(_wall.Elapsed.TotalSeconds, 2),
        });
        _lastStation = Time.RealNow;
        _wall.Restart();
    }
}
