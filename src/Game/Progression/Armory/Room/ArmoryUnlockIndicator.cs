namespace Zarvel.Game.Progression;

/// <summary>Counts the weapons and grenades whose next level the player can pay.</summary>
public sealed class ArmoryUnlockIndicator : UIButtonIndicator
{
    [Inject] WeaponUpgradeSystem _upgrades = null!;
    [Inject] UserDataService _userData = null!;

    protected override int Count => _upgrades.GetWeaponsReadyToUpgradeCount();

    protected override void OnCreated()
    {
        _upgrades.OnWeaponExperienceAddedEvent += OnExperienceAdded;
        _upgrades.OnWeaponUpgradedEvent += OnUpgraded;
        _userData.OnChanged += Refresh;
    }

    protected override void OnDestroyed()
    {
        _upgrades.OnWeaponExperienceAddedEvent -= OnExperienceAdded;
        _upgrades.OnWeaponUpgradedEvent -= OnUpgraded;
        _userData.OnChanged -= Refresh;
    }

    void OnExperienceAdded(WeaponIdentifier weapon, WeaponLevel level, int added) => Refresh();

    void OnUpgraded(WeaponIdentifier weapon, WeaponLevel level) => Refresh();
}
