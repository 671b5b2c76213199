using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>Gives a new player his first weapons, and takes the armory's claims.</summary>
public sealed class ArmoryUserDataManager(ArmorySettings settings, WeaponUnlockManager unlocks, UserDataService userData)
    : IInitialize, IDisposable
{
    public event Action? OnArmoryUpdatedEvent;

    public void Initialize()
    {
        userData.OnChanged += TellUpdated;
        if (userData.UserData.UnlockedWeapons is null)
            GrantStartingArmory();
    }

    public void Dispose() => userData.OnChanged -= TellUpdated;

    public void UnlockWeapon(WeaponType weaponType, bool weaponMode1, bool weaponMode2, bool analytics)
    {
        unlocks.Unlock(weaponType, weaponMode1, weaponMode2, analytics);
        TellUpdated();
    }

    public void UnlockGrenade(GrenadeType grenade, bool analytics)
    {
        unlocks.UnlockGrenade(grenade, analytics);
        TellUpdated();
    }

    public bool IsWeaponUnlocked(WeaponType weaponType) => unlocks.IsPrimaryUnlocked(weaponType);

    public bool IsGrenadeUnlocked(GrenadeType grenade) => unlocks.IsGrenadeUnlocked(grenade);

    /// <summary>In one save: a grant that was cut short would never be made again, and some of it cannot be claimed.</summary>
    void GrantStartingArmory() => userData.Modify(data =>
    {
        data.UnlockedWeapons = [.. settings.UnlockedWeapons];
        data.UnlockedGrenades = [.. (data.UnlockedGrenades ?? []).Union(settings.UnlockedGrenades)];
    });

    void TellUpdated() => OnArmoryUpdatedEvent?.Invoke();
}
