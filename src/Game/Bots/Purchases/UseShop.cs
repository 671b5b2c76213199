/*
 * Selects a random weapon on the first run and keeps to it, then buys it as soon as it is
 * affordable and not yet equipped. The grenade comes second and is paid from what the weapon
 * leaves over. The result is Success even when nothing was bought.
 */
namespace Zarvel.Game.Bots;

/// <summary>Buys the bot's weapon of choice when it can afford it, and a grenade when it holds none.</summary>
public sealed class UseShop : TreeAction
{
    const float GrenadeChance = 1;

    static readonly GrenadeType[] GrenadesOnOffer = [GrenadeType.Scan, GrenadeType.Smoke, GrenadeType.Explosion];

    BotPurchasePlanner Planner => field ??= SceneObject.Need<BotPurchasePlanner>();

    protected override TreeStatus OnUpdate()
    {
        if (!Planner.WeaponToPurchaseSelected)
            Planner.SelectRandomWeaponToPurchase();
        if (!Planner.SelectedWeaponIsPurchased() && Planner.CanPurchaseSelectedWeapon())
            Planner.PurchaseAndEquipSelectedWeapon();

        // Drawn before the checks, so when this type is too dear, no other is tried in the same
        // update.
        var grenade = App.Current.Random.Pick(GrenadesOnOffer);
        if (Planner.OwnedGrenadesCount() == 0 && Planner.CanPurchaseGrenade(grenade) && MakePurchaseBasedOnChance(GrenadeChance))
            Planner.PurchaseGrenade(grenade);
        return TreeStatus.Success;
    }

    /// <summary>
    /// A chance of 0 is ruled out first, since a drawn value of 0 would pass the second test.
    /// </summary>
    static bool MakePurchaseBasedOnChance(float chance) => chance > 0 && App.Current.Random.Value <= chance;
}
