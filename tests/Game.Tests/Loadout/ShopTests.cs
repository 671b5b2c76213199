namespace Zarvel.Game.Tests;

/// <summary>The shop of an endless warm-up, for a new player with 500 to spend.</summary>
public sealed class ShopTests : IDisposable
{
    readonly TestMatch _match = new(new MatchPlan { FightersATeam = 2, Settings = TestMatch.Quick with { WarmUpTime = 1000 } });
    readonly UIShopManager _shop = Scenes.Find<UIShopManager>()!;

    public ShopTests()
    {
        _match.RunUntil(() => _shop.IsLive && _match.Get<TeamManager>().Players.Count == 4);
        _match.Run(0.8f);
    }

    public void Dispose() => _match.Dispose();

    int Money => _match.Player.Get<PlayerMoneyManager>()!.Money;

    [Theory]
    [InlineData("", "Shotgun", ShopViewState.Unlocked, 500)]
    [InlineData("Smoke", "Shotgun", ShopViewState.NotEnough, 380)]
    [InlineData("Shotgun", "Shotgun", ShopViewState.Equipped, 0)]
    [InlineData("Shotgun", "Rifle", ShopViewState.Owned, 0)]
    [InlineData("Sniper", "Sniper", ShopViewState.NotEnough, 500)]
    [InlineData("Uzi", "Uzi", ShopViewState.Locked, 500)]
    [InlineData("armor1 armor1", "armor1", ShopViewState.Equipped, 300)]
    [InlineData("Eco", "Eco", ShopViewState.Selected, 500)]
    [InlineData("Eco AdditionalGranadeSpace", "AdditionalGranadeSpace", ShopViewState.Selected, 500)] // Skiim's own, not bought
    [InlineData("Mine", "Mine", ShopViewState.Locked, 500)]
    [InlineData("Primary", "armor2", ShopViewState.Unlocked, 500)] // The guns are full
    public void Clicks_buy_what_is_unlocked_and_affordable(string clicks, string item, ShopViewState look, int money)
    {
        foreach (var id in clicks.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Click($"Shop{id}");

        Assert.Equal((look, money), (Tile(item).ViewState, Money));
    }

    [Theory]
    [InlineData("Shotgun", 0.1f, 0)]
    [InlineData("Shotgun", 0.4f, 0)]
    [InlineData("Rifle", 0.1f, 500)] // In hand already
    [InlineData("Smoke", 0.4f, 380)] // Then as many as one can carry
    [InlineData("Shotgun", 2.5f, 0)]
    public void Two_impatient_clicks_pay_once_and_leave_the_item_in_hand(string item, float pause, int money)
    {
        ClickTwice($"Shop{item}", pause);
        Assert.Equal((ShopViewState.Equipped, money), (Tile(item).ViewState, Money));
    }

    [Theory]
    [InlineData(0.1f, 300)]
    [InlineData(0.3f, 100)]
    public void Who_wants_two_grenades_clicks_twice_but_not_as_fast_as_a_double_click(float pause, int money)
    {
        // Without the perk that gives two for one, and with a hand free.
        Click("ShopEco");
        _match.Click(Scenes.Find<UIInventoryGrenadeSlots>()!._button);

        ClickTwice("ShopExplosion", pause);
        Assert.Equal(money, Money);
    }

    [Theory]
    [InlineData("", "You carry it. A click buys one more.")]
    [InlineData("ShopSmoke", "You carry it. Click it in your kit to put it away.")]
    public void The_note_on_a_grenade_offers_one_more_until_the_stack_is_full(string bought, string told)
    {
        if (bought != "")
            Click(bought);

        Tile("Smoke").OnPointerEnter(default!);
        Assert.Contains(told, Scenes.FindAll<Label>(inactive: false).Select(label => label.Text));
    }

    [Theory]
    [InlineData("Shotgun")]
    [InlineData("Shotgun Shotgun")]
    [InlineData("Mine")]
    public void What_comes_with_a_hero_who_is_only_tried_on_goes_with_him(string clicks)
    {
        var (heroes, list) = (_match.Get<GamePlayHeroController>(), _match.Get<HeroList>());
        heroes.Pick(list.GetById("odette")!);
        foreach (var id in clicks.Split(' '))
            Click($"Shop{id}");
        heroes.Pick(list.GetById("skiim")!);
        _match.Run(0.3f);

        Assert.Equal((ShopViewState.Equipped, ShopViewState.Unlocked, 500), (Tile("Rifle").ViewState, Tile("Shotgun").ViewState, Money));
        Assert.Equal(Perk.AdditionalGranadeSpace, _match.Player.Get<PerkManager>()!.EquippedPerks);
    }

    [Fact]
    public void Who_is_still_clicking_when_the_shop_opens_buys_nothing()
    {
        OpenAnew();
        for (var clicks = 0; clicks < 5; clicks++)
            Click("ShopShotgun");
        Assert.Equal(500, Money);

        _match.Run(0.5f);
        Click("ShopShotgun");
        Assert.Equal(0, Money);
    }

    [Theory]
    [InlineData(0, 500)]
    [InlineData(20, 0)]
    public void A_pointer_that_nobody_has_moved_yet_buys_nothing(float moved, int money)
    {
        OpenAnew();
        _match.Run(0.6f);
        _match.Click(Screen.Size / 2 + new Vector2(moved, 0));
        Assert.Equal(money, Money);
    }

    [Theory]
    [InlineData("Space")]
    [InlineData("Enter")]
    public void A_key_that_is_still_being_tapped_when_the_shop_opens_leaves_it_open(string key)
    {
        OpenAnew();
        for (var tap = 0; tap < 4; tap++)
        {
            _match.Tap(key);
            _match.Run(0.4f);
        }

        Assert.True(_shop.IsLive);
        _match.Run(0.4f);
        _match.Tap(key);
        _match.Run(0.5f);
        Assert.False(_shop.IsLive);
    }

    [Theory]
    [InlineData("", 0.45f, 0, true)] // Clicks at the gun in the middle
    [InlineData("", 0.25f, 500, true)] // As fast as in a fight
    [InlineData("Enter", 0.45f, 500, false)]
    public void Who_clicks_or_taps_on_has_seen_the_shop_by_then_and_gets_his_way(string key, float pause, int money, bool open)
    {
        OpenAnew();
        for (var end = Time.RealNow + 3.2f; Time.RealNow < end; _match.Run(pause))
        {
            if (key == "")
                _match.Click(Screen.Size / 2);
            else
                _match.Tap(key);
        }

        Assert.Equal((money, open), (Money, _shop.IsLive));
    }

    [Fact]
    public void Who_clicks_on_at_the_gun_in_his_hand_as_the_shop_opens_keeps_it()
    {
        Click("ShopShotgun");
        OpenAnew();
        for (var end = Time.RealNow + 3.2f; Time.RealNow < end; _match.Run(0.45f))
        {
            _match.Click(Screen.Size / 2);
            Assert.Equal(ShopViewState.Equipped, Tile("Shotgun").ViewState);
        }
    }

    [Fact]
    public void What_was_chosen_in_the_shop_outlasts_the_change_of_hero_that_closes_it()
    {
        foreach (var name in (string[])["ShopEco", "Shoparmor1"])
            Click(name);
        Scenes.FindAll<UIHeroCard>().First(card => card.Hero?.Id == "montana")._button.Click();
        _match.Step(3);
        var promised = Scenes.FindAll<Label>(inactive: false).Select(label => label.Text).ToList();
        Click("CloseShop");

        var hero = Values.Get<HeroParametersListSO>().GetParametersForHero("montana").GetHeroParametersForLevel(1);
        Assert.False(_shop.IsLive);
        Assert.Equal((Perk.Eco, 1.5f * hero.Armor), (_match.Player.Get<PerkManager>()!.EquippedPerks, _match.Player.Vitals.CurrentArmor));
        Assert.Contains($"{MathF.Ceiling(_match.Player.Vitals.MaxHealth)}", promised);
    }

    [Fact]
    public void Kit_and_catalogue_show_what_the_picked_hero_brings_and_the_old_ones_things_when_he_is_kept()
    {
        // From the shop of an earlier life.
        _match.Player.Get<PerkManager>()!.EquipRequest(Perk.Eco);
        _match.Run(0.3f);
        var own = Kit();
        Pick("jackson");
        Assert.Equal(ShopViewState.Equipped, Tile("Shotgun").ViewState);
        Assert.Matches("Doorman.*Kestrel.*Chain Slide", Kit());

        Pick("skiim");
        Assert.Equal(own, Kit());

        Pick("jackson");
        Scenes.Find<HeroSelectionActivityController>()!.Enabled = false;
        _match.Run(0.3f);
        Assert.Equal(own, Kit());

        void Pick(string hero)
        {
            Scenes.FindAll<UIHeroCard>().First(card => card.Hero?.Id == hero)._button.Click();
            _match.Run(0.3f);
        }

        static string Kit() => string.Join(", ", Scenes.Find<UIInventoryManager>()!.SceneObject.GetAll<Label>(In.Children)
            .Where(label => label.SceneObject.ActiveInScene).Select(label => label.Text));
    }

    [Theory]
    [InlineData("Rifle", ShopViewState.Owned)]
    [InlineData("Smoke", ShopViewState.Owned)]
    [InlineData("armor1", ShopViewState.Equipped)]
    public void A_click_on_a_slot_of_the_kit_takes_off_all_but_armour(string item, ShopViewState look)
    {
        Click("ShopSmoke");
        Click("Shoparmor1");
        Assert.Equal(ShopViewState.Equipped, Tile(item).ViewState);

        foreach (var slot in Scenes.FindAll<UIInventorySlotView>())
            _match.Click(slot._button);
        Assert.Equal(look, Tile(item).ViewState);

        Click("CloseShop");
        Assert.NotNull(_match.Player.WeaponController.CurrentWeapon);
    }

    [Fact]
    public void A_third_kind_of_grenade_is_neither_paid_for_nor_had_before_there_is_room_and_says_so()
    {
        bool Warns()
        {
            Tile("Explosion").OnPointerEnter(default!);
            return Scenes.FindAll<Label>(inactive: false).Any(label => label.Text.Contains("make room"));
        }

        Click("ShopExplosion");
        Assert.Equal((true, ShopViewState.Unlocked, 500), (Warns(), Tile("Explosion").ViewState, Money));

        _match.Click(Scenes.Find<UIInventoryGrenadeSlots>()!._button);
        Assert.False(Warns());
        Click("ShopExplosion");
        Assert.Equal((ShopViewState.Equipped, 300), (Tile("Explosion").ViewState, Money));
    }

    [Theory]
    [InlineData(60, 1, "$60", "Click to buy.")]
    [InlineData(60, 0, "full", "Your guns are full.")]
    [InlineData(59, 1, "$60", "Too dear: you need $1 more. Hits, knockouts and held zones pay.")]
    public void The_refill_tells_whether_it_is_of_use_and_can_be_paid_for(int money, int roundsFired, string price, string told)
    {
        _match.Player.WeaponController.CurrentWeapon!.Bullets -= roundsFired;
        _shop.ScrollTo(1);
        _match.Run(1);
        var refill = Scenes.Find<UIAmmoShopItem>()!;
        _match.Player.Get<PlayerMoneyManager>()!.SpendMoney(Money - money);
        _match.Run(0.3f);

        Controls.Point(0, refill.SceneObject.Need<Widget>().ScreenRect.Centre, down: false);
        _match.Run(0.1f);

        Assert.Contains(told, Scenes.FindAll<Label>(inactive: false).Select(label => label.Text));
        Assert.Equal((price, roundsFired == 0 ? Theme.Low : money >= 60 ? Theme.Volt : Theme.RedHi), (refill._text1.Text, refill._text1.Colour));
    }

    [Fact]
    public void A_weapons_slot_marks_it_to_be_replaced_and_takes_the_mark_back()
    {
        var slot = Scenes.FindAll<UIWeaponSlot>().Single(slot => slot._slotIndex == 0);
        var item = new UIWeaponItem { _header = new() };
        item.InitData(WeaponSettingsSO.WeaponType.Rifle, headerActive: true);
        Add(new Widget { item });

        slot.OnButtonPressed();
        Assert.Equal((true, ShopViewState.Selected), (slot._switchImage.Active, Tile("Rifle").ViewState));
        Assert.Equal(ItemState.SetToSwitch, item.ItemState);
        slot.OnButtonPressed();
        Assert.Equal((false, ItemState.Equipped), (slot._switchImage.Active, item.ItemState));
    }

    [Fact]
    public void Armour_on_sale_by_itself_is_bought_by_its_button()
    {
        var item = new UIArmorShopItem
        {
            _states = [], _text1 = new(Theme.Body), _text2 = new(Theme.Body), _bakcgroundImage = new(), _weaponImage = new(), _lock = new(),
        };
        item.InitData("armor1");
        var button = Add(new Button(Theme.CardButton) { item });
        item.OnLocalPlayerLoaded(new(1, _match.Player));

        button.Click();
        _match.Run(0.3f);

        Assert.Equal((ItemState.Equipped, 300), (item.State, Money));
    }

    [Fact]
    public void A_drag_turns_the_page_only_while_swipes_are_allowed()
    {
        var swipes = new EventLog<ShopSwipeEvent>();
        _shop.SetSwipes(leftEnabled: false, rightEnabled: true);
        Assert.Equal(0, Drag());

        _shop.SetSwipes(leftEnabled: true, rightEnabled: true);
        Assert.Equal((1, -1, 500), (Drag(), swipes.Single().HorizontalDirection, Money));

        float Drag()
        {
            for (var frame = 0; frame <= 10; frame++)
            {
                Controls.Point(0, _shop._scrollRect.ScreenRect.Centre - new Vector2(20 * frame, 0), down: frame < 10);
                _match.Step();
            }

            _match.Run(1);
            return _shop._scrollRect.Progress;
        }
    }

    [Fact]
    public void Who_keeps_leaving_without_buying_is_shown_what_he_can_afford()
    {
        for (var opening = 2; opening <= 3; opening++)
        {
            Assert.False(Tile("Shotgun")._background!.Active);
            _match.Tap("Enter");
            _match.Run(0.5f);
            _match.Tap("B");
            _match.Run(0.8f);
        }

        Assert.Equal((true, false), (Tile("Shotgun")._background!.Active, Tile("Sniper")._background!.Active));
    }

    [Theory]
    [InlineData("Glock", 100, "$100", true)]
    [InlineData("Glock", 99, "$100", false)]
    [InlineData("M4", 5000, "", false)]
    public void A_weapon_on_sale_by_itself_follows_fame_price_and_money(string id, int money, string price, bool pressable)
    {
        var item = new UIWeaponShopItem
        {
            _weaponList = Values.Get<WeaponsListSO>(), _states = [new(ItemState.NotOwned)],
            _text1 = new(Theme.Body), _text2 = new(Theme.Body), _bakcgroundImage = new(), _weaponImage = new(), _lock = new(),
        };
        item.InitData(id);
        var button = Add(new Button(Theme.CardButton) { item });

        item.OnLocalPlayerLoaded(new(1, _match.Player));
        ShopManager.Instance!.BroadcastItems();
        Post(new LocalMoneyUpdatedEvent(money));

        Assert.Equal((price, id, pressable), (item._text1.Text, item._text2.Text, button.Interactable));
    }

    [Fact]
    public void The_team_chooser_lists_both_sides_and_offers_the_one_with_room()
    {
        UITeam blue = Team(1, seats: 2), red = Team(2, seats: 3);
        var chooser = new UITeamChooser { _blueTeam = blue, _redTeam = red, _spectateButton = new(Theme.CardButton), _content = new() };
        Add(new Widget { chooser });

        chooser.UpdateTeams();

        Assert.Equal((false, true), (blue._button.Active, red._button.Active));
        Assert.Contains(_match.Player.Name, blue.players.Select(row => row._playerName.Text));
        Assert.Equal([true, true, false], red.players.Select(row => row.SceneObject.Active));

        static UITeam Team(int id, int seats) =>
            new() { TeamId = id, _maxPlayers = seats, _button = new(Theme.CardButton), players = [Row(), Row(), Row()] };

        static UiTeamPLayer Row() => new Label(Theme.Body).As(out var name).SceneObject.Add(new UiTeamPLayer { _playerName = name });
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Hitting_a_team_mate_is_pointed_out_for_a_moment(bool mate)
    {
        var notice = Scenes.Find<UIFriendlyFireInfo>()!._friendlyFireInfo;
        var victim = _match.Get<TeamManager>().Players.Values.First(other => other.IsBot && other.IsEnemy(_match.Player) != mate);
        _match.Tap("Space");
        _match.Run(0.5f);

        Post(new DemageDealtEvent(_match.Player.Identity.MappedNetId, victim.Identity.MappedNetId));
        _match.Run(1.9f);
        Assert.Equal(mate, notice.Active);
        _match.Run(0.2f);
        Assert.False(notice.Active);
    }

    static UIShopBasicItem Tile(string id) => Scenes.FindAll<UIShopBasicItem>().Single(item => item.ItemId == id);

    static T Add<T>(T widget) where T : Widget => Scenes.Active.Context.Create(new Template<T>("Test", () => widget));

    void Click(string name)
    {
        Scenes.FindAll<Button>(inactive: false).Single(button => button.SceneObject.Name == name).Click();
        _match.Run(0.3f);
    }

    void ClickTwice(string name, float pause)
    {
        if (TestProgram.Reachable(name) is null)
        {
            _shop.ScrollTo(1);
            _match.Run(1);
        }

        var button = TestProgram.Reachable(name)!;
        _match.Click(button);
        _match.Run(pause);
        _match.Click(button);
        _match.Run(0.3f);
    }

    void OpenAnew()
    {
        Click("CloseShop");
        _match.Run(0.5f);
        UIShopButtonOpenClose.OpenShop();
        _match.RunUntil(() => _shop.IsLive);
    }
}
