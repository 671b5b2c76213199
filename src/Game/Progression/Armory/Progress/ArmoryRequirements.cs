namespace Zarvel.Game.Progression;

/// <summary>What the armory's items ask for, guns and grenades alike.</summary>
public static class ArmoryRequirements
{
    extension(ItemUnlockSettingsSO settings)
    {
        /// <summary>The guns that have a row, then the grenades.</summary>
        public IEnumerable<WeaponDetailsWeaponIdentifier> ArmoryItems =>
        [
            .. settings.WeaponFameRequirements.Select(row => new WeaponDetailsWeaponIdentifier(row.WeaponType)),
            .. settings.GranadeFameRequirements.Select(row => new WeaponDetailsWeaponIdentifier(row.GrenadeType)),
        ];

        public int PrimaryPointsOf(WeaponDetailsWeaponIdentifier item) =>
            item.IsGrenade ? settings.GetGrenadeFameCost(item.GrenadeType) : settings.GetWeaponFrameCostPrimary(item.WeaponType);

        public int SecondaryPointsOf(WeaponDetailsWeaponIdentifier item) =>
            item.IsGrenade ? 0 : settings.GetWeaponFrameCostSecondary(item.WeaponType);
    }
}
