using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Tests;

public sealed class RemotePurchaseTests : IDisposable
{
    readonly RemoteMatch _network = new();
    readonly TestMatch _host;
    readonly TestGame _guest;
    readonly PlayerTeamController _buyer;
    readonly SceneObject _buyerOnHost;

    public RemotePurchaseTests()
    {
        _host = _network.Add(new TestMatch(new MatchPlan { Bots = false }));
        _guest = _network.Join(RemoteMatch.PortOf(_host));
        _network.RunUntil(() => _guest.Do(() => LocalPlayerTeamController.LocalController is { CharacterSpawned: true, JoinedTeam: true }));
        _network.Run(2);
        _buyer = _guest.Do(() => LocalPlayerTeamController.LocalController!);
        _buyerOnHost = _host.Do(() => NetworkManager.Find(_buyer.NetId)!);
    }

    public void Dispose() => _network.Dispose();

    [Fact]
    public void A_guest_buys_from_his_own_money_and_the_host_sees_what_he_carries()
    {
        var money = _guest.Do(() => new EventLog<LocalMoneyUpdatedEvent>());
        var ownArmor = _buyer.Vitals.MaxArmor;
        Buy(ItemType.Weapon, "M4");
        Buy(ItemType.Weapon, "Slingshot");
        Buy(ItemType.Armor, "armor9");
        Buy(ItemType.Armor, "armor1");
        Buy(ItemType.Weapon, "Shorty");
        _guest.Do(() => _buyer.SceneObject.Need<Inventory>().UnEquipSlot(ItemType.Weapon, 0));
        _network.Run(0.2f);

        Assert.Equal([300, 50], money.Select(e => e.Money));
        Assert.Equal(500, _host.Player.SceneObject.Need<PlayerMoneyManager>().Money);
        Assert.Equal(WeaponType.Shorty, _buyerOnHost.Need<PlayerWeaponController>().CurrentSettings?.Weapon);
        Assert.Equal(ownArmor * 1.5f, _buyer.Vitals.CurrentArmor);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void Who_clicks_faster_than_his_line_pays_for_all_that_he_gets()
    {
        var refused = _guest.Do(() => new EventLog<FailedToBuyItemEvent>());
        foreach (var (type, id) in new[] { (ItemType.Weapon, "Shorty"), (ItemType.Armor, "armor1"), (ItemType.Granade, "Explosion") })
            _guest.Do(() => Post(new LocalBuyItemRequestEvent(type, id, 1)));
        _network.Run(0.2f);
        Assert.Equal("Explosion", Assert.Single(refused).ItemName);

        _host.Do(() => Post(new AddMoneyEvent(150, _buyer.Identity.MappedNetId)));
        _network.Run(0.2f);
        Buy(ItemType.Granade, "Explosion");
        Assert.Equal((1, 0), (refused.Count, _buyer.SceneObject.Need<PlayerMoneyManager>().Money));
    }

    [Fact]
    public void A_chest_goes_to_its_finder_alone()
    {
        ItemData[] chest = [new("Slingshot", ItemType.Weapon, 0), new("M4", ItemType.Weapon, 0)];
        _host.Do(() => _buyerOnHost.Need<Inventory>().ServerAddItemsFromChest(chest));
        _network.Run(0.3f);

        Assert.Equal(WeaponType.M4, _buyer.WeaponController.CurrentSettings?.Weapon);
        Assert.Equal(WeaponType.Rifle, _host.Player.WeaponController.CurrentSettings?.Weapon);
        Assert.Empty(_network.Errors);
    }

    [Fact]
    public void The_safe_takes_money_only_from_the_account_of_who_asks_and_only_what_is_there()
    {
        foreach (var (netId, amount) in new[] { (_host.Player.NetId, 1), (_buyer.NetId, 20), (_buyer.NetId, 481), (_buyer.NetId, -4) })
            _guest.Do(() => Scenes.Find<SafeManager>()!.RemoveMoneyRequest(netId, amount));
        _network.Run(0.2f);

        var accounts = _host.Do(() => Scenes.Find<SafeManager>()!.PlayerEconomyStates);
        Assert.Equal((500, 480), (accounts[_host.Player.NetId].Money, accounts[_buyer.NetId].Money));
    }

    void Buy(ItemType type, string id)
    {
        _guest.Do(() => Post(new LocalBuyItemRequestEvent(type, id, 1)));
        _network.Run(0.2f);
    }
}
