namespace Zarvel.Game.Tests;

public sealed class ShopHoursTests : IDisposable
{
    readonly TestMatch _match = new(new MatchPlan { Bots = false, Settings = TestMatch.Quick });

    public ShopHoursTests() => new Pilot(_match).WaitForTheFight();

    public void Dispose() => _match.Dispose();

    static bool ShopIsOpen => Scenes.Find<UIShopManager>()!.IsLive;

    PlayerTeamController Player => _match.Player;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_fallen_choose_while_they_wait_and_come_back_with_free_hands(bool tapsToTheLast)
    {
        Player.Kill();
        _match.RunUntil(() => ShopIsOpen);
        _match.Run(0.5f);
        var card = Scenes.FindAll<UIHeroCard>().Single(card => card.Hero?.Id == "jackson")._button;
        card.Click();
        for (_match.Step(); !Player.Vitals.IsAlive; _match.Step())
        {
            if (tapsToTheLast)
                card.Click();
        }

        _match.Step(5);
        Assert.Equal((false, true), (ShopIsOpen, _match.Get<PhysicalInput>().IsActive));
        Assert.Equal("jackson", Player.Get<BaseHeroClassController>()!.SelectedHeroId);
        Assert.Empty(_match.Errors);
    }

    [Fact]
    public void The_shop_before_a_round_closes_as_the_fight_begins_and_an_Escape_meant_for_it_opens_no_menu()
    {
        _match.Mode.SkipRoundTime();
        _match.RunUntil(() => ShopIsOpen);
        _match.RunUntil(GamePhase.Attack);
        _match.Step(5);
        _match.Tap("Escape");
        Assert.Equal((false, true), (ShopIsOpen, _match.Get<PhysicalInput>().IsActive));
    }

    [Fact]
    public void It_does_not_open_under_the_pointer_of_a_fallen_player_who_still_shoots()
    {
        Player.Kill();
        for (_match.Run(0.5f); !Player.Vitals.IsAlive; _match.Run(0.5f))
        {
            _match.Tap("MouseLeft");
            Assert.False(ShopIsOpen);
        }
    }

    [Fact]
    public void Who_asks_for_it_in_the_very_frame_in_which_he_comes_back_is_free_all_the_same()
    {
        var wait = 0f;
        _ = new EventLog<RespawnTimerUpdatedEvent>(e => wait = e.Time);
        for (var frames = 0; frames < 8; frames++)
        {
            Player.Kill();
            _match.RunUntil(() => ShopIsOpen);
            _match.Run(0.5f);
            _match.Tap("Escape");
            _match.RunUntil(() => wait < frames / _match.App.Rate);
            Controls.Set("B", true);
            _match.RunUntil(() => Player.Vitals.IsAlive);
            _match.Run(0.2f);
            Controls.Set("B", false);
            Assert.Equal((frames, false), (frames, ShopIsOpen));
            Post(new RoundStartedEvent());
        }
    }

    [Fact]
    public void Nobody_is_offered_a_shop_in_a_sudden_death_from_which_he_does_not_come_back()
    {
        foreach (var team in (int[])[1, 2])
            _match.SpawnIdleBot(team);
        _match.Mode.SkipGameTime();
        _match.RunUntil(() => _match.Mode is { OverTimer: true, RoundInProgress: true, Phase: GamePhase.Attack });
        Player.Kill();
        _match.Run(0.5f);
        Assert.False(Scenes.Find<UIShopButtonOpenClose>()!._shopButton.Interactable);
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("leave", false)]
    [InlineData("buy leave", true)]
    [InlineData("hero leave", true)]
    [InlineData("perk leave", true)]
    [InlineData("leave break", true)]
    [InlineData("spend", false)]
    public void Who_left_the_shop_without_using_it_or_has_no_money_is_not_asked_again(string firstTime, bool opens)
    {
        Player.Kill();
        _match.RunUntil(() => ShopIsOpen);
        _match.Run(0.5f);
        foreach (var step in firstTime.Split(' '))
        {
            Do(step);
            _match.Run(0.3f);
        }

        _match.RunUntil(() => Player.Vitals.IsAlive);
        _match.Run(0.5f);
        Player.Kill();
        _match.Run(0.5f);
        var opened = false;
        for (; !Player.Vitals.IsAlive; _match.Step())
            opened |= ShopIsOpen;
        Assert.Equal(opens, opened);
    }

    void Do(string step)
    {
        if (step == "leave")
            _match.Tap("Escape");
        else if (step == "buy")
            Post(new LocalBuyItemRequestEvent(ItemType.Armor, "armor1", 1));
        else if (step == "hero")
            Scenes.FindAll<UIHeroCard>().Single(card => card.Hero?.Id == "jackson")._button.Click();
        else if (step == "perk")
            Post(new LocalEquipPerkRequestEvent(Perk.Eco));
        else if (step == "spend")
            Post(new SpendMoneyEvent(Player.Identity.MappedNetId, Player.Get<PlayerMoneyManager>()!.Money));
        else if (step == "break")
            Post(new GamePhaseChangedEvent(GamePhase.Attack));
    }
}
