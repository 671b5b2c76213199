/*
 * Holds one chosen weapon and pays for it, or for single grenades, from the bot's
 * PlayerMoneyManager. A weapon must be selected first: without one, the weapon checks log an error
 * and answer false, and the purchase does nothing. Both kinds of purchase go through TryToPay, and
 * the item is handed over only after it has taken the money.
 */
namespace Zarvel.Game.Bots;

/// <summary>What a bot saves up for, and its way to the shop.</summary>
public sealed class BotPurchasePlanner : Component
{
    [Inject] readonly BotsWeaponsSettingsSO _botsWeaponsSettings = null!;
    [Inject] readonly BotPlayerWeaponController _weaponController = null!;
    [Inject] readonly BotInventory _botInventory = null!;

    /// <summary>
    /// The name of the enum member, which the shop must know as an item id; grenades are looked up
    /// in the same way.
    /// </summary>
    string _weaponToPurchaseId = "";

    public bool WeaponToPurchaseSelected { get; private set; }

    public WeaponSettingsSO.WeaponType SelectedWeapon { get; private set; }

    PlayerMoneyManager MoneyManager => field ??= SceneObject.Need<PlayerMoneyManager>();

    static ShopManager Shop => ShopManager.Instance ?? throw new InvalidOperationException("Bots need a ShopManager in the match scene.");

    /// <summary>
    /// Sets all three together, so that the flag is never true with a type and an id that do not
    /// match.
    /// </summary>
    public void SelectWeaponToPurchase(WeaponSettingsSO.WeaponType weapon) =>
        (SelectedWeapon, _weaponToPurchaseId, WeaponToPurchaseSelected) = (weapon, weapon.ToString(), true);

    public void SelectRandomWeaponToPurchase() =>
        SelectWeaponToPurchase(App.Current.Random.Pick(_botsWeaponsSettings.WeaponSettings).WeaponType);

    public bool SelectedWeaponIsPurchased() => HasSelection() && _weaponController.HasWeaponEquipped(SelectedWeapon);

    /// <summary>
    /// Only asks and spends nothing, but logs an error when no weapon is selected, so check
    /// WeaponToPurchaseSelected before calling.
    /// </summary>
    public bool CanPurchaseSelectedWeapon() => HasSelection() && CanAfford(_weaponToPurchaseId);

    public void PurchaseAndEquipSelectedWeapon()
    {
        // The order matters: no payment without a selection, and no weapon without a payment.
        if (HasSelection() && TryToPay(_weaponToPurchaseId))
            _weaponController.EquipWeapon(SelectedWeapon);
    }

    public int OwnedGrenadesCount() => _botInventory.GetTotalGrenadeCount();

    public bool CanPurchaseGrenade(GrenadeType type) => CanAfford(type.ToString());

    public void PurchaseGrenade(GrenadeType type)
    {
        if (TryToPay(type.ToString()))
            _botInventory.AddGrenades(type, 1);
    }

    bool HasSelection()
    {
        if (!WeaponToPurchaseSelected)
            Log.Error("No weapon is selected, use SelectWeaponToPurchase function first", this);
        return WeaponToPurchaseSelected;
    }

    bool CanAfford(string itemId) => Shop.CanBuyItem(itemId, MoneyManager.Money);

    bool TryToPay(string itemId)
    {
        // Checked again at the time of paying, so a caller that did not ask first gets an error in
        // the log and false, and the money stays untouched.
        if (!CanAfford(itemId))
        {
            Log.Error($"Bot does not have enough money to purchase {itemId}", this);
            return false;
        }

        SpendMoney(itemId);
        return true;
    }

    void SpendMoney(string itemId) => MoneyManager.SpendMoney(Shop.GetPrice(itemId));
}
