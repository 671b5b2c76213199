namespace Zarvel.Game.Loadout;

/// <summary>Works out how each item looks to the local player, from his unlocks, inventory, money and perks.</summary>
public sealed class ShopViewProvider(GamePlayItemStateController itemStateController)
{
    Inventory _playerInventory = null!;
    PlayerMoneyManager _playerMoneyManager = null!;
    PerkManager _perkManager = null!;
    BaseHeroClassController _hero = null!;

    /// <summary>Whether the local player is known.</summary>
    public bool Init { get; private set; }

    public ShopViewData CurrentShopState => field ??= InitializeShopState();

    public int Money => _playerMoneyManager.Money;
    public bool HasRoomForGrenadeKind => _playerInventory.HasRoomForGrenadeKind;
    public bool LacksRounds => _playerInventory.LacksRounds;

    public void Construct(Inventory inventory, PlayerMoneyManager moneyManager, PerkManager perkManager, BaseHeroClassController hero) =>
        (_playerInventory, _playerMoneyManager, _perkManager, _hero, Init) = (inventory, moneyManager, perkManager, hero, true);

    public ShopViewData InitializeShopState() => new()
    {
        ShopItemViewData = itemStateController.ItemStateData
            .ToDictionary(item => item.ItemId, item => new ShopViewItemData(ByLock(item.Unlocked))),
    };

    public void UpdateCurrentState()
    {
        UpdatePerkViewState();
        UpdateWeaponViewData();
        UpdateGrenadeViewData();
        UpdateArmoryViewState();
    }

    /// <summary>Whether there is anything to spend money on.</summary>
    public bool HasOffers()
    {
        UpdateCurrentState();
        return itemStateController.ItemStateData.Any(item =>
            item.Price > 0 && CurrentShopState.LookOf(item.ItemId) == ShopViewState.Unlocked && HasRoomFor(item.ItemId));
    }

    public void SetItemState(string itemId)
    {
        if (itemStateController.GetItemState(itemId) is not { } item)
            return;

        Record(itemId, Owned(itemId)?.ItemState switch
        {
            ItemState.Owned => ShopViewState.Owned,
            ItemState.Equipped => ShopViewState.Equipped,
            ItemState.SetToSwitch => ShopViewState.Selected,
            null when item.Unlocked && Money < item.Price => ShopViewState.NotEnough,
            _ => ByLock(item.Unlocked),
        });
    }

    public InventoryItem? Owned(string itemId) => _playerInventory.OwnedItems.FirstWith(itemId, item => item.ItemID);

    /// <summary>Whether a click on an item that he owns buys another.</summary>
    public bool TakesMoreOf(string itemId) => Owned(itemId) is { } item && _playerInventory.CheckIfCanAddItemToInventory(item);

    bool HasRoomFor(string itemId) => HasRoomForGrenadeKind || !Enum.IsDefined(typeof(GrenadeType), itemId);

    static ShopViewState ByLock(bool unlocked) => unlocked ? ShopViewState.Unlocked : ShopViewState.Locked;

    void UpdatePerkViewState()
    {
        foreach (var perk in Enum.GetValues<Perk>())
        {
            var id = perk.ToString();
            var free = itemStateController.IsUnlocked(id) || _hero.HeroPerks.Has(perk);
            Record(id, _perkManager.EquippedPerks.Has(perk) ? ShopViewState.Selected : ByLock(free));
        }
    }

    void UpdateWeaponViewData() => SetItemStates<WeaponSettingsSO.WeaponType>();

    void UpdateGrenadeViewData() => SetItemStates<GrenadeType>();

    void UpdateArmoryViewState() => SetItemStates<ArmorType>();

    void SetItemStates<TKind>() where TKind : struct, Enum
    {
        // The mine is a perk and also the kind of weapon that its kills are credited to; the shop knows only the perk.
        foreach (var id in Enum.GetNames<TKind>().Where(id => id != nameof(Perk.Mine)))
            SetItemState(id);
    }

    void Record(string itemId, ShopViewState look) => CurrentShopState.ShopItemViewData[itemId] = new(look);
}
