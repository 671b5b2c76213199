namespace Zarvel.Game.Tests;

public sealed class LootBoxTests
{
    public enum Moment { FirstReward, Offer, InTheAd, AfterTheAd, Fading, Closed }

    static LootBox Box() => new()
    {
        Rewards = new() { Coins = 100, TournamentTickets = 1, HeroLoot = [new("vesper", HeroRarity.Rare, 5)] },
        AdRewards = new() { Coins = 50 },
    };

    [Theory]
    [InlineData(Moment.FirstReward, 100)]
    [InlineData(Moment.Offer, 100)]
    [InlineData(Moment.InTheAd, 100)]
    [InlineData(Moment.AfterTheAd, 150)]
    [InlineData(Moment.Fading, 150)]
    [InlineData(Moment.Closed, 150)]
    public void Quitting_while_a_box_is_opened_pays_it_once_and_keeps_the_other(Moment moment, int coins)
    {
        using var keeper = new TestApp();
        using (var game = new TestProgram(keeper.App.Setup.Folder))
        {
            game.Get<LootBoxManager>().AddLootBox(Box());
            game.Get<LootBoxManager>().AddLootBox(Box());
            game.RunToMenu();
            Action[] legs =
            [
                () => game.Click("LootBoxes"),
                () => TapUntil(() => TestProgram.Reachable("WatchAd") is not null),
                () => game.Click("WatchAd"),
                () => game.Run(6),
                () => TapUntil(() => !game.Get<ActivityManager>().HasActivity()),
                game.RunToMenu,
            ];
            Array.ForEach(legs[..((int)moment + 1)], leg => leg());

            void TapUntil(Func<bool> holds)
            {
                game.Run(0.5f);
                for (var taps = 0; taps < 5 && !holds(); taps++)
                    game.Click(Scenes.Find<LootBoxActivity>()!._itemsContainer);
            }
        }

        using var next = new TestGame(folder: keeper.App.Setup.Folder);
        Assert.Single(next.Get<LootBoxManager>().LootBoxes);
        Assert.Equal(
            (coins, 1, 5),
            (next.Get<UserDataService>().Coins, next.Get<TicketController>().Balance, next.Get<HeroUpgradeSystem>().Get("vesper").Cards));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_double_click_on_the_button_leaves_the_first_reward_to_be_seen_until_a_click_or_Enter(bool byKey)
    {
        using var game = new TestProgram();
        game.Get<LootBoxManager>().AddLootBox(Box());
        game.RunToMenu();
        game.Click("LootBoxes");
        var first = Scenes.Live<UILootBoxItem>()[0];

        game.Click(new Vector2(Screen.Width / 2, 2));
        Assert.True(first.Exists());

        game.Run(0.5f);
        if (byKey)
            game.Tap("Enter");
        else
            game.Click(new Vector2(Screen.Width / 2, 2));
        Assert.False(first.Exists());
    }

    [Fact]
    public void Who_clicks_through_the_rewards_does_not_turn_the_adverts_offer_down()
    {
        using var game = new TestProgram();
        game.Get<LootBoxManager>().AddLootBox(Box());
        game.RunToMenu();
        game.Click("LootBoxes");
        var offer = Scenes.Find<LootBoxActivity>()!._adOfferContainer;
        var no = offer.SceneObject.GetAll<Button>(In.Children, inactive: true).Single(button => button.SceneObject.Name == "Close");
        for (; !offer.Active; game.Run(0.5f))
            game.Click(no.ScreenRect.Centre);

        game.Click(no.ScreenRect.Centre);
        game.Run(0.5f);
        Assert.True(offer.IsLive);

        game.Click(no.ScreenRect.Centre);
        game.Run(0.5f);
        Assert.False(offer.Exists() && offer.IsLive);
    }

    [Fact]
    public void One_of_a_kind_is_not_told_as_many()
    {
        using var game = new TestProgram();
        game.RunToMenu();
        game.Get<LootBoxManager>().AddLootBox(
            new() { Rewards = { TournamentTickets = 1, HeroLoot = [new("vesper", HeroRarity.Rare, 1), new("kite", HeroRarity.Legendary, 2)] } });
        game.Click("LootBoxes");

        Assert.Equal(
            ["Vesper card", "Kite cards", "Cup ticket"],
            Scenes.FindAll<UILootBoxItemAmount>().Select(item => item.SceneObject.GetAll<Label>(In.Children, inactive: true)[^1].Text));
    }

    [Fact]
    public void Taps_on_a_screen_above_the_box_reveal_nothing()
    {
        using var game = new TestProgram();
        game.Get<LootBoxManager>().AddLootBox(Box());
        game.RunToMenu();
        game.Click("LootBoxes");
        var box = Scenes.Find<LootBoxActivity>()!;
        game.Get<ActivityManager>().Create<MissionListActivity>(MissionListActivity.Path);
        game.Run(1);

        for (var step = 0; step < 10; step++, game.Step())
            Controls.Point(0, new(Screen.Size.X / 2, 2), down: step % 2 == 0);

        Assert.False(box._adOfferContainer.Active);
    }

    [Fact]
    public void A_payer_that_fails_keeps_neither_the_others_from_paying_nor_the_box_on_disk()
    {
        using var game = new TestGame();
        game.Expect("broken payer");
        var boxes = game.Get<LootBoxManager>();
        var (first, second, heard) = (Box(), Box(), 0);
        boxes.AddLootBox(first);
        boxes.AddLootBox(second);
        boxes.OnLootBoxConsumed += (_, _) => throw new InvalidOperationException("broken payer");
        boxes.OnLootBoxConsumed += (_, _) => heard++;

        boxes.ConsumeLootBox(second, rewardedAdWatched: false);

        Assert.Same(first, Assert.Single(boxes.LootBoxes));
        Assert.Equal((1, 1), (heard, game.Get<LootBoxDataProvider>().Load().LootBoxes.Count));
    }

    [Fact]
    public void A_tap_on_the_box_in_the_room_opens_it()
    {
        using var game = new TestProgram();
        game.RunToMenu();
        game.Get<LootBoxManager>().AddLootBox(Box());
        var onScreen = Camera.Main!.ToScreen(Scenes.Find<LootBoxVisualsController>()!._clickCollider.Centre + Vector3.Up * 0.1f).XY;

        game.Click(onScreen);

        Assert.NotNull(Scenes.Find<LootBoxActivity>());
    }

    [Fact]
    public void The_reveal_counts_each_card_on_from_the_one_before_and_then_consumes_the_oldest_box()
    {
        using var game = new TestProgram();
        game.RunToMenu();
        game.Get<LootBoxManager>().AddLootBox(Box());
        var reveal = game.Get<ActivityManager>().Create<BlueprintsActivity>(BlueprintsActivity.Path);
        reveal._uiLootBox.CreateCardViews(UICardViewData.Stacked([new("a", "A", null, 2, 3, 10), new("a", "A", null, 2, 7, 10)]));

        foreach (var points in (int[])[5, 10])
        {
            game.Run(4);
            Assert.Equal(points, Scenes.Live<UILootBoxCardView>().ToArray().Max(card => card.CurrentPoints));
            Assert.Equal(0, game.Get<UserDataService>().Coins);
            game.Click(reveal._tapArea);
        }

        game.RunToMenu();
        Assert.Equal(100, game.Get<UserDataService>().Coins);
    }

    [Fact]
    public void No_look_can_be_won_twice_from_boxes_and_the_fame_track()
    {
        using var game = new TestGame();
        var track = Values.Get<FameTimelineDataSO>().TimelineItems.Select(item => item.Reward).ToArray();
        var repeatable = Values.Get<LeagueLootBoxSchemaList>().LeagueLootBoxes.SelectMany(league => league.SubLeague)
            .SelectMany(step => step.LootBoxRewards).Select(rule => rule.LootBox)
            .Concat(Values.Get<LeagueLootBoxesSchema>().LootBoxes.Select(rule => rule.LootBox));

        Assert.Empty(repeatable.SelectMany(Looks));
        Assert.Distinct(track.SelectMany(reward => Looks(reward.LootBox).Append(reward.Skin)).OfType<SkinLoot>());

        static IEnumerable<SkinLoot?> Looks(LootBoxSO? box) =>
            box?.LootBoxData is { } data ? [.. data.Rewards.SkinLoot, .. data.AdRewards.SkinLoot] : [];
    }
}
