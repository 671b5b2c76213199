using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class HeroInMatchTests
{
    static readonly MatchPlan LongWarmUp = new() { Bots = false, Settings = TestMatch.Quick with { WarmUpTime = 20 } };

    static CharacterSelectionActivity? Selection => Scenes.Find<CharacterSelectionActivity>();

    [Theory]
    [InlineData("montana", "montana_meadow", 3, WeaponType.Rifle)]
    [InlineData("jackson", "jackson", 1, WeaponType.Shotgun)]
    [InlineData("kite", "skiim", 1, WeaponType.Rifle)]
    public void Closing_the_selection_plays_the_tapped_hero_if_he_is_unlocked(string tapped, string look, int level, WeaponType gun)
    {
        using var match = new TestMatch(LongWarmUp);
        Dress(match);
        match.RunUntil(() => Selection is not null);
        match.Run(0.5f);
        match.Click(Card(tapped));
        Assert.Equal(("skiim", false), (LookOf(match.Player), match.Get<PhysicalInput>().IsActive));

        match.Click(Selection!._exitButton);
        match.Run(1);

        var hero = match.Get<HeroParametersListSO>().GetParametersForHero(HeroModels.HeroIdOf(look));
        var row = hero.GetHeroParametersForLevel(level);
        var vitals = match.Player.Vitals;
        Assert.True(match.Get<PhysicalInput>().IsActive);
        Assert.Equal((look, gun), (LookOf(match.Player), match.Player.WeaponController.CurrentSettings?.Weapon));
        Assert.Equal((row.Hp, row.Armor), (vitals.CurrentHealth, vitals.CurrentArmor));
        Assert.Equal(hero.Perks, match.Player.Get<PerkManager>()!.EquippedPerks);
        Assert.True(match.Player.Body.Head!.IsOrIsBelow(match.Player.ModelContainer!.SceneObject));
        Assert.Equal($"{gun}", match.Player.Get<Figure>(In.Children)!.Held?.Shape.Name);
        Assert.Null(Selection);
        Assert.Empty(match.Errors);
    }

    [Fact]
    public void Host_and_guest_start_their_first_life_with_the_level_and_look_that_were_paid_for()
    {
        using var network = new RemoteMatch();
        var host = network.Add(new TestMatch(new MatchPlan { Bots = false, BeforeStart = _ => Raise() }));
        var guest = network.Join(RemoteMatch.PortOf(host));
        guest.Do(Raise);
        network.RunUntil(() => RemoteMatch.FighterOf(guest) is { JoinedTeam: true, CharacterSpawned: true });
        network.Run(1);

        var row = host.Get<HeroParametersListSO>().GetParametersForHero("skiim").GetHeroParametersForLevel(6);
        foreach (var fighter in (PlayerTeamController[])[host.Player, RemoteMatch.TwinAt(host, RemoteMatch.FighterOf(guest)!)])
        {
            var vitals = fighter.Vitals;
            Assert.Equal(
                ("skiim_summerhut", row.Hp, row.Armor),
                (LookOf(fighter), vitals.CurrentHealth, vitals.CurrentArmor));
        }

        static void Raise()
        {
            App.Current.Context.Get<HeroesDataService>().Update(new HeroEntry { HeroId = "skiim", Level = 6 });
            App.Current.Context.Get<HeroSkinsManager>().SelectSkin("skiim", "summerhut");
        }
    }

    [Fact]
    public void A_selection_that_is_taken_away_chooses_nobody_and_says_nothing()
    {
        using var match = new TestMatch(LongWarmUp);
        var closed = new EventLog<HeroSelectionClosedEvent>();
        match.RunUntil(() => Selection is not null);
        match.Run(0.5f);
        match.Click(Card("jackson"));

        Scenes.Find<HeroSelectionActivityController>()!.Enabled = false;
        match.Run(0.5f);

        Assert.Equal((null, 0, "skiim"), (Selection, closed.Count, LookOf(match.Player)));
    }

    /// <summary>As the limited zones' next game begins, who had fallen is back in the frame in which the warm-up opens his shop.</summary>
    [Fact]
    public void A_shop_that_opens_again_in_the_frame_of_its_end_is_there_and_lets_him_go()
    {
        using var match = new TestMatch(LongWarmUp);
        match.RunUntil(() => Selection is not null);
        match.Run(1);
        Post(new LocalCloseShopEvent());
        Post(new LocalOpenShopEvent());
        match.Run(1);
        Assert.NotNull(Selection);

        match.Tap("Escape");
        match.Run(1);
        Assert.Equal((null, true), (Selection, match.Get<PhysicalInput>().IsActive));
    }

    [Fact]
    public void The_dead_lie_down_and_cannot_be_hit_until_they_are_back()
    {
        using var range = new FiringRange();
        var boxes = range.Player.Get<PlayerCollidersController>()!.Colliders;
        var head = range.Player.Body.Head!;
        Assert.All(boxes, box => Assert.Equal(GameLayers.LocalPlayerCollider, box.SceneObject.Layer));

        range.Player.Vitals.Suicide();
        range.Run(2);
        Assert.Equal((13, true), (boxes.Count(box => !box.Enabled), head.Position.Y < 0.5f));

        range.RunUntil(() => range.Player.Vitals.IsAlive);
        range.Run(0.5f);
        Assert.Equal((13, true), (boxes.Count(box => box.Enabled), head.Position.Y > 1.4f));
        Assert.Empty(range.Errors);
    }

    [Fact]
    public void Every_peer_shows_the_hero_that_a_fighter_is_in_the_colour_of_its_own_side()
    {
        using var network = new RemoteMatch();
        var host = network.Host();
        var client = network.Join(RemoteMatch.PortOf(host));
        network.RunUntil(() => client.Do(() => LocalPlayerTeamController.LocalController is { CharacterSpawned: true, JoinedTeam: true }));
        using (client.App.Use())
        {
            Dress(client);
            client.Get<GamePlayHeroController>().SelectHero(client.Get<HeroList>().GetById("montana")!);
        }

        network.Run(6);
        network.RunUntil(() =>
            host.Do(Fighters).Select(fighter => fighter.Look).SequenceEqual(client.Do(Fighters).Select(fighter => fighter.Look)));
        var seenByHost = host.Do(Fighters);

        Assert.Equal(8, seenByHost.Length);
        Assert.Contains(("montana_meadow", false), seenByHost);
        Assert.Equal(seenByHost.Select(fighter => fighter with { Friendly = !fighter.Friendly }), client.Do(Fighters));
        Assert.Empty(network.Errors);

        static (string Look, bool Friendly)[] Fighters() =>
        [
            .. Scenes.FindAll<PlayerTeamController>()
                .OrderBy(fighter => fighter.NetId)
                .Select(fighter => (LookOf(fighter), fighter.Get<Figure>(In.Children)!.Friendly)),
        ];
    }

    static void Dress(TestGame game)
    {
        game.Get<HeroesDataService>().Update(new HeroEntry { HeroId = "montana", Level = 3 });
        game.Get<HeroSkinsManager>().SelectSkin("montana", "meadow");
    }

    static string LookOf(PlayerTeamController fighter) => fighter.ModelContainer!.SceneObject.Name;

    static Button Card(string heroId) => Scenes.FindAll<UIHeroCard>().Single(card => card.Hero?.Id == heroId)._button;
}
