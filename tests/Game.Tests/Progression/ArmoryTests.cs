using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class ArmoryTests : IDisposable
{
    readonly TestProgram _game = new();

    public ArmoryTests() => _game.RunToMenu();

    static ArmoryManager Manager => Scenes.Find<ArmoryManager>()!;

    static WeaponDetailsCanvas Details => Manager._weaponDetailsCanvas;

    static string? View => Camera.Main!.Driver?.SceneObject.Name;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(0, "", Armory.Rifles)]
    [InlineData(800, "", Armory.SideArms)]
    [InlineData(800, "Uzi", Armory.Grenades)]
    [InlineData(1400, "Uzi Scan MP5 Flash Shorty", Armory.SideArms)]
    public void The_armory_opens_at_the_cheapest_claim(int fame, string claimed, Armory group)
    {
        UserRepresentation.Instance.UpdateFame(fame);
        foreach (var item in Manager._uiManager.Views.Select(view => view.Item).Where(item => claimed.Split(' ').Contains(item.Key)))
        {
            if (item.IsGrenade)
                Manager.ClaimGrenade(item.GrenadeType);
            else
                Manager.ClaimWeaponPrimary(item.WeaponType);
        }

        _game.Click("Weapons");

        Assert.Equal((group, $"{group}"), (Manager.CurrentArmoryView, View));
    }

    [Fact]
    public void A_claim_plays_out_undisturbed_and_the_back_key_leads_out_step_by_step()
    {
        UserRepresentation.Instance.UpdateFame(600);
        _game.Click("Weapons");
        _game.Run(1);

        _game.Click("ClaimPrimary");
        _game.Tap("Escape");
        Assert.Equal(("Details", true), (View, ShowsDullModel()));
        _game.RunUntil(() => View == "Playback");
        Assert.True(_game.Get<WeaponUnlockManager>().IsPrimaryUnlocked(WeaponType.Uzi));
        Assert.False(ShowsDullModel());

        foreach (var view in new[] { "Details", "SideArms", "Look" })
        {
            _game.Tap("Escape");
            Assert.Equal(view, View);
        }

        _game.RunUntil(() => _game.MenuIsUsable);

        static bool ShowsDullModel() => Details._weaponDetailsModel.ShownWeapon!.Get<Renderer>(In.Children)!.SharedMaterials[0].Dulled;
    }

    [Theory]
    [InlineData(WeaponType.M4, false, 0, "0/600", "hidden")]
    [InlineData(WeaponType.Glock, true, 0, "600/600", "greyed")]
    [InlineData(WeaponType.Rifle, true, 400, "600/600", "offered")]
    public void The_upgrade_asks_for_the_gun_its_experience_and_coins(WeaponType gun, bool trained, int coins, string exp, string button)
    {
        _game.Get<UserDataService>().EarnCoins(coins);
        if (trained)
            _game.Get<WeaponUpgradeSystem>().TryToAddExperience(new(gun), 600);

        Manager.ShowDetails(gun, animateUnlock: false, primary: true);

        var shown = !Details._upgradeButton.Active ? "hidden" : Details._upgradeButton.Interactable ? "offered" : "greyed";
        Assert.Equal((exp, button), (Details._experienceText.Text, shown));
    }

    [Fact]
    public void A_reward_leads_to_its_weapon_also_if_that_hangs_on_no_wall()
    {
        Post(new ArmoryShowWeaponDetailsEvent(new(GrenadeType.Smoke)));
        _game.Step();
        Assert.Equal("Grenades", View);

        Post(new ArmoryShowWeaponDetailsEvent(new(WeaponType.Sniper)));
        _game.Step();
        Assert.Equal(("Details", "Lighthouse"), (View, Details._nameText.Text));
    }

    [Fact]
    public void Every_item_and_mode_can_be_watched()
    {
        foreach (var item in Details._weaponDetailsItems)
        {
            Manager.ShowDetails(item.Identifier, animateUnlock: false, primary: true);
            item.ShowPlayback(primary: item.Identifier.IsGrenade, delayCloseButtons: true);
            _game.Run(2.5f);
            Assert.Null(TestProgram.Reachable("Ok"));
            _game.Click("Ok");
        }
    }

    [Fact]
    public void Halves_of_damage_go_to_the_even_neighbour()
    {
        var gun = Values.Get<WeaponsListSO>().Weapons[0] with
        {
            PlayerDamage = new() { Data = [new() { Damage = 24.5f }] },
            LevelUpgrades = [new(0), new(10)],
        };

        Assert.Equal([24, 26, 24], Enumerable.Range(0, 3).Select(level => UIWeaponDetailsStats.DamageAt(gun, level)));
    }

    [Fact]
    public void Every_level_that_can_be_bought_shows_its_gain()
    {
        var (guns, levels) = (Values.Get<WeaponsListSO>(), Values.Get<WeaponLevelSettings>());
        Manager.ShowDetails(WeaponType.Rifle, animateUnlock: false, primary: true);
        var stats = Scenes.Find<UIWeaponDetailsStats>()!;
        foreach (var gun in guns.Weapons.Where(gun => gun.LevelUpgrades.Length > 1))
        {
            for (var level = 0; level <= levels.MaxLevel; level++)
            {
                stats.Show(gun, level, canRise: level < levels.MaxLevel);
                Assert.Equal(level < levels.MaxLevel, stats._statDamage._upgradeValueContainer.Active);
            }
        }

        foreach (var grenade in Enum.GetValues<GrenadeType>().Where(type => type != GrenadeType.Ball))
        {
            Manager.ShowDetails(new WeaponDetailsWeaponIdentifier(grenade), animateUnlock: false, primary: true);
            Assert.Equal(grenade == GrenadeType.Explosion, Details._levelCard.Active);
            Assert.Equal(grenade == GrenadeType.Explosion, Details._experienceContainer.Active);
        }
    }

    [Fact]
    public void A_perk_is_paid_once_and_leaves_the_dearer_ones_out_of_reach()
    {
        UserRepresentation.Instance.UpdateFame(2300);
        _game.Get<UserDataService>().SpendFame(300);
        _game.Click("Perks");
        _game.RunUntil(() => TestProgram.Reachable("BuyPerk") is not null);
        var cards = Scenes.FindAll<PerkStoreListItem>();
        Assert.Equal([900, 1800], cards.Where(ForSale).Select(card => card.Perk.UnlockFameCost));
        Assert.Equal(900, cards.Single(card => card.IsSelected).Perk.UnlockFameCost);

        var button = cards.First(ForSale)._buyButton;
        button.Click();
        button.Click();
        _game.Run(1);

        Assert.Equal("1,100", Scenes.Find<PerkStoreActivity>()!._fameText.Text);
        Assert.DoesNotContain(cards, ForSale);

        static bool ForSale(PerkStoreListItem card) => card._buyButton is { Active: true, Interactable: true };
    }

    [Fact]
    public void Every_perk_has_a_model_to_show()
    {
        _game.Click("Perks");
        _game.Run(1);
        var store = Scenes.Find<PerkStoreActivity>()!;

        Assert.All(Scenes.FindAll<PerkStoreListItem>(), card =>
        {
            store.SetSelected(card);
            _game.Step();
            Assert.NotNull(store._selectedPerkPreviewRoot.Stage.Get<Renderer>(In.Children));
        });
    }
}
