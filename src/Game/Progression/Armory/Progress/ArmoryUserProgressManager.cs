using static Zarvel.Game.Combat.WeaponSettingsSO;

namespace Zarvel.Game.Progression;

/// <summary>Knows for every gun and grenade the points collected and required, and what can be claimed now.</summary>
public sealed class ArmoryUserProgressManager(
    WeaponsListSO weapons, GrenadeListSO grenades, BluePrintDataProvider bluePrints, UserDataService userData,
    ItemUnlockSettingsSO requirements) : IInitialize, IDisposable
{
    public event Action? OnChangedEvent;

    /// <summary>By name, guns before grenades, each in the order of its list. A gun without requirements has no entry.</summary>
    public OrderedDictionary<string, ArmoryProgressStatus> Progress => field ??= Build();

    public void Initialize()
    {
        bluePrints.OnChanged += UpdateProgress;
        userData.OnChanged += UpdateProgress;
    }

    public void Dispose()
    {
        bluePrints.OnChanged -= UpdateProgress;
        userData.OnChanged -= UpdateProgress;
    }

    public void UpdateProgress()
    {
        foreach (var status in Progress.Values)
            Compute(status);
        OnChangedEvent?.Invoke();
    }

    /// <summary>Grenades count as primary claims.</summary>
    public int GetClaimCountForAllWeapons(bool primary, bool secondary) =>
        Progress.Values.Count(status => primary && status.PrimaryAvailableToClaim) +
        Progress.Values.Count(status => secondary && status is WeaponProgressStatus { SecondaryAvailableToClaim: true });

    public bool IsWeaponReadyToClaim(string key) => Progress.GetValueOrDefault(key) is { PrimaryAvailableToClaim: true };

    OrderedDictionary<string, ArmoryProgressStatus> Build()
    {
        var withRow = requirements.WeaponFameRequirements.Select(row => row.WeaponType);
        ArmoryProgressStatus[] all =
        [
            .. weapons.WeaponsTppMode.Select(gun => gun.Weapon).Intersect(withRow).Select(gun => new WeaponProgressStatus(gun)),
            .. grenades.Grenades.Select(grenade => new GrenadeProgressStatus(grenade.GranadeType)),
        ];
        Array.ForEach(all, Compute);
        return new(all.Select(status => KeyValuePair.Create(status.Item.Key, status)));
    }

    void Compute(ArmoryProgressStatus status)
    {
        var points = bluePrints.BluePrintData.Get(status.Item);
        (status.CollectedPrimaryPoints, status.PrimaryPoints) = (points.PointsPrimary, requirements.PrimaryPointsOf(status.Item));
        if (status is not WeaponProgressStatus gun)
        {
            status.Claimed = userData.UserData.UnlockedGrenades?.Contains(status.Item.GrenadeType) ?? false;
            return;
        }

        (gun.CollectedSecondaryPoints, gun.SecondaryPoints) = (points.PointsSecondary, requirements.SecondaryPointsOf(gun.Item));
        if (userData.UserData.UnlockedWeapons?.Find(owned => owned.Weapon == gun.Weapon) is { } modes)
            (gun.Claimed, gun.SecondaryClaimed) = (modes.WeaponMode1, modes.WeaponMode2);
    }

    /// <summary>How far a grenade, or a gun's first mode, has come.</summary>
    public abstract class ArmoryProgressStatus(WeaponDetailsWeaponIdentifier item)
    {
        public WeaponDetailsWeaponIdentifier Item => item;
        public bool Claimed { get; internal set; }
        public int CollectedPrimaryPoints { get; internal set; }
        public int PrimaryPoints { get; internal set; }

        public bool PrimaryAvailableToClaim => !Claimed && CollectedPrimaryPoints >= PrimaryPoints;
    }

    /// <summary>How far both modes of a gun have come. The second does not wait for the first to be claimed.</summary>
    public sealed class WeaponProgressStatus(WeaponType weapon) : ArmoryProgressStatus(new(weapon))
    {
        public WeaponType Weapon => Item.WeaponType;
        public bool SecondaryClaimed { get; internal set; }
        public int CollectedSecondaryPoints { get; internal set; }
        public int SecondaryPoints { get; internal set; }

        public bool SecondaryAvailableToClaim => !SecondaryClaimed && CollectedSecondaryPoints >= SecondaryPoints;
    }

    /// <summary>How far a grenade has come.</summary>
    public sealed class GrenadeProgressStatus(GrenadeType grenade) : ArmoryProgressStatus(new(grenade))
    {
        public GrenadeType Grenade => Item.GrenadeType;
    }
}
