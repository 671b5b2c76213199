using System.Collections;

namespace Zarvel.Game.Tests;

public sealed class OnboardingTests
{
    static LocalPlayerTeamController Me => LocalPlayerTeamController.LocalController!;

    [Fact]
    public void Whatever_a_step_of_the_yard_names_is_there()
    {
        using var game = new TestProgram(tutorials: true);
        game.RunUntil(() => Pupil.IsInYard);

        var named =
            from step in Scenes.FindAll<TutorialStep>()
            from setting in step.GetType().GetFields().Select(field => field.GetValue(step))
            from reference in (setting as IEnumerable ?? new[] { setting }).OfType<IReference>()
            select reference.From(step);

        Assert.Equal(Scenes.FindAll<TargetTutorial>().ToHashSet(), named.OfType<TargetTutorial>().ToHashSet());
    }

    [Fact]
    public void Every_tutorial_has_its_steps_in_the_data()
    {
        using var game = new TestGame();

        var ids = Values.Names(MenuTutorials.Key).SelectMany(place => MenuTutorials.Starter(place).tutorials)
            .Select(item => item.TutorialIdentifier);

        Assert.Equal(TestGame.EveryTutorial.Order(), ids.Append(TutorialIds.OnBoardingTutorial).Distinct().Order());
    }

    [Fact]
    public void Who_loses_to_the_bot_gets_another_try_and_goes_on_to_a_match_that_waits_for_the_last_page()
    {
        using var game = new TestProgram(tutorials: true);
        var tries = 0;

        new Pupil(game, card =>
        {
            if (card.Id != "Bot 1" || ++tries > 1)
                return;

            // He walks into the open and stays there. Whether the bot's hits come faster than his health does is luck.
            Me.Respawn(new(3, 0, 24), Vector3.Zero);
            game.RunUntil(() => Me.Vitals.CurrentHealth < Me.Vitals.MaxHealth, seconds: 120);
            Me.TakeHit(1000, DamageSource.Weapon, from: Scenes.Find<TutorialBotController>()!.Fighter);
        }).PlayTheYard();

        Assert.Equal(2, tries);
        game.RunUntil(() => Scenes.Active.Path == game.Get<ScenesSO>().OnboardingFakeGameplay);
        foreach (var key in (string[])["Enter", "Escape", "Space", "Enter", "Enter", "Enter"])
        {
            game.Run(1);
            Assert.Equal(0, Time.Scale);
            game.Tap(key);
        }
        game.RunUntil(() => game.Get<YardModeManager>().Phase == GamePhase.Warmup);
    }

    [Fact]
    public void Who_quits_in_the_yard_reads_that_he_comes_back_to_it_and_who_leaves_it_starts_in_the_menu_from_then_on()
    {
        using var game = new TestProgram(tutorials: true);
        game.RunUntil(() => Pupil.Card is not null);
        Press("Escape", MatchMenuActivity.QuitKey);
        Assert.Contains("when you come back", Scenes.Find<ConfirmationActivity>()!._contentText.Text);
        Assert.True(StartsInTheYard());

        Press("Escape", MatchMenuActivity.LeaveKey, "Enter");
        game.RunUntil(() => Scenes.IsLoaded(ScenePaths.Client));
        Assert.False(StartsInTheYard());

        bool StartsInTheYard() => !game.Get<FirstTimeUserExperience>().WasTutorialShown(TutorialIds.OnBoardingTutorial);

        void Press(params ReadOnlySpan<string> keys)
        {
            foreach (var key in keys)
            {
                game.Tap(key);
                game.Run(1);
            }
        }
    }

    [Fact]
    public void Who_leaves_the_first_match_behind_the_intro_finds_a_menu_whose_clock_runs()
    {
        using var game = new TestProgram();
        game.RunToMenu();
        game.Click("Training");
        game.RunUntil(() => Pupil.Card is not null);
        Scenes.Find<TutorialFakeGameStarter>()!.SwitchToFakeGameScene();
        game.RunUntil(() => Scenes.Active.Path == game.Get<ScenesSO>().OnboardingFakeGameplay);
        game.Run(1);

        Scenes.Find<ClientGameEndSequence>()!.InstantGoToClientScene();
        game.RunUntil(() => Scenes.IsLoaded(ScenePaths.Client));

        Assert.False(TimeManager.IsPaused);
    }

    [Fact]
    public void Whoever_has_run_past_the_yards_ring_sees_an_arrow_to_it()
    {
        using var game = new TestProgram(tutorials: true);
        var pupil = new Pupil(game);
        pupil.PlayTheYard(until: () => Pupil.Card?.Id == "Lean 1");
        Me.Respawn(new(4.6f, 0, -13), Vector3.Zero);
        game.Run(0.5f);
        var arrow = Scenes.Find<UIPointerManager>()!._pointer;
        Assert.True(arrow.Active);

        pupil.PlayTheYard(until: () => Pupil.Card?.Id == "Lean passed");
        game.Run(0.2f);
        Assert.False(arrow.Active);
    }

    [Fact]
    public void The_training_button_plays_the_yard_again_where_doing_as_told_is_enough_and_a_career_loses_nothing_by_it()
    {
        using var game = new TestProgram();
        game.RunToMenu();
        game.Get<UserDataService>().EarnCoins(700);
        var before = game.Career;

        game.Click("Training");
        var pupil = new Pupil(game, _ => Assert.Equal(before, game.Career));
        pupil.PlayTheYard();

        Assert.Empty(pupil.MisleadingCards);
        game.RunUntil(() => TestProgram.Reachable("NextPage") is not null);
    }

    [Theory]
    [InlineData(0, nameof(ChangeNameActivity))]
    [InlineData(9000, nameof(LeagueRankListActivity))]
    public void Who_first_comes_to_the_menu_a_day_late_is_asked_for_his_name_unless_he_has_won_a_prize(int fame, string greeting)
    {
        var evening = new DateTime(2026, 3, 1, 18, 0, 0, DateTimeKind.Utc);
        using var folder = new TestApp();
        using (var first = new TestProgram(folder.App.Setup.Folder, utcNow: evening, tutorials: true))
        {
            first.RunUntil(() => Pupil.IsInYard);
            first.Get<FirstTimeUserExperience>().SetTutorialShown(TutorialIds.OnBoardingTutorial, true);
            first.Get<LocalDataStatisticsUpdater>().UpdateStats(
                UserRepresentation.Instance.LocalId, new Stats { Fame = fame }, combineExisitng: true);
            Post(new OnRewardClaimedEvent());
        }

        using var game = new TestProgram(folder.App.Setup.Folder, utcNow: evening.AddDays(1), tutorials: true);
        game.RunUntil(() => Scenes.Live<Activity>().Length > 0);

        Assert.Equal(greeting, Scenes.Live<ActivityIdentity>()[0].ActivityId);
    }

    [Fact]
    public void A_profile_that_has_seen_no_tutorial_takes_its_career_into_the_yard()
    {
        using var folder = new TestApp();
        Career before;
        using (var old = new TestProgram(folder.App.Setup.Folder))
        {
            old.RunToMenu();
            old.Get<UserDataService>().EarnCoins(700);
            UserRepresentation.Instance.UpdateName("Ada");
            Array.ForEach(TestGame.EveryTutorial, Preferences.Delete);
            Preferences.Flush();
            before = old.Career;
        }

        using var game = new TestProgram(folder.App.Setup.Folder, tutorials: true);
        new Pupil(game).PlayTheYard(until: () => Pupil.Card?.Id == "Bot passed");

        Assert.Equal(before, game.Career);
    }

    [Theory]
    [InlineData(NavigationType.Physical, "Classic", "D</color> to run, the mouse")]
    [InlineData(NavigationType.Classic, "Classic", "Drag on the left")]
    [InlineData(NavigationType.Buttonless, "Buttonless", "Drag on the left")]
    public void The_yard_speaks_of_the_controls_that_the_player_has(NavigationType scheme, string course, string words)
    {
        using var game = new TestProgram(tutorials: true);
        NavigationManager.ChangeNavigationType(scheme);

        game.RunUntil(() => Pupil.Card is not null);

        Assert.Equal(course, TutorialManager.CurrentSegment!.SceneObject.Parent!.Name);
        Assert.Contains(words, Pupil.Card!._text.Text);
    }

    [Theory]
    [InlineData(NavigationType.Buttonless)]
    [InlineData(NavigationType.Classic)]
    public void Each_gesture_that_a_card_names_passes_its_station(NavigationType scheme)
    {
        using var game = new TestProgram(tutorials: true);
        NavigationManager.ChangeNavigationType(scheme);
        var (thumbs, classic) = (new Thumbs(game), scheme == NavigationType.Classic);
        var stations = Room.Named("onboarding").Stations;

        for (var tries = 0; Pupil.Card?.Id != "Bot 1"; tries++)
        {
            game.RunUntil(() => Pupil.Card is not null);
            var id = Pupil.Card!.Id;
            Assert.True(tries < 60, $"stuck at {id}, {Me.SceneObject.Position}, {Me.SceneObject.Need<PlayerStance>().CurrentStance}");
            Follow(id, Array.FindIndex(stations, station => id.StartsWith(station.Name, StringComparison.Ordinal)));
            game.Run(2.5f);
        }

        // The ways between the stations are not what is tried here.
        void Follow(string id, int station)
        {
            if (id.EndsWith("passed", StringComparison.Ordinal))
                Me.Respawn(stations[station + 1].Start, Vector3.Zero);
            else if (id == "Move 1")
                Drag(Thumbs.Left, Thumbs.OnStick);
            else if (id is "Slide 1" or "Lean 1")
                thumbs.Flick(Thumbs.Left, Thumbs.OnStick, Vector2.UnitY);
            else if (id == "Lean 2")
                Drag(Thumbs.Right, classic ? Thumbs.On<UIClassicNavigationLeanOutButton>() : Thumbs.OnPanel);
            else if (id == "Reload 1")
                thumbs.Tap(Thumbs.On<UIClassicNavigationReloadButton>());
            else if (id == "Swap 1")
                thumbs.Tap(Thumbs.On<UIClassicNavigationSwapWeaponButton>());
            else if (Scenes.Live<TargetTutorial>() is [var target, ..])
                Shoot(target.SceneObject.Need<Collider>().Bounds.Centre, stations[station].Start.Z);
        }

        void Drag(int thumb, Vector2 from)
        {
            thumbs.Put(thumb, from);
            thumbs.Move(new(0, 8), frames: 20, thumb);
            game.Run(0.5f);
            thumbs.Lift(thumb);
        }

        void Shoot(Vector3 target, float fromZ)
        {
            Me.Respawn(new(target.X, 0, fromZ), Vector3.Zero);
            thumbs.Put(Thumbs.Right, classic ? Thumbs.On<UIClassicNavigationShootButton>() : Thumbs.OnPanel);
            thumbs.Move(new(0, classic ? 0 : 8), frames: 12, Thumbs.Right);
            thumbs.AimAt(Thumbs.Right, target, frames: 90);
            thumbs.Lift(Thumbs.Right);
        }
    }

    [Fact]
    public void A_target_flashes_when_hit_and_hands_the_arrow_on_when_it_falls()
    {
        using var game = new TestProgram(tutorials: true);
        game.RunUntil(() => Pupil.IsInYard);
        var (first, second) = (Scenes.FindAll<TargetTutorial>()[0], Scenes.FindAll<TargetTutorial>()[1]);
        second.SceneObject.Active = first.SceneObject.Active = first.IsEnabled = true;
        var plate = first.SceneObject.Need<TutorialTargetTweenColorOnHit>()._renderers[0].Material;
        var (usual, pointed, headshots) = (plate.Colour, new EventLog<RegisterTransformToPointEvent>(), new EventLog<HeadShotEvent>());

        first.DealDamage(1);
        Assert.NotEqual(usual, plate.Colour);
        first.DealDamage(first._maxLife - 2, headshot: true);

        Assert.Equal((false, usual, 1), (first.IsLive, plate.Colour, headshots.Count));
        Assert.Equal(second.SceneObject, pointed.Single().TransformToMonitor);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_third_quiet_aim_of_the_first_match_tells_of_the_mouse_speed_once(bool firstMatch, int screens)
    {
        using var match = new TestMatch(
            new() { Bots = false, BeforeStart = launch => launch.MatchMetadata = new() { FakeGame = firstMatch } });
        match.Step(5);
        Assert.Equal(firstMatch, Scenes.Active.Context.Get<GamePlayItemStateController>().IsUnlocked("Uzi"));
        match.Player.SceneObject.Need<Inventory>().ForceEquipWeapons([WeaponSettingsSO.WeaponType.Uzi]);
        var opened = new List<int>();

        for (var aim = 0; aim < 5; aim++)
        {
            Post(new WeaponReadyEvent(0));
            opened.Add(Scenes.FindAll<SensitivityTutorialActivity>().Count);
        }

        Assert.Equal([0, 0, screens, screens, screens], opened);
    }
}
