namespace Zarvel.Playtest;

/// <summary>
/// A newcomer who does everything wrong: in the yard, on the intro's pages and in the menu he presses, clicks, dies, looks away
/// and quits at random. Each time he must still get into a match in which the clock runs and his fighter obeys.
/// </summary>
sealed class Fumble : Scenario
{
    const float LongestWaySeconds = 240;

    /// <summary>Logged as an error, though it is only his own Escape.</summary>
    const string SearchCalledOff = "Matchmaking canceled";

    static readonly string[] Keys =
    [
        "W", "W", "W", "A", "S", "D", "Space", "Space", "MouseLeft", "MouseLeft", "MouseRight", "Q", "E", "C", "F", "R", "Tab",
        "One", "Two", "Three", "Four", "G", "V", "B", "U", "Escape", "Escape", "Enter", "L",
    ];

    static readonly string[] WaysOn = ["NextPage", "GoOn", "TournamentPlay", "Play", "Ok"];

    readonly Dictionary<string, int> _counts = [];
    readonly HashSet<string> _cards = [];
    Trial _trial = null!;
    TestProgram _game = null!;
    Pupil _pupil = null!;
    Dice _dice = null!;
    string _folder = "";

    public override string Name => "fumble";

    public override string Summary => "random input through the onboarding and the menu's tutorials, headless [--runs 200]";

    public override void Play(Trial trial)
    {
        _trial = trial;
        var runs = trial.Number("--runs", 200);
        for (var seed = trial.Seed; seed < trial.Seed + runs; seed++)
        {
            Trial.Progress($"seed {seed}");
            Run(seed);
        }

        trial.Figure("runs", runs);
        trial.Figure("cardsSeen", _cards.Count);
        foreach (var (what, count) in _counts)
            trial.Figure(what, count);
    }

    void Run(int seed)
    {
        (_dice, _folder) = (new Dice(seed), TestApp.NewFolder());
        Start();
        try
        {
            Evening();
            Count("reachedMatch");
        }
        catch (TimeoutException stuck)
        {
            _trial.Fail($"--seed {seed}: {stuck.Message}");
        }
        finally
        {
            _game.Dispose();
            Directory.Delete(_folder, recursive: true);
        }
    }

    void Evening()
    {
        for (var fit = 0; fit < 2 && (fit == 0 || Pupil.IsInYard); fit++)
        {
            var until = Time.RealNow + _dice.Range(5f, 40f);
            _pupil.PlayTheYard(() => Time.RealNow > until);
            Flail(_dice.Range(3f, 15f));
        }
        if (Pupil.IsInYard)
            _pupil.PlayTheYard();
        Flail(_dice.Range(0f, 4f));
        ReachMatch();

        Enrich();
        Restart();
        _game.Run(_dice.Range(5f, 9f));
        Flail(_dice.Range(5f, 40f));
        ReachMatch();
    }

    void Start()
    {
        _game = new TestProgram(_folder, _dice.Range(0, 100_000), AsReleased, tutorials: true);
        _game.Expect(SearchCalledOff);
        _pupil = new Pupil(_game, card => _cards.Add(card.Id));
        _game.App.On(Stage.NetworkOut, _pupil.Look);
    }

    AppSetup AsReleased(AppSetup setup) => setup with
    {
        DevelopmentBuild = false,
        LogOutput = entry => (entry.Text == SearchCalledOff ? null : _trial.Watch(setup).LogOutput)?.Invoke(entry),
    };

    void Restart()
    {
        _game.Dispose();
        Start();
        Count("restarts");
    }

    /// <summary>Makes the later tutorials due too, and lets some players be past the first ones.</summary>
    void Enrich()
    {
        _game.Get<LocalDataStatisticsUpdater>().UpdateStats(
            UserRepresentation.Instance.User.Id!, new() { Fame = _dice.Range(0, 3000) }, true);
        _game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 1 });
        _game.Get<UserDataService>().EarnCoins(5000);
        _game.Get<HeroUpgradeSystem>().AddCards(100, "vesper");
        foreach (var id in TutorialIds.AllTutorialIds.Take(_dice.Range(0, 2) * _dice.Range(0, 16)))
            _game.Get<FirstTimeUserExperience>().SetTutorialShown(id, true);
    }

    void Flail(float seconds)
    {
        for (; seconds > 0; seconds -= 0.15f)
        {
            Slip();
            _game.Run(0.15f);
            if (Pupil.Card is { } card)
                _cards.Add(card.Id);
            if (!_game.App.Running || _dice.Range(0, 400) == 0)
                Restart();
        }
        Array.ForEach(Keys, key => Controls.Set(key, false));
        _game.App.Paused = false;
        NavigationManager.ChangeNavigationType(NavigationType.Physical);
        _game.Run(0.5f);
    }

    void Slip()
    {
        switch (_dice.Range(0, 100))
        {
            case 0 when LocalPlayerTeamController.LocalController is { JoinedTeam: true, Vitals.IsAlive: true } me:
                me.Kill();
                Count("deaths");
                break;
            case 1:
                _game.App.Paused = true;
                _game.Run(0.3f);
                _game.App.Paused = false;
                Count("lostFocus");
                break;
            case < 20:
                Controls.MoveMouse(_dice.InsideUnitCircle * new Vector2(600, 150));
                break;
            case < 26 when !Cursor.Locked && Scenes.Live<Button>().ToArray() is [_, ..] buttons:
                _game.Click(_dice.Pick(buttons));
                break;
            case < 32 when Scenes.Live<UITutorialFinger>() is [var finger, ..]:
                _game.Click(finger._canvasGroup);
                break;

            // In the menus most of his time goes on doing nothing, or no hint would ever come up.
            case var dice when Cursor.Locked || dice < 45:
                var key = _dice.Pick(Keys);
                Controls.Set(key, !Controls.Held(key));
                break;
        }
    }

    /// <summary>By what the screen offers, and by Escape.</summary>
    void ReachMatch()
    {
        var (seconds, sinceEscape) = (0f, 0f);
        for (; !IsInControl(); seconds += 0.5f, sinceEscape += 0.5f)
        {
            if (seconds > LongestWaySeconds)
                throw new TimeoutException($"No way on from {Scenes.Active.Path}, {Top}, at time scale {Time.Scale}.");

            if (!_game.App.Running)
            {
                Restart();
            }
            else if (Pupil.IsInYard)
            {
                _pupil.PlayTheYard();
            }
            else if (WaysOn.Select(TestProgram.Reachable).OfType<Button>().FirstOrDefault() is { } way)
            {
                _game.Click(way);
            }
            else if (Top is not null || (sinceEscape > 12 && LocalPlayerTeamController.LocalController is null))
            {
                _game.Tap("Escape");
                sinceEscape = 0;
            }
            _game.Run(0.5f);
        }
    }

    static string? Top => Scenes.Find<ActivityManager>()?.GetTop()?.SceneObject.Name;

    bool IsInControl()
    {
        if (Pupil.IsInYard || LocalPlayerTeamController.LocalController is not { Vitals.IsAlive: true } me)
            return false;
        if (Top is not null || Time.Scale != 1 || !Cursor.Locked || Scenes.Find<YardModeManager>() is not { Phase: GamePhase.Attack })
            return false;

        var (from, key) = (me.SceneObject.Position, _dice.Pick(["W", "A", "S", "D"]));
        Controls.Set(key, true);
        _game.Run(0.6f);
        Controls.Set(key, false);
        return Vector3.Distance(from, me.SceneObject.Position) > 0.5f;
    }

    void Count(string what) => _counts[what] = _counts.GetValueOrDefault(what) + 1;
}
