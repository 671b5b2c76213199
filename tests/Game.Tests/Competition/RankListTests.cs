using static Zarvel.Game.Competition.LeagueDisplayManager;

namespace Zarvel.Game.Tests;

public sealed class RankListTests : IDisposable
{
    readonly TestProgram _game = new();

    public RankListTests() => _game.RunToMenu();

    ActivityManager Stack => Scenes.Find<ActivityManager>()!;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(4, 2, "a c d me e", "a me c d e", null)]
    [InlineData(5, 4, "a b c e me", "a b c me e", null)]
    [InlineData(4, 2, "a c d me e", "a me c d e", "Escape")]
    [InlineData(4, 2, "a c d me e", "a me c d e", "Enter")]
    [InlineData(5, 1, "a b c e me", "me a b c e", "Click")]
    public void A_climber_is_shown_at_his_old_place_first_and_lands_at_once_when_that_is_skipped(
        int from, int to, string first, string last, string? skip)
    {
        var list = Stack.Create<LeagueRankListActivity>(LeagueRankListActivity.Path);
        list.SetLeagueView([.. last.Split(' ').Select((id, i) => Row(id, i + 1))], null, "League", 0, "me", App.Current.UtcNow);
        list.AnimateRankUp(Row("me", from), delay: 0.5f);
        _game.Run(0.3f);
        Assert.Equal(first, Shown());

        if (skip == "Click")
            _game.Click(list._leagueNameText);
        else if (skip is not null)
            _game.Tap(skip);
        _game.Run(skip is null ? 2.5f : 0.1f);
        Assert.Equal(last, Shown());
        Assert.Equal(to, list.GetMyRank()!.Ranking.Rank);
        Assert.Empty(LayoutFaults.Find());

        _game.Tap("Escape");
        Assert.False(Stack.HasActivity());

        string Shown()
        {
            var rows = list.SceneObject.GetAll<LeagueRankListItem>(In.Children)
                .OrderBy(row => -row.RectTransform.ScreenPosition.Y).ToList();
            Assert.Equal([1, 2, 3, 4, 5], rows.Select(row => row.VisibleRank));
            return string.Join(' ', rows.Select(row => row.PlayerRankingData.User.Id));
        }

        static PlayerRankingData Row(string id, int rank) => new() { User = { Id = id }, Ranking = { Rank = rank } };
    }

    [Theory]
    [InlineData(true, "Escape", 1)]
    [InlineData(true, "Enter", 1)]
    [InlineData(false, "Escape", 2)]
    [InlineData(false, "Enter", 2)]
    public void A_key_turns_the_pages_of_a_days_end_and_the_last_closes_the_table_too(bool qualified, string key, int pages)
    {
        var list = Stack.Create<LeagueRankListActivity>(LeagueRankListActivity.Path);
        list.ShowEndLeagueView(null, "League", 0, new() { Ranking = { Rank = 3 } }, qualified, App.Current.UtcNow);
        _game.RunUntil(() => Stack.GetTop() != list.Activity);

        for (var page = 0; page < pages; page++)
        {
            Assert.NotEqual(list.Activity, Stack.GetTop() ?? list.Activity);
            _game.Tap(key);
        }

        Assert.False(Stack.HasActivity());
    }

    [Fact]
    public void Enter_on_a_cups_prize_leaves_its_table_open()
    {
        var list = Stack.Create<LeagueRankListActivity>(LeagueRankListActivity.Path);
        list.ShowEndTournamentView(null, new() { Ranking = { Rank = 3 } }, qualified: true, App.Current.UtcNow);
        _game.RunUntil(() => Stack.GetTop() != list.Activity);

        _game.Tap("Enter");

        Assert.Equal(list.Activity, Stack.GetTop());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_leagues_table_explains_the_league(bool isLeague)
    {
        var learnt = _game.Get<FirstTimeUserExperience>();
        learnt.SetTutorialShown(TutorialIds.SecondRankUp, false);
        _game.Get<UserRankHistoryDataProvider>().Modify(data => data.FistTimeRankUp = true);
        List<PlayerRankingData> table = [new() { User = { Id = "me" }, Ranking = { Rank = 1 } }];

        var list = Stack.Create<LeagueRankListActivity>(LeagueRankListActivity.Path);
        if (isLeague)
            list.SetLeagueView(table, null, "League", 0, "me", App.Current.UtcNow);
        else
            list.SetTournamentView(null, table, "Cup", "me", App.Current.UtcNow);
        _game.Run(1);

        Assert.Equal(isLeague, learnt.WasTutorialShown(TutorialIds.SecondRankUp));
    }

    [Fact]
    public void A_promotion_is_told_once_and_its_totem_grows_with_the_menu_out_of_the_way()
    {
        var display = Scenes.Find<LeagueDisplayManager>()!;
        var totems = display._league_1._totems;
        _game.Get<LocalDataStatisticsUpdater>().UpdateStats(UserRepresentation.Instance.User.Id!, new Stats { Fame = 9000 }, true);
        Post(new OnRewardClaimedEvent());
        _game.RunToMenu();
        _game.Get<SimulationManager>().FinishDay();
        _game.Click("Take it");

        _game.RunUntil(() => display._blockingCanvas.Active);
        Assert.Equal([true, false, false], totems.Select(totem => totem.SceneObject.Active));
        Assert.False(_game.MenuIsUsable);

        _game.RunUntil(() => _game.MenuIsUsable);
        Assert.Equal([true, true, false], totems.Select(totem => totem.SceneObject.Active));
        Assert.True(totems[0]._gold.ActiveInScene && totems[1]._trophiesLocked.ActiveInScene);
        Assert.Equal(Vector3.One, totems[1].SceneObject.LocalScale);

        _game.Get<LeagueManager>().ForceUpdate();
        _game.Run(2);
        Assert.True(_game.MenuIsUsable);
    }

    [Fact]
    public void A_history_that_is_too_long_shows_its_first_three_totems()
    {
        var display = Scenes.Find<LeagueDisplayManager>()!;
        List<LeagueHistory> history =
            [.. Enumerable.Range(0, 5).Select(i => new LeagueHistory { League = LeagueType.CityOpen, SubLeagueIndex = i, Place = i + 2 })];
        _game.Get<LeagueHistoryDataService>().Modify(data => data.LeagueHistory.AddRange(history));

        display.LeagueManager_OnLeagueChanged();
        SetUpLeagueDisplay(history, display._league_2);

        Assert.All([display._league_eliminations_2, display._league_2], league => Assert.Equal(
            [(true, false), (false, true), (false, false)],
            league._totems.Select(totem => (totem._silver.ActiveInScene, totem._bronze.ActiveInScene))));
    }

    [Fact]
    public void Only_the_view_that_is_shown_answers_the_button_of_the_table()
    {
        _game.Get<LocalTicketProvider>().AddTicket(new LeagueEliminationsTicket { Count = 1 });
        _game.Click("Cups");
        _game.Click("TournamentEnter");
        _game.Click("OK");
        _game.Click("Understood");
        _game.Click("Back");
        Assert.Equal("Kerbside Cup", OpenTable());

        _game.Click("BackToLeague");
        Assert.Equal("Street Braggers", OpenTable());

        string OpenTable()
        {
            _game.Run(1);
            _game.Click("RankList");
            var name = Assert.Single(Scenes.FindAll<LeagueRankListActivity>())._leagueNameText.Text;
            _game.Click("GoOn");
            return name;
        }
    }
}
