namespace Zarvel.Game.Tests;

public sealed class StartUpTests
{
    // One second, the splash's two, one more, and half a second of fading.
    const float WaitsOfTheStartUp = 4.5f;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_menu_is_reached_as_soon_as_its_waits_allow_and_its_start_sequence_ends(bool tutorialsSeen)
    {
        using var game = new TestGame();
        game.Get<FirstTimeUserExperience>().SetTutorialShown(TutorialIds.MainMenuPlay, tutorialsSeen);

        Assert.InRange(SecondsToMenu(game), WaitsOfTheStartUp, WaitsOfTheStartUp + 0.3);
        game.Run(1.1f);

        Assert.True(Controls.PointerEnabled);
        Assert.Equal(!tutorialsSeen, game.Get<TutorialStarter>().IsRunning);
        game.Run(tutorialsSeen ? 0 : 17);
        Assert.DoesNotContain(Scenes.FindAll<TaskSequence>(), sequence => sequence.IsRunning);
        Assert.False(game.Get<FadePanel>()._canvasGroup.Active);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Services_that_never_answer_do_not_keep_the_player_from_the_menu()
    {
        using var game = new OnlineGame(backend =>
        {
            backend.Delay = float.PositiveInfinity;
            OutsideServices.Current.Cloud = new SilentCloud { IsReachable = true };
        });
        game.Expect("The backend does not answer");

        Assert.InRange(SecondsToMenu(game), WaitsOfTheStartUp, 30);
        game.Run(2);

        Assert.All(game.Errors, error => Assert.Contains("The backend does not answer", error));
    }

    [Fact]
    public void A_login_that_succeeds_only_in_the_menu_takes_over_league_and_fame()
    {
        using var game = new OnlineGame(backend => backend.Failing = LocalBackend.Calls.Login);
        game.Expect("refused Login");
        SecondsToMenu(game);
        var leagues = game.Get<LeagueManager>();
        game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new() { Fame = 300 }, true);
        game.Get<SimulationManager>().LeagueUpdate();
        var place = leagues.UserRow!.Ranking.Rank;

        game.Backend.Failing = LocalBackend.Calls.None;
        game.Run(7);

        Assert.NotNull(UserRepresentation.Instance.User.PlayFabEntityKey);
        Assert.Equal((place, 800), (leagues.UserRow.Ranking.Rank, UserRepresentation.Instance.User.Fame));
        Assert.Same(leagues.UserRow, Scenes.Find<UILeague>()!.CurrentRank.GetRank());
        Assert.All(game.Errors, error => Assert.Contains("refused Login", error));
    }

    [Fact]
    public void The_closed_beta_flag_stops_the_start_up_for_good()
    {
        var closed = new OfflineCloud
        {
            AppConfig = new Dictionary<string, object> { [CloudRemoteConfigKeys.ShowClosedBetaScreen] = true },
        };
        using var game = new TestGame(before: () => OutsideServices.Current.Cloud = closed);
        Scenes.Load(ScenePaths.ClientInit);

        game.Run(5);
        game.Get<ActivityManager>().GetTop()!.Finish();
        game.Run(20);

        Assert.Equal(ScenePaths.ClientInit, Scenes.Active.Path);
    }

    [Fact]
    public void Leaving_the_menu_while_its_input_is_locked_unlocks_it()
    {
        using var game = new TestGame();
        SecondsToMenu(game);
        Assert.False(Controls.PointerEnabled);

        Scenes.Find<MainClientController>()!.Play();
        game.Step(2);

        Assert.True(Controls.PointerEnabled);
    }

    [Theory]
    [InlineData(0, MatchType.League)]
    [InlineData(1, MatchType.None)]
    public void The_hand_over_from_the_onboarding_launches_one_match_that_the_league_takes_only_once(int leagueMatches, MatchType type)
    {
        using var game = new TestGame();
        game.Get<IMatchHistory>().AddAttempt(leagueMatches);
        game.Expect("YardModeIntroTutorial not set");
        game.Run(1);
        var starter = game.App.Context.Create(new Template<TutorialFakeGameStarter>("Starter", () => new TutorialFakeGameStarter()));
        var screen = game.Get<UILoadingScreen>();

        starter.SwitchToFakeGameScene();
        starter.SwitchToFakeGameScene();
        game.RunUntil(() => !screen.IsShown);

        Assert.Equal(6, game.Get<GameLaunchSettings>().Seats.Count);
        Assert.NotNull(LocalPlayerTeamController.LocalController);
        Assert.True(game.Get<GameLaunchSettings>().MatchMetadata.FakeGame);
        Assert.Equal(type, game.Get<GameLaunchSettings>().MatchMetadata.MatchType);
        Assert.Single(game.Logged, line => line.StartsWith("Starting game on scene"));
    }

    static double SecondsToMenu(TestGame game)
    {
        Scenes.Load(ScenePaths.ClientInit);
        game.RunUntil(() => Scenes.Active.Path == ScenePaths.Client, seconds: 60);
        return Time.RealNow;
    }

    sealed class SilentCloud : OfflineCloud
    {
        public override Task StartAsync() => new TaskCompletionSource().Task;
    }
}
