using static Zarvel.Game.Tests.StepTrial;

namespace Zarvel.Game.Tests;

/// <summary>The general steps, those of the menus, and the conditions, in the main menu.</summary>
public sealed class MenuStepTests : IDisposable
{
    readonly TestProgram _game = new();

    public MenuStepTests() => _game.RunToMenu();

    static Scene Menu => Scenes.Get(ScenePaths.Client)!;

    static bool ShowsTotems => Scenes.Find<LeagueDisplayCameraController>()!.Camera.IsLive;

    ActivityManager Screens => Menu.Context.Get<ActivityManager>();

    UITutorialFinger Finger => _game.Get<UITutorialFingerController>().GetFinger(UITutorialFingerController.FingerKind.RightTop);

    StepTrial[] Table => [.. General(), .. Widgets(), .. Menus()];

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Each_step_passes_when_it_should_and_has_its_effect()
    {
        Menu.Add(new ButtonDisableState());
        Menu.Add(new Canvas("Stage", 700)
        {
            new Label(Theme.Body, "Hello {0}").Named("Greeting"),
            Kit.Main("A").Named("A").Identified("Twin").Placed(At.TopLeft()).Holding(new ActionButtonTutorial()),
            Kit.Main("B").Named("B").Identified("Twin"),
            new Scroll(new Row { new Widget(At.Sized(900, 10)) }, At.Bottom(0, 100, 10)).Named("Strip"),
            new Widget(At.Centre(10, 10, x: 300)).Named("Veil"),
        });

        TryAll(Table, _game, Menu);
    }

    [Fact]
    public void Each_condition_holds_only_once_its_fact_is_so()
    {
        var heroes = _game.Get<HeroUpgradeSystem>();
        (Type Condition, string Settings, Action Cause)[] table =
        [
            (typeof(TutorialShownCondition), "'_tutorialId': 'UnlockHero', '_invert': true",
                () => _game.Get<FirstTimeUserExperience>().SetTutorialShown(TutorialIds.UnlockHero, false)),
            (typeof(CompletedMatchesCondition), "'_completedMatches': 2", () => _game.Get<IMatchHistory>().State.TotalAttempts = 2),
            (typeof(DetailsForHeroIsOpenCondition), "'_heroId': 'vesper'", () => _game.Get<HeroDetailsRequest>().HeroId = "vesper"),
            (typeof(HeroCanBeUnlockedCondition), "'_heroId': 'vesper'", () =>
            {
                heroes.AddCards(100, "vesper");
                _game.Get<UserDataService>().EarnCoins(10_000);
            }),
            (typeof(WidgetIsShownCondition), "'_targetIdentifier': 'New'", () => Menu.Add(new Widget().Identified("New"))),
            (typeof(HasLootBoxCondition), "", () => _game.Get<LootBoxManager>().AddLootBox(new LootBox())),
            (typeof(TicketRecievedCondition), "'_tickets': 2",
                () => _game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 2 })),
            (typeof(CanClaimAnyMissionCondition), "", () => _game.Get<IMissionManager>().ByDuration().First().CurrentProgress = 100_000),
            (typeof(CanUnlockFameReward), "'_rewardIndex': 0", () => SetFame(800)),
            (typeof(CanClaimPrimaryModeCondition), "'_weaponType': 'Shorty'", () => SetFame(1300)),
            (typeof(CanClaimSecondaryModeCondition), "'_weaponType': 'Uzi'", () => SetFame(1400)),
            (typeof(CanClaimAnyPerkCondition), "", () => _game.Get<UserDataService>().SpendFame(-100_000)),
        ];
        while (_game.Get<LootBoxManager>().LootBoxesAvailable)
            _game.Get<LootBoxManager>().ConsumeOldestLootBox();
        _game.Get<UserDataService>().SpendFame(50_000);

        foreach (var (type, settings, cause) in table)
        {
            var condition = Make<TutorialCondition>(type, settings, Menu);
            Assert.False(condition.Evaluate(), $"{type.Name} holds too early");
            cause();
            Assert.True(condition.Evaluate(), $"{type.Name} does not hold");
        }

        void SetFame(int fame) =>
            _game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new() { Fame = fame }, false);
    }

    [Fact]
    public void No_kind_of_step_is_left_untried()
    {
        // These need objects of their own, or another scene, and have tests of their own.
        Type[] elsewhere =
        [
            typeof(TutorialBranchingStep), typeof(BlinkUITutorialStep), typeof(WaitForObjectToEnterTriggerTutorialStep),
            typeof(TutorialStarterStartNextEventStep), typeof(AddIdentifierToHeroUnlockButtonTutorialStep),
            typeof(FocusHeroTutorialStep), typeof(TriggerStartSequenceTutorialsEventStep),
        ];
        var all = typeof(TutorialStep).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(TutorialStep)) && !type.IsAbstract);
        var tried = Table.Concat(MatchStepTests.Table(_game)).Select(row => row.Step);
        string[] untried = [.. all.Except(tried).Except(elsewhere).Select(type => type.Name)];

        Assert.True(
            untried is [], $"Give {string.Join(", ", untried)} a row in the table of {nameof(MenuStepTests)} or {nameof(MatchStepTests)}.");
    }

    [Fact]
    public void The_hints_lead_from_the_menu_to_a_hero_who_is_out_of_view_and_to_his_unlocking()
    {
        _game.Get<HeroUpgradeSystem>().AddCards(100, "vesper");
        _game.Get<UserDataService>().EarnCoins(10_000);
        string[] chain = [TutorialIds.OpenHeroesList, TutorialIds.SelectHeroToUnlock, TutorialIds.UnlockHero];
        Array.ForEach(chain, id => _game.Get<FirstTimeUserExperience>().SetTutorialShown(id, false));

        Make<TutorialStep>(typeof(TriggerStartSequenceTutorialsEventStep), "", Menu).StartStep();
        foreach (var id in chain)
        {
            _game.RunUntil(() => Pupil.Card?.Id == $"{id} 1", what: id);
            _game.Run(0.2f);
            Pupil.ClickUnderFinger(_game);
        }
        _game.Run(1);

        Assert.True(_game.Get<HeroUpgradeSystem>().IsUnlocked("vesper"));
        Assert.True(Pupil.Card is null && Scenes.Live<UITutorialFinger>().IsEmpty);
    }

    [Theory]
    [InlineData("MissionsButton", UITutorialFingerController.FingerKind.Default)]
    [InlineData("PlayButton", UITutorialFingerController.FingerKind.RightTop)]
    public void The_hand_hides_no_word_of_what_it_points_at(string identifier, UITutorialFingerController.FingerKind kind)
    {
        var target = TutorialObjectIdentifier.First(identifier)!.RectTransform;
        var fingers = _game.Get<UITutorialFingerController>();
        fingers.Show(target, kind, default);

        var hand = fingers.GetFinger(kind).SceneObject.Need<Picture>(In.Children).ScreenRect;
        Assert.True(hand.Overlaps(target.ScreenRect));
        Assert.All(target.SceneObject.GetAll<Label>(In.Children), words => Assert.False(hand.Overlaps(words.ScreenRect), words.Text));
    }

    StepTrial[] General() =>
    [
        Of<WaitTutorialStep>("'WaitTime': 1") with { NotOn = () => _game.Run(0.8f), On = () => _game.Run(0.2f) },
        Of<TutorialWaitForSceneActiveStep>("'_sceneName': 'Client'"),
        Of<TutorialWaitForSceneObjectActiveStep>("'_target': 'Greeting'"),
        Of<TutorialWaitForSceneObjectActiveStep>("'_target': 'Strip', '_invert': true") with
        {
            On = () => Named<Scroll>("Strip").Active = false,
        },
        Of<AnalyticsEventTutorialStep>("'_eventName': 'Waved'", () => WasLogged("Waved")),
        Of<AnalyticsTutorialStep>("'_tutorialName': 'Menu'", () => WasLogged(AnalyticsEvent.NamedTutorial)),
    ];

    StepTrial[] Widgets() =>
    [
        Of<TutorialFormatTextWithUserNameStep>("'_label': 'Greeting'", () => Named<Label>("Greeting").Text == "Hello Ada") with
        {
            Given = () => UserRepresentation.Instance.UpdateName("Ada"),
        },
        Of<TutorialShowFingerStep>("'_targetIdentifier': 'Twin', 'fingerKind': 'RightTop', 'offset': [5, 0]", () =>
            Finger.IsLive
                && Vector2.Distance(Finger._canvasGroup.ScreenPosition, TipAt("A") + new Vector2(5, 0)) < 0.1f),
        Of<TutorialHideFingerStep>(then: () => After(0.3f, () => !Finger.IsLive)),
        Of<TutorialShowFingerStep>("'_targetIdentifier': 'Nobody', 'fingerKind': 'RightTop'", () => !Finger.IsLive) with
        {
            Given = () => _game.Expect("Button with id: Nobody was not found."),
        },
        Of<TutorialWaitForScrollRectNormalizedPosition>("'_scrollRect': 'Strip'") with
        {
            NotOn = () => Named<Scroll>("Strip").Value = new(0.4f, 1), On = () => Named<Scroll>("Strip").Value = new(0.5f, 1),
        },
        Of<TutorialWaitForUIButtonStep>("'_button': 'A'") with { NotOn = () => Click("B"), On = () => Click("A") },
        Of<TutorialWaitForTutorialButtonStep>("'_buttonIdentifiers': ['Twin']") with { On = () => Click("B") },
        Of<WaitForActionTutorialStep>() with { NotOn = () => Click("B"), On = () => Click("A") },
        Of<TutorialSetButtonEnabledStep>("'_targetIdentifier': 'Twin', '_enabled': false", () => !Named<Button>("A").Enabled),
        Of<TutorialDisableAllButtonsStep>("'_buttonDisableState': 'ButtonDisableState'", () => !Named<Button>("Play").Enabled),
        Of<TutorialRestoreButtonsStep>(
            "'_buttonDisableState': 'ButtonDisableState'", () => Named<Button>("Play").Enabled && !Named<Button>("A").Enabled),
        Of<TutorialChangeTransformParentStep>("'_transform': 'B', '_targetContainerTransform': 'Veil', '_addSourceData': true", () =>
            Named<Button>("B").Parent == Named<Widget>("Veil")
                && Vector2.Distance(Named<Button>("B").ScreenPosition, Screen.Size / 2) < 0.1f),
        Of<TutorialRevertTransformToSourceParentStep>(
            "'_transform': 'B'", () => Named<Button>("B").SceneObject is { Parent.Name: "Stage", SiblingIndex: 2 }),
        Of<WaitForWidgetInViewStep>("'_targetIdentifier': 'PlayButton'") with { On = () => _game.Run(0.4f) },
        Of<WaitForWidgetInViewStep>("'_targetIdentifier': 'PlayButton', '_invert': true") with
        {
            On = () =>
            {
                Named<Widget>("Stage").Active = false;
                Screens.Create(ChangeAvatarActivity.Path);
            },
        },
    ];

    StepTrial[] Menus() =>
    [
        Of<TutorialWaitForEmptyActivityStackStep>() with { On = Back },
        Of<ShowFirstMatchRewardPopupTutorialStep>(then: () => Screens.HasActivity()),
        Of<WaitForActivityEnd>("'ActivityId': 'FirstMatchRewardActivity'") with
        {
            NotOn = () => Screens.Create(ChangeAvatarActivity.Path).Finish(), On = Back,
        },
        Of<TutorialChangeNameActivityStep>() with { On = Back },
        Of<WaitForFameTimelineActivityTutorialStep>() with { On = () => Screens.Create(FameTimelineActivity.Path) },
        Of<SetFameTimelineScrollEnabledTutorialStep>("'_enabled': false", () => !Screens.GetTop()!.Get<Scroll>(In.Children)!.Enabled),
        Of<WaitForFameTimelineActivityTutorialStep>("'_waitForClose': true") with { On = Back },
        Of<WaitForLootBoxOpenTutorialStep>() with
        {
            Given = () => _game.Get<LootBoxManager>().AddLootBox(new LootBox { Rewards = { Coins = 5 } }), On = () =>
                _game.Click("LootBoxes"),
        },
        Of<WaitForLootBoxConsumedTutorialStep>() with { On = Back },
        Of<WaitForCharacterPreviewLoadFinish>(),
        Of<WaitForLeagueDisplayManagerStep>(),
        Of<SetTouchRotateEnabledTutorialStep>("'_enabled': false", () => !Menu.Context.Get<TouchRotate>().Enabled),
        Of<SetTapOnCollidersEnabledTutorialStep>(
            "'_affectAllTapDetectors': true, '_enabled': false", () =>
                Scenes.Find<ColliderTapDetect>() is { } && Scenes.Live<ColliderTapDetect>().IsEmpty),
        Of<TutorialArmoryWeaponFocusStep>("'_weaponType': 'Uzi'", () => Scenes.Find<ArmoryManager>()!.IsFocused),
        Of<TutorialWaitForArmoryFocusStep>("'_invert': true, '_closeFinger': 'Strip', '_showFingerDelay': 1", () =>
            !Named<Scroll>("Strip").Active) with
        {
            NotOn = () => Assert.True(After(1.1f, () => Named<Scroll>("Strip").Active)), On = Back,
        },
        Of<TutorialLeagueViewRequestStep>(then: () => After(1, () => ShowsTotems)),
        Of<TutorialLeagueHideViewRequestStep>(then: () => After(3, () => !ShowsTotems)),
    ];

    static T Named<T>(string name) where T : Component => Scenes.FindAll<T>().First(thing => thing.SceneObject.Name == name);

    static Vector2 TipAt(string button) => UITutorialFingerController.FindScreenPosition(Named<Button>(button));

    static void Click(string name) => Named<Button>(name).Click();

    void Back()
    {
        _game.Run(0.5f);
        _game.Tap("Escape");
        _game.Run(0.5f);
    }

    bool After(float seconds, Func<bool> holds)
    {
        _game.Run(seconds);
        return holds();
    }

    bool WasLogged(string part) => _game.Logged.Any(line => line.Contains(part, StringComparison.Ordinal));
}
