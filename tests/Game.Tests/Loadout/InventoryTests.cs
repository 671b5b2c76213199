namespace Zarvel.Game.Tests;

/// <summary>
/// The first hero starts with a Rifle, a Glock, a Scan and a Smoke grenade, and gets two grenades for one. He has 2000 to spend.
/// </summary>
public sealed class InventoryTests : IDisposable
{
    readonly TestMatch _match = new(new MatchPlan { Bots = false, Settings = TestMatch.Quick });
    readonly Inventory _inventory;

    public InventoryTests()
    {
        new Pilot(_match).WaitForTheFight();
        _inventory = _match.Player.SceneObject.Need<Inventory>();
        Post(new AddMoneyEvent(2000 - Money, _match.Player.Identity.MappedNetId));
    }

    public void Dispose() => _match.Dispose();

    int Money => _match.Player.SceneObject.Need<PlayerMoneyManager>().Money;

    string Weapons => string.Join(' ', _inventory.SlotManagers[ItemType.Weapon].Slots.Select(slot => slot.EquippedItem?.ItemID ?? "-"));

    string Grenades =>
        string.Join(' ', _inventory.SlotManagers[ItemType.Granade].EquippedItems.Select(item => $"{item.ItemID}:{item.Amount}"));

    void Buy(ItemType type, string ids)
    {
        foreach (var id in ids.Split(' '))
        {
            Post(new LocalBuyItemRequestEvent(type, id, 1));
            _match.Step(2);
        }
    }

    void Die()
    {
        _match.Player.Vitals.RequestSuicide();
        _match.RunUntil(() => _match.Player.State == PlayerTeamController.PlayerState.Dead);
        _match.Step(2);
    }

    void Respawn()
    {
        _match.RunUntil(() => _match.Player.State == PlayerTeamController.PlayerState.Alive);
        _match.Step(2);
    }

    [Theory]
    [InlineData("M4", "M4 Glock", 1000)]
    [InlineData("Uzi", "Rifle Uzi", 1700)]
    [InlineData("M4 M4", "- Glock", 1000)]
    [InlineData("M4 Rifle", "Rifle Glock", 1000)]
    [InlineData("Rifle Uzi", "Uzi Glock", 1700)]
    [InlineData("M4 VK_47", "M4 Glock", 1000)]
    [InlineData("Slingshot", "Rifle Glock", 2000)]
    public void Asking_for_weapons_buys_swaps_or_takes_off(string requests, string slots, int money)
    {
        Buy(ItemType.Weapon, requests);

        Assert.Equal((slots, money), (Weapons, Money));
        Assert.Equal(slots.Replace("- ", ""),
            string.Join(' ', _match.Player.WeaponController.EquippedWeapons.Select(weapon => weapon.Settings.Weapon)));
        Assert.Empty(_match.Errors);
    }

    [Theory]
    [InlineData("Smoke", "Scan:1 Smoke:3", 1880)]
    [InlineData("Smoke Smoke", "Scan:1", 1880)]
    [InlineData("Explosion", "Scan:1 Smoke:1", 1800)]
    public void Grenades_stack_up_to_the_limits(string requests, string carried, int money)
    {
        Buy(ItemType.Granade, requests);
        Assert.Equal((carried, money), (Grenades, Money));
    }

    [Fact]
    public void The_thrower_hears_of_a_heros_grenades_and_of_the_last_one_of_a_kind()
    {
        var told = new EventLog<SetEquippedGrenades>();
        _inventory.ForceEquipGrenades([new GrenadeInfo { Grenade = GrenadeType.Flash, Count = 2 }]);
        Post(new LocalGrenadeUsedEvent(GrenadeType.Flash));
        Assert.Equal([new GrenadeData(GrenadeType.Flash, 1)], told[^1].GrenadeData);

        Post(new LocalGrenadeUsedEvent(GrenadeType.Flash));
        Assert.Empty(told[^1].GrenadeData);
        Assert.DoesNotContain(_inventory.OwnedItems, item => item is GranadeItem);
    }

    [Fact]
    public void What_is_carried_is_lost_at_death_and_what_is_bought_while_dead_outlasts_the_respawn()
    {
        Buy(ItemType.Weapon, "Uzi");
        Die();
        Assert.Equal(("Rifle Glock", "Scan:1 Smoke:1"), (Weapons, Grenades));

        Buy(ItemType.Weapon, "M4");
        Respawn();
        Assert.Equal(("M4 Glock", "Scan:1 Smoke:1"), (Weapons, Grenades));
        Assert.Equal(4, _inventory.OwnedItems.Count(item => item.ItemState == ItemState.Equipped));

        Die();
        Respawn();
        Assert.Equal("Rifle Glock", Weapons);
    }

    [Fact]
    public void Without_instant_equipping_a_purchase_waits_in_the_box_for_a_marked_slot_until_it_is_dropped()
    {
        var settings = Values.Get<PlayerInventorySO>() with { AlwaysEquipp = false };
        typeof(Inventory).GetProperty(nameof(Inventory.InventorySettings))!.SetValue(_inventory, settings);
        var chests = new EventLog<LocalDropChestRequestEvent>();

        Buy(ItemType.Weapon, "M4");
        Assert.Equal(ItemState.Owned, StateOf("M4"));

        Post(new LocalSetToSwitchItemRequestEvent(ItemType.Weapon, "Rifle", 1));
        Buy(ItemType.Weapon, "M4");
        Assert.Equal((ItemState.InTheBox, "Rifle Glock", 1000), (StateOf("M4"), Weapons, Money));

        Post(new LocalRemoveFromTheBoxRequestEvent(ItemType.Weapon, "M4", 1));
        Assert.Equal(ItemState.Owned, StateOf("M4"));

        Buy(ItemType.Weapon, "M4");
        Post(new LocalDropRequestEvent(""));
        Assert.Equal([new ItemData("M4", ItemType.Weapon, 0)], Assert.Single(chests).Items);
        Assert.Null(StateOf("M4"));

        // The rifle is still marked, and must find its slot again.
        Die();
        Assert.Equal((ItemState.Equipped, "Rifle Glock"), (StateOf("Rifle"), Weapons));

        ItemState? StateOf(string id) => _inventory.OwnedItems.SingleOrDefault(item => item.ItemID == id)?.ItemState;
    }

    [Fact]
    public void Bought_ammunition_refills_the_weapon_in_hand_and_is_used_up()
    {
        var weapon = _match.Player.WeaponController.CurrentWeapon!;
        var full = weapon.Bullets + weapon.AvailableAmmo;
        new Pilot(_match).Press(1, "MouseLeft");
        Assert.True(weapon.Bullets + weapon.AvailableAmmo < full);

        // The second would fill nothing, and is not sold.
        Buy(ItemType.Ammo, "Primary Primary");
        Assert.Equal((full, 1940), (weapon.Bullets + weapon.AvailableAmmo, Money));

        // Nor do the dead need one, who come back with full guns.
        new Pilot(_match).Press(1, "MouseLeft");
        Die();
        Buy(ItemType.Ammo, "Primary");
        Assert.Equal(1940, Money);
    }

    [Fact]
    public void Armour_adds_to_the_heros_own_once_and_for_one_life()
    {
        var vitals = _match.Player.Vitals;
        var own = vitals.MaxArmor;
        Buy(ItemType.Armor, "armor1 armor1");
        Assert.Equal((1.5f * own, 1800), (vitals.CurrentArmor, Money));

        Die();
        Buy(ItemType.Armor, "armor2");
        Respawn();
        vitals.SetMaxHpAndArmor(100, own);
        Assert.Equal(2 * own, vitals.CurrentArmor);

        Die();
        Respawn();
        Assert.Equal(own, vitals.CurrentArmor);
        Assert.True(own > 0);
    }

    [Theory]
    [InlineData("Flash", "Flash:2 Explosion:1")]
    [InlineData("Explosion", "Explosion:3")]
    [InlineData("Flash Smoke", "Flash:2 Smoke:2")]
    public void A_heros_grenades_join_those_bought_while_dead_however_often_they_are_handed_out(string bought, string carried)
    {
        Die();
        _inventory.ForceEquipGrenades([]);
        Buy(ItemType.Granade, bought);
        for (var round = 0; round < 2; round++)
            _inventory.ForceEquipGrenades([new GrenadeInfo { Grenade = GrenadeType.Explosion, Count = 1 }]);

        Assert.Equal(carried, Grenades);
    }

    [Fact]
    public void A_perk_request_replaces_the_whole_set()
    {
        var perks = _match.Player.SceneObject.Need<PerkManager>();
        perks.EquipRequest(Perk.Combo | Perk.Shield);
        var seen = new EventLog<LocalEquippedPerkUpdatedEvent>();
        Post(new LocalEquipPerkRequestEvent(Perk.Sprint | Perk.Eco));
        _match.Step();

        Assert.Equal([0, Perk.Sprint | Perk.Eco], seen.Select(e => e.EquippedPerks).Distinct());
    }
}
