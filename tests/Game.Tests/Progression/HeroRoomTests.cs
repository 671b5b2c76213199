namespace Zarvel.Game.Tests;

public sealed class HeroRoomTests : IDisposable
{
    readonly TestProgram _game = new();

    public HeroRoomTests() => _game.RunToMenu();

    static HeroesListRoomController Room => Scenes.Find<HeroesListRoomController>()!;

    static UIHeroDetails Details => Scenes.Find<UIHeroDetails>()!;

    static SceneObject Model => Scenes.Find<HeroDetailsModelSpawner>()!.SceneObject.Children.Single();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_room_opens_at_the_users_hero_and_is_found_again_where_it_was_left()
    {
        UserRepresentation.Instance.UpdateSelectedCharacter("montana");
        _game.Click("Heroes");
        _game.Click("Next");
        _game.Run(1);
        var spots = Room._modelSpawnPoints;
        Assert.Equal([3], spots.Index().Where(spot => spot.Item.SceneObject.Position.Z < -0.99f).Select(spot => spot.Index));
        Assert.Equal(spots[3].CharacterParentTransformOriginPosition, Room._cameraPivot.Position);

        _game.Click(Screen.Size / 2);
        _game.RunUntil(() => TestProgram.Reachable("Skin") is not null);
        Assert.Equal("Odette", Details._nameText.Text);
        _game.Tap("Escape");
        _game.Tap("Escape");
        _game.RunUntil(() => TestProgram.Reachable("Next") is not null);
        Assert.Equal(3, Room.CurrentIndex);

        _game.Tap("Escape");
        _game.RunToMenu();
    }

    [Theory]
    [InlineData(0, 10, 500, "Unlock", "10/10", "500", true)]
    [InlineData(0, 10, 499, null, "10/10", "500", true)]
    [InlineData(1, 4, 200, "Upgrade", "4/4", "200", true)]
    [InlineData(10, 999, 99_999, null, "999/0", "0", false)]
    public void The_details_offer_the_next_level_to_whoever_can_pay_it(
        int level, int cards, int coins, string? button, string cardsText, string price, bool showsGain)
    {
        _game.Get<HeroesDataService>().Update(new HeroEntry { HeroId = "kite", Level = level, CardsEarned = cards });
        _game.Get<UserDataService>().EarnCoins(coins);

        OpenDetails("kite");

        Assert.Equal(button, (TestProgram.Reachable("Unlock") ?? TestProgram.Reachable("Upgrade"))?.SceneObject.Name);
        Assert.Equal((cardsText, price), (Details._cardsCost._cardsText.Text, Details._coinsText.Text));
        Assert.Equal((showsGain, showsGain), (Details._health.Gain.Text.StartsWith('+'), Details._nextLevel.Active));
    }

    [Fact]
    public void A_double_click_pays_for_one_level()
    {
        _game.Get<HeroesDataService>().Update(new HeroEntry { HeroId = "kite", Level = 1, CardsEarned = 99 });
        _game.Get<UserDataService>().EarnCoins(9_999);
        OpenDetails("kite");

        var upgrade = TestProgram.Reachable("Upgrade")!;
        _game.Click(upgrade);
        _game.Click(upgrade);

        Assert.Equal(2, _game.Get<HeroUpgradeSystem>().Get("kite").Level);
    }

    [Fact]
    public void A_locked_skin_is_only_tried_on()
    {
        var skins = _game.Get<HeroSkinsManager>();
        skins.UnlockSkin("montana", "meadow");
        OpenDetails("");
        var requirements = Scenes.Find<UIHeroLevelAndSkinUnlockRequirements>()!._requirementsContainer;

        (string? Tapped, string Shown, string? Worn, bool Locked)[] taps =
        [
            ("meadow", "montana_meadow", "meadow", false), ("goldhorn", "montana_goldhorn", "meadow", true), (null, "montana", null, false),
        ];
        foreach (var (tapped, shown, worn, locked) in taps)
        {
            _game.Click(Scenes.FindAll<UIHeroSkinElement>().Single(element => element.SkinId == tapped)._button);
            Assert.Equal((shown, worn, locked), (Model.Name, skins.GetSelectedSkinId("montana"), requirements.Active));
        }
    }

    [Fact]
    public void The_mouse_turns_the_hero()
    {
        OpenDetails("");
        var before = Model.Forward;

        foreach (var (x, down) in new[] { (0, false), (0, true), (100, true) })
        {
            Controls.Point(0, Screen.Size / 2 + new Vector2(x, 0), down);
            Controls.Set("MouseLeft", down);
            _game.Step();
        }

        Assert.InRange(Vector3.Dot(before, Model.Forward), -1, 0.5f);
    }

    void OpenDetails(string heroId)
    {
        _game.Get<HeroDetailsRequest>().Open(heroId, "", _game.Get<FadePanel>());
        _game.RunUntil(() => TestProgram.Reachable("Skin") is not null);
    }
}
