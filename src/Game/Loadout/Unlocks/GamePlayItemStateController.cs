/*
 * Builds the shop's list of perks, grenades, weapons and two armours, each with a price and a lock
 * state, and lets callers look entries up or change their locks. The first read of the list, or a
 * call of Initialize, fills it through AddNewItemData from the profile, the perk manager, the
 * settings and the price table. From then on the setters change the entries in memory and raise
 * OnStateChangedEvent.
 */
namespace Zarvel.Game.Loadout;

/// <summary>What the shop of one match may sell, and at what price: read from the profile when first asked for, and never saved.</summary>
public sealed class GamePlayItemStateController(
    ItemUnlockSettingsSO unlockData,
    WeaponsListSO weaponList,
    GrenadeListSO grenadeList,
    ItemCost itemCost,
    UserDataService userData,
    PerkUnlockManager perkUnlockManager)
{
    /// <summary>Armour does not look at the player's fame: a threshold above this withdraws it for everybody.</summary>
    const int ArmorFame = 10000;

    const string ArmorName = "Armor";

    List<GamePlayItemState>? _itemStateData;

    public event Action? OnStateChangedEvent;

    public bool IsInitialized => _itemStateData is not null;

    public IReadOnlyList<GamePlayItemState> ItemStateData
    {
        get
        {
            // The first read raises OnStateChangedEvent from inside this getter. A handler that
            // reads the list then gets the filled one, because the field is set before the event.
            if (_itemStateData is null)
                Initialize();
            return _itemStateData!;
        }
    }

    public void Initialize()
    {
        foreach (var perk in Enum.GetValues<Perk>())
            AddNewItemData($"{perk}", $"{perk}", 0, perkUnlockManager.IsUnlocked(perk), secondaryMode: false);
        foreach (var grenade in Enum.GetValues<GrenadeType>())
            AddGrenade(grenade);
        foreach (var weapon in Enum.GetValues<WeaponSettingsSO.WeaponType>())
            AddWeapon(weapon);
        // A threshold of 10000 still leaves the armour open, one of 10001 locks it.
        AddPriced(nameof(ArmorType.armor1), ArmorName, ArmorFame >= unlockData.Armor_1Fame);
        AddPriced(nameof(ArmorType.armor2), ArmorName, ArmorFame >= unlockData.Armor_2Fame);
        OnStateChangedEvent?.Invoke();
    }

    /// <summary>An id that is there already keeps its entry.</summary>
    public void AddNewItemData(string id, string name, int price, bool unlocked, bool secondaryMode)
    {
        // The list has to exist before GetItemState reads it through ItemStateData, or the getter
        // would call Initialize again without end.
        _itemStateData ??= [];
        if (GetItemState(id) is null)
            _itemStateData.Add(new(id, name, price) { Unlocked = unlocked, PrimaryMode = unlocked, SecondaryMode = secondaryMode });
    }

    public GamePlayItemState? GetItemState(string itemId) => ItemStateData.FirstWith(itemId, item => item.ItemId);

    public bool IsUnlocked(string itemId) => GetItemState(itemId) is { Unlocked: true };

    public void SetUnlockStatus(string itemId, bool unlockStatus)
    {
        // IsUnlocked answers false for an unknown id, but here it throws. Only Unlocked changes
        // below; the two fire modes stay as they were, unlike in SetAll.
        var item = GetItemState(itemId) ?? throw new ArgumentException($"\"{itemId}\" is no weapon, grenade, armour or perk.");
        Log.Info($"SetUnlockStatus -> {item.ItemId}");
        item.Unlocked = unlockStatus;
        OnStateChangedEvent?.Invoke();
    }

    public void BlockAll() => SetAll(unlocked: false);

    public void UnlockAll() => SetAll(unlocked: true);

    void AddGrenade(GrenadeType kind) =>
        AddPriced($"{kind}", grenadeList.GetGrenadeSettings(kind)?.GrenadeName, userData.UserData.UnlockedGrenades?.Contains(kind) == true);

    void AddWeapon(WeaponSettingsSO.WeaponType kind)
    {
        // Having the weapon at all opens its first mode; the second needs WeaponMode2 in the saved
        // entry. Without an entry both stay shut.
        var saved = userData.UserData.UnlockedWeapons?.Find(weapon => weapon.Weapon == kind);
        AddPriced($"{kind}", weaponList.GetWeaponSO(kind)?.WeaponName, saved is not null, saved is { WeaponMode2: true });
    }

    /// <summary>
    /// Without a name the id is shown, and without a row in the cost table the price is 0.
    /// </summary>
    void AddPriced(string id, string? name, bool unlocked, bool secondaryMode = false) =>
        AddNewItemData(id, name ?? id, itemCost.Items.FirstWith(id, row => row.NameId)?.Price ?? 0, unlocked, secondaryMode);

    void SetAll(bool unlocked)
    {
        foreach (var item in ItemStateData)
            item.Unlocked = item.PrimaryMode = item.SecondaryMode = unlocked;
        OnStateChangedEvent?.Invoke();
    }

    /// <summary>One item of the shop, and which of its fire modes the player has.</summary>
    public sealed record GamePlayItemState(string ItemId, string Name, int Price)
    {
        public bool Unlocked { get; set; }
        public bool PrimaryMode { get; set; }
        public bool SecondaryMode { get; set; }
    }
}
