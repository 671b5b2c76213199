namespace Zarvel.Game.Tests;

public sealed class MainMenuTests : IDisposable
{
    readonly TestProgram _game = new();

    public MainMenuTests() => _game.RunToMenu();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Browsing_climbs_place_by_place_into_the_next_table_and_comes_back()
    {
        var league = Scenes.Find<UILeague>()!;
        var stats = Scenes.Find<UIPlayerStats>()!;
        for (var place = 11; place >= 1; place--)
        {
            _game.Click("Next");
            Assert.Equal((0, place), (league.CurrentRank.SubLeagueIndex, league.CurrentRank.GetRank().Ranking.Rank));
        }

        _game.Click("Next");
        var rank = league.CurrentRank;
        Assert.Equal((1, 19, "#1"), (rank.SubLeagueIndex, rank.GetRank().Ranking.Rank, league._previousRankText.Text));
        Assert.True(stats.SceneObject.Active);
        Assert.Null(TestProgram.Reachable("Play"));

        _game.Click("Close");
        Assert.False(stats.SceneObject.Active);
        _game.Click("BackToBase");
        _game.Click("ShowStatistics");
        Assert.True(stats.SceneObject.Active);
        _game.RunToMenu();
        Assert.Equal(Enumerable.Range(1, 20), league.CurrentRank.GetSubLeague().RankingList.Select(row => row.Ranking.Rank));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_step_into_another_league_names_it()
    {
        var league = Scenes.Find<UILeague>()!;
        league.SetCurrentRank(new(league.CurrentRank.Leagues, LeagueIndex: 0, SubLeagueIndex: 2, RankIndex: 18));
        Assert.Equal(("#2", "City Open"), (league._previousRankText.Text, league._nextRankText.Text));
        Assert.Empty(LayoutFaults.Find());

        _game.Click("Next");
        Assert.Equal(("Street Braggers", "#18"), (league._previousRankText.Text, league._nextRankText.Text));
        Assert.Empty(LayoutFaults.Find());
    }

    [Fact]
    public void A_double_click_that_closes_a_dialogue_picks_no_hero_behind_it()
    {
        _game.Tap("Escape");
        _game.RunUntil(() => TestProgram.Reachable("No") is not null);
        _game.Run(0.5f);
        var no = TestProgram.Reachable("No")!.ScreenRect.Centre;
        _game.Click(no);
        _game.Click(no);
        _game.Run(2);

        Assert.True(_game.MenuIsUsable);
    }

    [Theory]
    [InlineData("Previous", "BackToBase")]
    [InlineData("Weapons", "HeroGuns")]
    [InlineData("Cups TournamentEnter GoOn GoOn Back", "Play")] // Whose screen has a Play of its own, for one of the day's matches
    public void A_slow_double_click_neither_begins_a_match_nor_buys_a_level(string way, string name)
    {
        _game.Get<UserDataService>().EarnCoins(5000);
        _game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 1 });
        foreach (var gun in _game.Get<WeaponLevelDataService>().Data.WeaponLevels.Keys.ToArray())
            _game.Get<WeaponUpgradeSystem>().TryToAddExperience(gun, 600);
        foreach (var step in way.Split(' '))
        {
            _game.Click(step);
            _game.Run(1);
        }

        var button = TestProgram.Reachable(name)!.ScreenRect.Centre;
        _game.Click(button);
        _game.Run(0.35f);
        _game.Click(button);
        _game.Run(2);

        Assert.Equal((5000, true), (_game.Get<UserDataService>().Coins, Scenes.Get(ScenePaths.Client) is not null));
    }

    [Theory]
    [InlineData("Next")]
    [InlineData("ShowStatistics")]
    public void Escape_closes_the_statistics_rather_than_asking_to_quit(string opener)
    {
        _game.Click(opener);
        Controls.Set("Escape", true);
        _game.Run(1);

        Assert.Null(Scenes.Find<ConfirmationActivity>());
        Assert.NotNull(TestProgram.Reachable("ShowStatistics"));
        Assert.NotNull(TestProgram.Reachable("Play"));
    }

    [Fact]
    public void Long_names_and_big_numbers_stay_on_their_plates()
    {
        UserRepresentation.Instance.UpdateName(new string('W', ChangeNameActivity.MaxNameLength));
        _game.Get<UserDataService>().EarnCoins(1_412_100);
        _game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new() { Fame = 218_200 }, true);
        _game.Get<SimulationManager>().LeagueUpdate();
        _game.Click("ShowStatistics");
        Assert.Empty(LayoutFaults.Find());

        _game.Click("Previous");
        Assert.Empty(LayoutFaults.Find());
    }

    [Fact]
    public void A_tournament_takes_the_place_of_the_league_and_is_browsed_alike()
    {
        var ranking = Scenes.Find<UIRanking>()!;
        var details = Scenes.Find<UIPlayerTournamentRankingDetails>()!;
        ranking.ShowEliminationsTournament(new()
        {
            StartDateTimeUTCLong = App.Current.UtcNow.AddDays(-1).ToFileTimeUtc(),
            DayData = [.. Enumerable.Range(0, 4).Select(day => new TournamentDay { DayIndex = day, MaxMatchesPerDay = 4 })],
            RankingList = _game.Get<LeagueManager>().UserLeagueData!.CurrentSubLeague.RankingList,
        });

        _game.Click("Next");

        Assert.Equal(("#11", "11"), (details._placeText.Text, details._cupPlaceText.Text));
        Assert.Equal("Day <color=yellow>2</color>/4", details._tournamentDayText.Text);
        Assert.False(ranking.LeagueUI.SceneObject.Active);
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void A_picture_is_picked_under_the_profile_button_or_in_the_dialogue()
    {
        var profile = TestProgram.Reachable("Avatar")!;
        profile.Click();
        profile.Click();
        _game.Step(2);
        Assert.Single(Scenes.FindAll<UIAvatarPanel>());
        Pick(3);
        Assert.Equal(3, UserRepresentation.Instance.User.AvatarId);

        _game.Click("ShowStatistics");
        _game.Click(Scenes.Find<UIPlayerStatsSingle>()!._editButton);
        _game.Run(0.3f);
        Pick(7);
        Assert.Equal(3, UserRepresentation.Instance.User.AvatarId);
        _game.Click("Ok");
        Assert.Equal(7, UserRepresentation.Instance.User.AvatarId);

        void Pick(int avatarId) => _game.Click(Scenes.FindAll<UIAvatarSelectionItem>()[avatarId].SceneObject.Need<Button>());
    }

    [Fact]
    public void Days_that_end_in_the_menu_move_the_player_up_and_a_clock_set_back_takes_nothing_away()
    {
        var details = Scenes.Find<UIPlayerRankingDetails>()!;
        var leagues = _game.Get<LeagueManager>();
        for (var day = 1; day <= 10; day++)
        {
            _game.Get<SimulationManager>().SetAttempts(1000);
            _game.Get<SimulationManager>().AddAttempt(leagues.UserLeagueData!.CurrentSubLeague.LeageuId);
            _game.Run(1);
            _game.RunToMenu();
            _game.Click("Previous");
            _game.App.UtcNow = leagues.UserLeagueData!.CurrentLeague.EndDateUtc.AddSeconds(5);
            _game.RunUntil(() => Scenes.Find<LeagueFinishedActivity>() is not null);
            Assert.Contains(
                day switch { 3 => "City Open", 6 => "Master League", _ => "The best of the day" },
                Scenes.Find<LeagueFinishedActivity>()!._outlook.Text);
            _game.RunToMenu();

            var step = Math.Min(day, 8);
            Assert.Equal(new SubLeagueIdentifier((LeagueType)(step / 3), step % 3), leagues.UserLeagueData.Identifier);
            Assert.Equal(leagues.UserRow!.ShownPlace, details._placeText.Text);
            Assert.StartsWith("23:59:", details._countdownTimer._timeText.Text);
        }

        var before = _game.Career;
        _game.App.UtcNow = _game.App.UtcNow.AddYears(-3);
        _game.Run(2);
        _game.RunToMenu();

        Assert.Equal(before, _game.Career);
        Assert.Empty(LayoutFaults.Find());
        Assert.Empty(_game.Errors);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("Fame track", false)]
    [InlineData("Weapons", false)]
    public void A_drag_turns_the_room_only_while_the_menu_shows_it(string opened, bool turns)
    {
        if (opened != "")
            _game.Click(opened);
        _game.Run(1);
        for (var x = 700; x <= 1000; x += 20)
        {
            Controls.Point(0, new(x, 420), down: true);
            _game.Step();
        }

        Assert.Equal(turns, Scenes.Find<CharacterPreviewManager>()!._cameraPivot.Angles.Y != 0);
    }

    [Theory]
    [InlineData(1200, 1000, "20.0%", 1)]
    [InlineData(1000, 1200, "16.7%", -1)]
    [InlineData(5, 0, "", 1)]
    [InlineData(7, 7, "", 0)]
    public void A_comparison_says_by_how_much_and_which_way(float own, float other, string text, int arrow)
    {
        var item = Scenes.Find<UIStatsPanelItem>()!;
        item.SetPercent(own, other);
        Assert.Equal((text, arrow > 0, arrow < 0), (item._differenceText.Text, item._positiveArrow.Active, item._negativeArrow.Active));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("  ", false)]
    [InlineData("<size=900>WWWWWWWWWWWWWWWWWWWW", true)]
    public void A_name_needs_one_to_thirty_characters_and_is_never_markup(string name, bool accepted)
    {
        _game.Click("Name");
        _game.Run(0.3f);
        Scenes.Find<TextInput>()!.Value = name;
        _game.Step();
        _game.Click(Scenes.Find<ChangeNameActivity>()!._okButton);
        _game.Run(0.5f);

        Assert.Equal(accepted ? name : "Nickname", UserRepresentation.Instance.User.UserName);
        Assert.Equal(accepted, Scenes.Find<UIPlayerRankingDetails>()!._nameText.Text.EndsWith("WWW"));
        Assert.InRange(Scenes.Find<UIPlayerNameText>()!.Get<Label>()!.Extent.Y, 30, 60);

        Controls.Set("Enter", true);
        _game.Step(2);
        Assert.Equal(!accepted, Scenes.Find<TextInput>() is { Selected: true });
    }

    [Fact]
    public void Whoever_is_asked_for_his_name_types_it_and_presses_Enter()
    {
        Preferences.Delete(TutorialIds.MainMenuAppearanceTutorial);
        Post(new RunStartSequenceTutorialsEvent());
        _game.RunUntil(() => Scenes.Find<ChangeNameActivity>() is not null);

        foreach (var letter in "Nadia")
        {
            Controls.Type(letter);
            _game.Step(4);
        }
        _game.Tap("Enter");

        _game.RunUntil(() => Pupil.Card?._text.Text == "Good to have you here, Nadia.");
    }

    [Fact]
    public void What_the_menu_would_open_by_itself_waits_for_the_screen_that_is_being_clicked()
    {
        var armory = Scenes.Find<ArmoryManager>()!;
        _game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new() { Fame = 1300 }, false);

        Controls.Point(0, TestProgram.Reachable("Missions")!.ScreenRect.Centre, down: false);
        _game.Step();
        Post(new MissionListActivityEndEvent());
        Post(new MissionListActivityEndEvent());
        _game.Run(0.2f);
        _game.Click("Missions");
        _game.Run(2);
        Assert.Equal((1, false), (Scenes.FindAll<MissionListActivity>().Count, armory.IsFocused));

        _game.Tap("Escape");
        _game.RunUntil(() => armory.IsFocused, seconds: 3);

        _game.Tap("Escape");
        _game.Run(3);
        Assert.False(armory.IsFocused, "one visit is enough for all that can be claimed");
    }
}
