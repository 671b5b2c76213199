using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>Writes into the profile, and answers, which fire modes and grenades the player has claimed.</summary>
public sealed class WeaponUnlockManager(UserDataService userData, UserRepresentation user, LocalDataStatisticsUpdater statistics)
{
    public event Action? OnChanged;

    public void Unlock(WeaponType weaponType, bool weaponMode1, bool weaponMode2, bool analytics)
    {
        userData.Modify(data =>
        {
            data.UnlockedWeapons ??= [];
            data.UnlockedWeapons.RemoveAll(owned => owned.Weapon == weaponType);
            data.UnlockedWeapons.Add(new() { Weapon = weaponType, WeaponMode1 = weaponMode1, WeaponMode2 = weaponMode2 });
            OnChanged?.Invoke();
        });
        var claim = weaponMode2 ? AnalyticsEvent.SecondaryWeaponClaim : AnalyticsEvent.PrimaryWeaponClaim;
        if (analytics)
            Analytics.Event(claim, "WeaponType", $"{weaponType}");
    }

    public void UnlockGrenade(GrenadeType grenade, bool analytics)
    {
        userData.Modify(data =>
        {
            (data.UnlockedGrenades ??= []).Add(grenade);
            OnChanged?.Invoke();
        });
        if (analytics)
            Analytics.Event(AnalyticsEvent.GrenadeClaim, "GrenadeType", $"{grenade}");
    }

    public UnlockedWeapon GetUnlockedWeaponData(WeaponType weaponType) =>
        userData.UserData.UnlockedWeapons?.Find(owned => owned.Weapon == weaponType) ?? new() { Weapon = weaponType };

    public bool IsPrimaryUnlocked(WeaponType weaponType) => GetUnlockedWeaponData(weaponType).WeaponMode1;

    public bool IsSecondaryUnlocked(WeaponType weaponType) => GetUnlockedWeaponData(weaponType).WeaponMode2;

    public bool IsGrenadeUnlocked(GrenadeType grenade) => userData.UserData.UnlockedGrenades?.Contains(grenade) ?? false;

    /// <summary>Whether the grenade, or the gun's first mode, is the player's.</summary>
    public bool IsUnlocked(WeaponDetailsWeaponIdentifier item) =>
        item.IsGrenade ? IsGrenadeUnlocked(item.GrenadeType) : IsPrimaryUnlocked(item.WeaponType);

    /// <summary>Grenades stay.</summary>
    public void ClearUnlocked() => userData.Modify(data => data.UnlockedWeapons?.Clear());

    public int GetUserFame() => user.IsSet ? statistics.GetStats(user.User.Id).Fame : 0;
}
