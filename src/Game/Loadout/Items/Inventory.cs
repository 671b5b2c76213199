namespace Zarvel.Game.Loadout;

/// <summary>What a fighter owns and carries. It works on the owning client alone; the server only keeps his money.</summary>
public sealed partial class Inventory : NetworkComponent
{
    const WeaponSettingsSO.WeaponType DefaultPistol = WeaponSettingsSO.WeaponType.Glock;
    const int PrimarySlot = 0;
    const int SecondarySlot = 1;

    public required PlayerInventorySO InventorySettings { private get; init; }
    public required WeaponsListSO WeaponData { private get; init; }
    public required GrenadeListSO GrenadeList { private get; init; }

    readonly List<InventoryItem> _ownedItems = [];
    readonly Dictionary<ItemType, SlotManager> _slotManagers = [];

    /// <summary>What the player has paid for. All else came with a hero, and goes with him.</summary>
    readonly HashSet<InventoryItem> _bought = [];

    IReadOnlyList<GrenadeInfo> _defaultGrenades = [];

    PlayerTeamController _controller = null!;
    PlayerRuntimeIdentity _identity = null!;
    PlayerMoneyManager _moneyManager = null!;
    PerkManager _perkManager = null!;

    /// <summary>In the order in which they were acquired.</summary>
    public IReadOnlyList<InventoryItem> OwnedItems => _ownedItems;

    /// <summary>Those that his hero brings.</summary>
    public IReadOnlyList<WeaponSettingsSO.WeaponType> DefaultWeapons { get; private set; } = [];

    /// <summary>Empty until the owning client has authority.</summary>
    public IReadOnlyDictionary<ItemType, SlotManager> SlotManagers => _slotManagers;

    public bool HasRoomForGrenadeKind =>
        _ownedItems.Count(item => item is GranadeItem { ItemState: ItemState.Equipped }) < InventorySettings.MaxEquippedGranadeCount;

    /// <summary>Whether a carried gun could take a refill.</summary>
    public bool LacksRounds => _controller.WeaponController.EquippedWeapons.Any(weapon => !weapon.IsFull);

    bool IsAlive => _controller.State == PlayerTeamController.PlayerState.Alive;

    protected override void OnCreated()
    {
        _controller = Get<PlayerTeamController>()!;
        _identity = Get<PlayerRuntimeIdentity>()!;
        _moneyManager = Get<PlayerMoneyManager>()!;
        _perkManager = Get<PerkManager>()!;
    }

    protected override void OnStartAuthority()
    {
        Register(this);
        _slotManagers[ItemType.Weapon] = new WeaponSlotManager(WeaponData);
        _slotManagers[ItemType.Granade] = new GranadeSlotManager(GrenadeList);
        _slotManagers[ItemType.Ammo] = new InventoryAmmoManager();
        _slotManagers[ItemType.Armor] = new ArmorSlotManager();
        foreach (var manager in _slotManagers.Values)
            manager.Initilize();
        InitSlots();
    }

    protected override void OnStopAuthority()
    {
        UnRegister(this);
        foreach (var manager in _slotManagers.Values)
            manager.DeInitilize();
    }

    [Subscribe]
    public void OnLocalEquipItemRequestEvent(LocalEquipItemRequestEvent e)
    {
        if (FindOwned(e.ItemId) is { ItemState: ItemState.Owned } item)
            TryEquipAndBox(item);
    }

    [Subscribe]
    public void OnInventoryRemoveItemRequest(InventoryRemoveItemRequestEvent e)
    {
        if (_ownedItems.Contains(e.ItemToRemove))
            RemoveFromInventory(e.ItemToRemove);
        BroadCastInventory();
    }

    [Subscribe]
    public void OnPlayerKilled(LocalPlayerKilledEvent e)
    {
        ClearOnlyEquippedItems();

        // He comes back with what his hero brings; an empty kit would have him pay for it.
        HandOutHerosKit();
    }

    [Subscribe]
    public void OnClearInventory(ClearInventoryEvent e) => ClearInventory();

    [Subscribe]
    public void OnShopClosed(ShopClosedEvent e)
    {
        if (_slotManagers[ItemType.Weapon].GetEquippedItemsCount() == 0)
            ForceEquipWeapon(DefaultPistol, SecondarySlot, forceEquip: false);
    }

    /// <summary>Only grenades can be had more than once.</summary>
    public bool CheckIfCanAddItemToInventory(InventoryItem item) =>
        FindOwned(item.ItemID) is not { } owned || (item is GranadeItem && owned.Amount < InventorySettings.MaxGranadeCount);

    public void BroadCastInventory() => Post(new InventoryUpdatedEvent(_moneyManager.Money, _slotManagers, _ownedItems));

    public void UnEquipSlot(ItemType itemType, int index)
    {
        ManagerOf(itemType)?.UnEquipSlot(index);
        BroadCastInventory();
    }

    public void ClearInventory()
    {
        SetEquippement();
        BroadCastInventory();
    }

    /// <summary>The server's word that a new game has begun: he has what his hero brings.</summary>
    [ToOne]
    public void BeginAnew()
    {
        if (Sent())
            return;

        SetEquippement();
        HandOutHerosKit();
    }

    /// <summary>Empties everything without telling anybody.</summary>
    public void SetEquippement()
    {
        _ownedItems.Clear();
        _bought.Clear();
        foreach (var manager in _slotManagers.Values)
            manager.ClearInventory();
    }

    /// <summary>Hands out a hero's weapons, one a slot. Where a bought one is, his own stays at hand.</summary>
    public void ForceEquipWeapons(IReadOnlyList<WeaponSettingsSO.WeaponType> weapons)
    {
        DefaultWeapons = weapons;
        if (MakeRoomForLoadout(ItemType.Weapon) is not { } manager)
            return;

        foreach (var (slot, kind) in weapons.Index())
        {
            if (IsTaken(manager, slot, kind.ToString()))
                Acquire(ItemType.Weapon, kind.ToString());
            else
                ForceEquipWeapon(kind, slot, forceEquip: true);
        }
    }

    /// <summary>Hands out a hero's grenades in place of those handed out before, and on top of what the player has bought.</summary>
    public void ForceEquipGrenades(IReadOnlyList<GrenadeInfo> grenades)
    {
        _defaultGrenades = grenades;
        if (ManagerOf(ItemType.Granade) is not GranadeSlotManager manager)
            return;

        foreach (var stack in _ownedItems.OfType<GranadeItem>().ToList())
        {
            stack.KeepOnlyBought();
            if (stack.Amount == 0)
                RemoveFromInventory(stack);
        }

        foreach (var info in grenades)
            HandOut(info, manager);
        manager.BroadCastGranates();
        BroadCastInventory();
    }

    public void ForceEquipWeapon(WeaponSettingsSO.WeaponType kind, int slot, bool forceEquip)
    {
        if (Acquire(ItemType.Weapon, kind.ToString()) is not { } item)
            return;

        ManagerOf(ItemType.Weapon)?.TryToForceEquipItem(item, slot, forceEquip);
        BroadCastInventory();
    }

    public void ForceEquipGrenades(GrenadeType kind, int amount, int slot)
    {
        if (Acquire(ItemType.Granade, kind.ToString()) is not { } item)
            return;

        item.SetAmount(amount);
        ManagerOf(ItemType.Granade)?.TryToForceEquipItem(item, slot, forceEquip: true);
        Log.Info("Force equip");
        BroadCastInventory();
    }

    void HandOutHerosKit()
    {
        ForceEquipWeapons(DefaultWeapons);
        ForceEquipGrenades(_defaultGrenades);
    }

    void InitSlots()
    {
        foreach (var manager in _slotManagers.Values)
            manager.InitilizeSlots();
        BroadCastInventory();
    }

    void ClearOnlyEquippedItems()
    {
        _ownedItems.RemoveAll(item => item.ItemState == ItemState.Equipped || item.ItemID == DefaultPistol.ToString());

        // The slots go, and with them the marks; taking a mark back would else leave an item equipped in no slot.
        foreach (var item in _ownedItems.Where(item => item.ItemState == ItemState.SetToSwitch))
            item.SetState(ItemState.Owned);
        _bought.IntersectWith(_ownedItems);
        InitSlots();
    }

    /// <summary>Takes back the loadout handed out before, carried or not; what was bought stays where it is.</summary>
    SlotManager? MakeRoomForLoadout(ItemType type)
    {
        if (ManagerOf(type) is not { } manager)
            return null;

        var before = manager.Slots.Select(slot => slot.EquippedItem).ToList();
        manager.ClearInventory();
        _ownedItems.RemoveAll(item => item.ItemType == type && !_bought.Contains(item));
        foreach (var (slot, item) in before.Index())
        {
            if (item is not null && _bought.Contains(item))
                manager.TryToForceEquipItem(item, slot, forceEquip: true);
        }
        return manager;
    }

    void HandOut(GrenadeInfo info, GranadeSlotManager manager)
    {
        var bought = FindOwned(info.Grenade.ToString());
        bought?.AddItem(info.Count);
        if (bought is not { ItemState: ItemState.Equipped } && HasRoomForGrenadeKind)
            ForceEquipGrenades(info.Grenade, bought?.Amount ?? info.Count, manager.Slots.IndexWith(false, slot => slot.IsEquipped));
    }

    /// <summary>Whether something bought is in this slot, or this kind is carried already.</summary>
    static bool IsTaken(SlotManager manager, int slot, string itemId) =>
        manager.Slots.ElementAtOrDefault(slot) is { IsEquipped: true } || manager.EquippedItems.Any(item => item.ItemID == itemId);

    InventoryItem? Acquire(ItemType type, string itemId)
    {
        var item = FindOwned(itemId) ?? PrepairInventoryItem(type, itemId);
        if (item is not null && CheckIfCanAddItemToInventory(item))
        {
            item.AddItem(1);
            AddItemToInventory(item);
        }
        return item;
    }

    InventoryItem? PrepairInventoryItem(ItemType type, string itemId) => type switch
    {
        ItemType.Armor => Enum.IsDefined(typeof(ArmorType), itemId) ? new ArmorItem(itemId, ItemState.Owned) : null,
        ItemType.Granade => GrenadeList.PrepairInventoryItem(itemId),
        ItemType.Ammo => new AmmoItem(AmmoItem.Id, ItemState.Owned),
        _ => WeaponData.PrepairInventoryItem(itemId),
    };

    void AddItemToInventory(InventoryItem item)
    {
        if (_perkManager.EquippedPerks.Has(Perk.AdditionalGranadeSpace))
            item.AddItem(1);
        if (!_ownedItems.Contains(item))
            _ownedItems.Add(item);
        BroadCastInventory();
    }

    void RemoveFromInventory(InventoryItem item)
    {
        foreach (var manager in _slotManagers.Values)
            manager.TryToUnEquipItem(item);
        _ownedItems.Remove(item);
    }

    void TryEquipAndBox(InventoryItem item)
    {
        if (!IsAlive || InventorySettings.AlwaysEquipp || item is ArmorItem)
            TryToEquipItem(item, PrimarySlot);
        else
            TryToPutItemToBox(item);
        BroadCastInventory();
    }

    void TryToEquipItem(InventoryItem item, int prefferedSlotIndex)
    {
        var manager = ManagerOf(item.ItemType);
        switch (item)
        {
            case WeaponItem weapon:
                manager?.TryToForceEquipItem(item, SlotFor(weapon), forceEquip: false);
                break;
            case GranadeItem when HasRoomForGrenadeKind:
                manager?.TryToEquipItem(item, prefferedSlotIndex);
                break;
            case AmmoItem:
                RemoveFromInventory(item);
                manager?.TryToEquipItem(item, prefferedSlotIndex);
                break;
            case ArmorItem armor:
                manager?.TryToEquipItem(item, prefferedSlotIndex);
                CmdPutOnArmor(armor.ArmorType);
                break;
        }
    }

    /// <summary>A side arm takes the primary slot only when that spares the other side arm.</summary>
    int SlotFor(WeaponItem weapon)
    {
        var slots = _slotManagers[ItemType.Weapon].Slots;
        var sparesSideArm = !slots[PrimarySlot].IsEquipped && slots[SecondarySlot].IsEquipped;
        return weapon.WeaponSlotType == WeaponSlotType.Primary || sparesSideArm ? PrimarySlot : SecondarySlot;
    }

    InventoryItem? FindOwned(string itemId) => _ownedItems.Find(item => item.ItemID == itemId);

    SlotManager? ManagerOf(ItemType type) => _slotManagers.GetValueOrDefault(type);
}
