namespace Zarvel.Game.Tests;

public sealed class HeroProgressTests : TestGame
{
    HeroUpgradeSystem Heroes => Get<HeroUpgradeSystem>();

    HeroSkinsManager Skins => Get<HeroSkinsManager>();

    [Theory]
    [InlineData(10, 500, "cards 0 10, level 0 1, cards 10 0", 0)]
    [InlineData(10, 499, "cards 0 10", 499)]
    [InlineData(9, 500, "cards 0 9", 500)]
    [InlineData(0, 500, "", 500)]
    public void Unlocking_a_hero_takes_cards_and_coins_or_nothing(int cards, int coins, string told, int coinsLeft)
    {
        List<string> heard = [];
        Heroes.OnHeroCardsChange += (_, before, after) => heard.Add($"cards {before} {after}");
        Heroes.OnHeroLevelUp += (_, before, after) => heard.Add($"level {before} {after}");
        var purse = Get<UserDataService>();
        purse.EarnCoins(coins - purse.Coins);

        Heroes.AddCards(cards, "kite");
        Heroes.Upgrade("kite");

        Assert.Equal((told, coinsLeft), (string.Join(", ", heard), purse.Coins));
    }

    [Fact]
    public void Levels_cards_and_skins_outlast_a_restart()
    {
        Get<HeroesDataService>().Update(new HeroEntry { HeroId = "montana", Level = 2, CardsEarned = 7, CardsSpent = 5 });
        Skins.UnlockSkin("montana", "meadow");
        Skins.SelectSkin("montana", "meadow");
        Assert.EndsWith("""{"HeroId":"montana","Level":2,"CardsEarned":7,"CardsSpent":5}]}""", SavesManager.Load<string>("HeroesData"));
        Step();

        using var again = new TestGame(folder: App.Setup.Folder);
        var heroes = again.Get<HeroUpgradeSystem>();
        var skins = again.Get<HeroSkinsManager>();
        Assert.Equal((2, 2), (heroes.GetLevelFor("montana"), heroes.Get("montana").Cards));
        Assert.Equal((1, 0), (heroes.GetLevelFor("skiim"), heroes.GetLevelFor("kite")));
        Assert.Equal(("meadow", true), (skins.GetSelectedSkinId("montana"), skins.SkinUnlocked("montana", "meadow")));
    }

    [Fact]
    public void A_look_that_joins_a_reward_of_the_fame_track_after_it_was_taken_comes_with_the_next_start()
    {
        var (index, item) = Get<FameTimelineManager>().TimelineItemsOrdered.Index().Last(entry => entry.Item.Reward.Skin is not null);
        SavesManager.Save(new List<int> { index }, FameTimelineManager.FameTimeLineUnlockedItemsSaveKey);
        Step();

        using var again = new TestGame(folder: App.Setup.Folder);
        var (hero, look) = item.Reward.Skin!.SkinIdentifier;
        Assert.True(again.Get<HeroSkinsManager>().SkinUnlocked(hero, look));
    }

    [Fact]
    public void Unknown_and_doubled_skins_are_refused_and_a_missing_model_falls_back()
    {
        Expect("jetstream is already unlocked", "tweed");
        Skins.UnlockSkin("kite", "jetstream");
        Skins.UnlockSkin("kite", "jetstream");
        Skins.UnlockSkin("kite", "tweed");
        Skins.SelectSkin("kite", "tweed");

        Assert.Null(Skins.GetSelectedSkinId("kite"));
        Assert.Equal("Heroes/kite", Get<HeroModelProvider>().Load("kite", "tweed")?.Name);
        Assert.Equal(
            [
                "Skin kite jetstream unlocked", "Skin kite jetstream is already unlocked", "Skin kite tweed doesn't exist",
                "Skin tweed for hero kite not found",
                "Failed to load hero skin tweed for hero with id: kite, attempting to load regular model",
            ],
            Logged.Where(text => text.Contains("kite")));
    }

    [Fact]
    public void Uses_add_up_over_matches_and_ties_go_to_the_hero_met_first()
    {
        Play("kite", "montana", "montana", "grit");
        Play("kite", "jackson", "skiim", "skiim", "skiim");

        Assert.Equal(["skiim", "kite", "montana"], Get<UserDataService>().UserData.MostUsedHeroes);

        void Play(params string[] choices)
        {
            var controller = new GamePlayHeroController(Get<HeroList>());
            var tracker = App.Context.Make<HeroTimesUsedTracker>(controller);
            foreach (var id in choices)
            {
                controller.SelectHero(Get<HeroList>().GetById(id)!);
                tracker.OnHeroSelectionClosed(new());

                // Some modes play one game after the other in the same scene.
                tracker.OnGameEnded(new(1, []));
            }
        }
    }

    [Theory]
    [InlineData("", true, "skiim jackson montana")]
    [InlineData("montana", true, "montana skiim jackson")]
    [InlineData("kite jackson", true, "kite jackson skiim")]
    [InlineData("kite jackson", false, "skiim jackson montana")]
    public void The_menu_shows_the_most_used_heroes_and_of_several_requests_only_the_last(string mostUsed, bool own, string shown)
    {
        Get<UserDataService>().SetMostUsedHeroes([.. mostUsed.Split(' ', StringSplitOptions.RemoveEmptyEntries)]);
        RunUntil(() => UserRepresentation.Instance.IsSet);
        Scenes.Load(ScenePaths.Client);
        RunUntil(() => Scenes.Find<PlayerModelContainer>() is not null);
        Run(1);
        var loaded = new EventLog<CharacterPreviewSceneLoadedEvent>();

        Scenes.Find<CharacterPreviewManager>()!.Load(new("Scenes/Player - Base Room", !own));
        Scenes.Find<CharacterPreviewManager>()!.Load(new("Scenes/Player - Tournament Room", own));
        Run(1);

        Assert.Equal(("Scenes/Player - Tournament Room", 1), (Scenes.Active.Path, loaded.Count));
        Assert.Equal(shown.Split(' '), Scenes.FindAll<PlayerModelContainer>().Select(model => model.SceneObject.Name));
        Assert.Empty(Errors);
    }
}
