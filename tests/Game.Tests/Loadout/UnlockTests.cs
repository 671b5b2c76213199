namespace Zarvel.Game.Tests;

public sealed class UnlockTests : IDisposable
{
    readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("MP5", 800, ItemType.Weapon, true)]
    [InlineData("MP5", 799, ItemType.Weapon, false)]
    [InlineData("Slingshot", 99999, ItemType.Weapon, false)]
    [InlineData("Flash", 0, ItemType.Granade, false)]
    [InlineData("eco", 0, ItemType.Perk, true)]
    [InlineData("armor1", 99999, ItemType.Armor, false)]
    public void Fame_opens_what_has_a_row(string id, int fame, ItemType type, bool usable) =>
        Assert.Equal(usable, _game.Get<ItemUnlockSettingsSO>().CanUse(id, fame, type));

    [Fact]
    public void An_unlocked_perk_is_paid_for_saved_and_no_longer_counted()
    {
        var perks = _game.Get<PerkUnlockManager>();
        var affordable = perks.GetPerksWeCanAffordCount(1800);
        Assert.Equal((true, false), (perks.IsUnlocked(Perk.Eco), perks.IsUnlocked(Perk.Combo)));

        perks.Unlock(Perk.Combo, 900);

        var saved = _game.Get<UserDataService>().Load();
        Assert.Equal((900, Perk.Combo, affordable - 1), (saved.FameSpent, saved.UnlockedPerks!.Single(), perks.GetPerksWeCanAffordCount(1800)));
    }

    [Fact]
    public void A_perks_values_name_their_perk_and_a_perk_without_a_row_costs_nothing()
    {
        var valued = _game.Get<PerkManagerSO>().Perks.Where(perk => perk.Data is not null).ToList();
        Assert.NotEmpty(valued);
        Assert.All(valued, perk => Assert.Equal(perk.PerkType, perk.Data!.PerkType));

        var costs = new PerksCostSO { PerkCosts = [new(Perk.Mine, 3), new(Perk.Mine, 4)] };
        Assert.Equal((3, 0, 0), (costs.GetCost(Perk.Mine), costs.GetCost(Perk.Eco), new PerksCostSO().GetCost(Perk.Mine)));
    }

    /// <summary>An opening a letter, the present one last: "d" the item was too dear, "a" affordable, "b" he bought.</summary>
    [Theory]
    [InlineData("dda", false, true)]
    [InlineData("dada", false, false)]
    [InlineData("da", false, false)]
    [InlineData("aaa", false, false)]
    [InlineData("aaa", true, true)]
    [InlineData("aa", true, false)]
    [InlineData("baa", true, false)]
    [InlineData("baaaa", true, true)]
    public void The_shop_reminds_of_what_has_become_affordable_or_is_never_bought(string openings, bool remindsTheIdle, bool reminds)
    {
        var tracker = new ShopViewTracker(new()
        {
            ShopHistoryTrackerMaxCount = 4, HowManyTimesLockedViewHasToBeShownToAnimate = 2,
            RemindWhenNotActive = remindsTheIdle, ReminderNonActiveShopCount = 3, MinimumBoughtItemsToTrigger = 0,
        });
        foreach (var opening in openings)
        {
            var look = opening == 'd' ? ShopViewState.NotEnough : ShopViewState.Unlocked;
            tracker.AddHistoryUpdateState(new() { ShopItemViewData = { ["M4"] = new(look) } });
            if (opening == 'b')
                tracker.AddBuyAction();
        }

        Assert.Equal(reminds, tracker.ShouldRemindOf("M4", tracker.ShouldRemindWhenNonActive()));
    }
}
