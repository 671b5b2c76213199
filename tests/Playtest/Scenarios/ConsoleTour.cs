using System.Runtime.CompilerServices;

namespace Zarvel.Playtest;

/// <summary>A developer uses every option of the console, in the menu and in a match, and looks at what some of them did.</summary>
sealed class ConsoleTour : Scenario
{
    public override string Name => "console";

    public override string Summary => "presses every button and changes every value of the developer console [--window]";

    public override void Play(Trial trial)
    {
        var tally = new Tally();
        var folder = TestApp.NewFolder();
        try
        {
            Sit(trial.Flag("--window"), sitting => sitting.UseAllPages());
            Sit(windowed: false, sitting => sitting.Quit("SwitchToOnline", before: () => sitting.Coins > 0));
            Sit(windowed: false, sitting => sitting.Quit("SwitchToOffline", before: () => sitting.Shows("CurrentMode", "Online")));
            Sit(windowed: false, sitting => sitting.Quit("ResetOnBoardingAndQuit", before: () => sitting.Shows("CurrentMode", "Offline")));
            Sit(windowed: false, sitting => sitting.Wipe(), tutorials: true);
            Sit(windowed: false, sitting => trial.Expect(sitting.Coins == 0, "a wiped profile starts anew"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }

        trial.Expect(tally.Used.SetEquals(tally.Offered), $"these were used too: {string.Join(", ", tally.Offered.Except(tally.Used))}");
        var pages = typeof(DebugConsolePage).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(DebugConsolePage)));
        trial.Expect(tally.Pages.SetEquals(pages), $"these pages were shown too: {string.Join(", ", pages.Except(tally.Pages))}");
        trial.Figure("pages", tally.Pages.Count);
        trial.Figure("options", tally.Used.Count);

        void Sit(bool windowed, Action<Sitting> work, bool tutorials = false)
        {
            using var game = new TestProgram(folder, trial.Seed, windowed ? trial.WatchInWindow : trial.Watch, tutorials: tutorials);
            using var window = windowed ? trial.OpenWindow(game.App) : null;
            try
            {
                work(new Sitting(trial, game, window, tally));
            }
            catch (TimeoutException)
            {
                window?.Show(trial.PicturePath("console-stuck"));
                throw;
            }
        }
    }

    sealed class Tally
    {
        public HashSet<Type> Pages { get; } = [];
        public HashSet<string> Offered { get; } = [];
        public HashSet<string> Used { get; } = [];
    }

    /// <summary>One run of the program.</summary>
    sealed class Sitting(Trial trial, TestProgram game, GameWindow? window, Tally tally)
    {
        /// <summary>These leave the scene or the program, so each has its own moment.</summary>
        static readonly string[] Leaving =
        [
            "SwitchToOnline", "SwitchToOffline", "ResetOnBoardingAndQuit", "ClearAllData", "ClearAllDataAndQuit",
            "StartLocalServer", "StartOnboarding", "JoinLocalServer", "ReconnectToLast",
            "MatchMaking1vs1", "MatchMaking2vs2", "MatchMaking3vs3", "MatchMaking4vs4",
            "WinGameBlueTeam", "WinGameRedTeam", "StopHost", "StopClient", "SkipTime", "SkipRoundTime",
        ];

        readonly ConsoleHand _hand = new(game);
        int _pictures;

        public int Coins => game.Get<UserDataService>().Coins;

        static LocalPlayerTeamController Fighter => LocalPlayerTeamController.LocalController!;

        public void UseAllPages()
        {
            game.RunToMenu();
            TryProject();
            TryProfile();
            TryCompetition();
            TryMenu();
            UseTheRest(tidy: option => game.RunUntil(BackInMenu, what: $"the menu is usable after {option}"));
            TryMatch();
            TryEnds();
            Press("AddCoins100");
        }

        public bool Shows(string option, string value) => _hand.Shown(option) == value;

        public void Quit(string option, Func<bool> before)
        {
            game.Step();
            trial.Expect(before(), $"what the run before {option} did is kept");
            Press(option);
            trial.Expect(!game.App.Running, $"{option} quits");
        }

        public void Wipe()
        {
            Check(!game.Get<FirstTimeUserExperience>().WasTutorialShown(TutorialIds.OnBoardingTutorial));
            Press("CompleteOnboarding");
            Check(game.Get<FirstTimeUserExperience>().AllTutorialsCompleted());
            Press("ClearAllData");
            Check(!SavesManager.FileExists(UserDataService.UserDataKey) && _hand.Answer == "All data removed.");
            Quit("ClearAllDataAndQuit", before: () => true);
        }

        void TryProject()
        {
            Adds(100, "AddCoins100", () => Coins);
            Adds(-10, "MinusCoins10", () => Coins);
            Press("UnlockAllPerks");
            Check(game.Get<PerkUnlockManager>().IsUnlocked(Perk.Teleport));
            Press("QualityLow");
            Check(Shows("QualityLevel", "Low"));
            Press("SetResolutionPercent40");
            Check(_hand.Shown("Resolution").StartsWith($"{(int)(Screen.Width * 0.4f)}x"));
            Picture("coarse");
            Press("SetDefaultResolution");
        }

        void TryProfile()
        {
            var boxes = game.Get<LootBoxManager>();
            Adds(1, "AddLootBox", () => boxes.LootBoxes.Count);
            Adds(-1, "ConsumeOldestLootBox", () => boxes.LootBoxes.Count);

            var levels = game.Get<WeaponLevelDataService>().Data.WeaponLevels;
            var pistol = new WeaponIdentifier(WeaponSettingsSO.WeaponType.Glock);
            Adds(1, "UpgradeWeapon", () => levels[pistol].Level);
            Change("Experience", "7");
            Adds(7, "AddWeaponExperience", () => levels[pistol].CurrentExp);

            var scheduled = ((OfflineNotifications)OutsideServices.Current.Notifications).Scheduled;
            Adds(1, "FakeLeagueTransferNotification", () => scheduled.Count);
            Adds(1, "LeagueTransferNotification", () => scheduled.Count);
        }

        void TryCompetition()
        {
            var (leagues, cups) = (game.Get<SimulationManager>(), game.Get<TournamentManager>());
            Adds(-60, "SkipTime1Hour", () => (int)(leagues.Leagues[0].EndDateUtc.Ticks / TimeSpan.TicksPerMinute));
            Adds(10, "Add10Tickets", () => game.Get<TicketController>().Balance);
            Adds(-1, "Use1Tickets", () => game.Get<TicketController>().Balance);
            Check(_hand.Answer.Contains("Tickets 9 "));

            game.RunUntil(() => cups.IsAvailable);
            cups.EnterTournament(cups.Tournaments[0].Id, _ => cups.SelectTournament(cups.Tournaments[0].Id));
            Press("AddMatchData");
            Check(cups.CurrentlySelectedTournament!.DayData[0].MatchData.Count == 1);
            Change("TournamentDay", "2");
            Check(Shows("Place", "2"));
            Change("Place", "0");
            game.RunUntil(BackInMenu);
            game.Click("Back to the league");
            game.RunUntil(() => _hand.Console.Pages.OfType<DebugConsoleLeagueDisplayManager>().Any());
            Press("NextTimeline");
            Adds(1, "FinishDay", leagues.GetParticipatedDays);
            game.RunUntil(BackInMenu);
        }

        void TryMenu()
        {
            Press("MatchHistory");
            Check(!_hand.Console.IsOpen && Scenes.Find<MatchHistoryActivity>() is not null);
            game.Tap(DebugConsole.Key);
            game.Tap("Escape");
            game.Run(0.5f);
            Check(!_hand.Console.IsOpen && Scenes.Find<MatchHistoryActivity>() is not null);
            game.RunUntil(BackInMenu);

            Press("DisableInputFor5Seconds");
            Check(!Controls.PointerEnabled);
            game.Run(5.1f);
            Check(Controls.PointerEnabled);
        }

        void TryMatch()
        {
            Host();
            foreach (var option in (string[])["Suicide", "AddMoney", "RemoveMoney", "AddFame"])
                Press(option);
            Change("GodMode");
            Check(!game.Get<DebugConsoleGameOptions>().GodMode);

            Join("JoinRedTeam", team: 2);
            var rules = game.Get<YardModePointsManager>();
            game.RunUntil(() => rules.Phase == GamePhase.Warmup);
            Adds(1000, "AddMoney", () => Fighter.Get<PlayerMoneyManager>()!.Money);
            Press("UnlockEverything");
            Check(game.Get<GamePlayItemStateController>().ItemStateData.All(item => item.Unlocked));
            _hand.Close();
            game.Tap("Enter");
            game.RunUntil(() => rules.Phase == GamePhase.Attack);

            Check(Cursor.Locked);
            Change("GodMode");
            Check(Fighter.Vitals.Invincible && !Cursor.Locked && !game.Get<PhysicalInput>().IsActive);
            Adds(1, "SpawnBotRed", () => Scenes.FindAll<BotPlayerTeamController>().Count);
            Adds(1, "IncreaseDifficulty", () => int.Parse(_hand.Shown("BotsDifficulty")));
            Change("ShowBotsDifficultyPanel");
            Check(Scenes.Find<UIBotsDifficultyPanel>()!._difficultyText.Text.Contains($"Base difficulty: {_hand.Shown("BotsDifficulty")}"));
            Picture("bots");
            foreach (var scheme in Enum.GetValues<NavigationType>())
            {
                Press($"Set{scheme}Navigation");
                Check(NavigationManager.CurrentNavigationType == scheme);
            }

            UseTheRest(tidy: _ => CloseScreens());
            Press("SkipRoundTime");
            Check(rules.RoundTimer <= 1);
            Press("SkipTime");
            Check(rules.GameTime <= 1);
            Leave("StopHost");
        }

        void TryEnds()
        {
            foreach (var (option, team) in new[] { ("WinGameBlueTeam", 1), ("WinGameRedTeam", 2) })
            {
                Host();
                Join("JoinBlueTeam", team: 1);
                game.RunUntil(() => game.Get<YardModePointsManager>().Phase == GamePhase.Attack, seconds: 60);
                Press(option);
                game.RunUntil(() => Scenes.Active.Path == SummaryScene.Path);
                Check(game.Get<MatchData>().WinnerTeamId == team);
                game.Click("OK");
                game.RunUntil(BackInMenu, seconds: 60);
            }

            for (var size = 1; size <= 4; size++)
            {
                Press($"MatchMaking{size}vs{size}");
                Check(Scenes.Find<MatchmakingActivity>() is not null);
                AwaitFighter();
                Leave("StopHost");
            }

            Press("StartOnboarding");
            AwaitFighter();
            var yard = Scenes.Active;
            Press("SkipToFakeGame");
            game.RunUntil(() => Scenes.Active != yard && game.Get<GameLauncher>().LastLaunchedGame!.MatchMetadata.FakeGame);
            AwaitFighter();
            Leave("StopClient");

            // Another program may serve on the usual port, so the call is ended before it can be answered.
            foreach (var option in (string[])["JoinLocalServer", "ReconnectToLast"])
            {
                Press(option);
                Check(NetworkManager.IsClient && !NetworkManager.IsServer);
                game.Get<NewNetworkManager>().Stop();
                game.Run(1);
                game.RunUntil(BackInMenu);
            }
        }

        /// <summary>Every option that the console now offers, but those that leave. Values are put back as they were.</summary>
        void UseTheRest(Action<string> tidy)
        {
            foreach (var page in _hand.Console.Pages.ToList())
            {
                var options = ConsoleOption.Of(page);
                tally.Pages.Add(page.GetType());
                tally.Offered.UnionWith(options.Select(option => option.Name));

                // An option of an earlier page may have changed the room, and with it taken the room's page away.
                if (options.Count == 0 || !_hand.Console.Pages.Contains(page))
                    continue;

                _hand.Open(page);
                Picture(UIDebugConsole.TitleOf(page));
                foreach (var option in options.Where(option => !Leaving.Contains(option.Name)))
                {
                    Use(option);
                    tidy(option.Name);
                }
            }

            Press("SetDefaultResolution");
        }

        void Use(ConsoleOption option)
        {
            if (option.ValueType is null)
            {
                Press(option.Name);
                return;
            }

            tally.Used.Add(option.Name);
            var before = option.Value!;
            if (option.IsReadOnly)
            {
                trial.Expect(Shows(option.Name, $"{before}"), $"{option.Name} shows its value");
                return;
            }

            Change(option.Name, $"{before}" == "2" ? "3" : "2");
            trial.Expect(!Equals(before, option.Value), $"{option.Name} changes");
            option.Set(before);
        }

        void Host()
        {
            Press("StartLocalServer");
            game.RunUntil(() => Scenes.Find<PlayerSpawner>() is not null);
        }

        void Join(string option, int team)
        {
            Press(option);
            AwaitFighter();
            Check(Fighter.TeamId == team);
        }

        void AwaitFighter() => game.RunUntil(() => LocalPlayerTeamController.LocalController is { JoinedTeam: true }, seconds: 60);

        void Leave(string option)
        {
            Press(option);
            game.RunUntil(BackInMenu, seconds: 60);
            Check(!NetworkManager.IsClient && !_hand.Console.Pages.OfType<DebugConsoleGameOptions>().Any());
        }

        /// <summary>Closes whatever an option has brought up, and tells whether there was nothing.</summary>
        bool BackInMenu()
        {
            _hand.Close();
            game.Run(0.2f);
            if (Scenes.Get(ScenePaths.Client) is null)
                return false;

            if (TestProgram.Reachable("GoOn") is { } onward)
                game.Click(onward);
            else if (Scenes.Live<Activity>().Length > 0 || Scenes.Find<ArmoryManager>() is { IsFocused: true })
                game.Tap("Escape");
            else
                return game.MenuIsUsable;
            return false;
        }

        void CloseScreens()
        {
            if (!game.Get<ActivityManager>().HasActivity())
                return;

            _hand.Close();
            game.Tap("Escape");
        }

        void Adds(int amount, string option, Func<int> count)
        {
            var before = count();
            Press(option);
            trial.Expect(count() - before == amount, $"{option} adds {amount}, not {count() - before}");
        }

        void Press(string option)
        {
            tally.Used.Add(option);
            _hand.Press(option);
            game.Step(2);
        }

        void Change(string option, string typed = "2")
        {
            tally.Used.Add(option);
            _hand.Change(option, typed);
            game.Step(2);
        }

        void Picture(string name)
        {
            LayoutFaults.Find().FindAll(fault => fault.Contains("Console")).ForEach(trial.Fail);
            window?.Show(trial.PicturePath($"console-{++_pictures:00}-{name.ToLowerInvariant().Replace(' ', '-')}"));
        }

        void Check(bool holds, [CallerArgumentExpression(nameof(holds))] string what = "") => trial.Expect(holds, what);
    }
}
