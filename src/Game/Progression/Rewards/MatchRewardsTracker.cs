namespace Zarvel.Game.Progression;

/// <summary>Keeps what matches have earned until the rewards screen has shown it. All of it is paid already.</summary>
public sealed class MatchRewardsTracker(WeaponUpgradeSystem upgrades) : IInitialize, IDisposable
{
    public const string MatchRewardsSaveKey = "MatchRewards";

    Rewards _rewards = new();

    public int Coins => _rewards.Coins;

    /// <summary>What moved the player in a table.</summary>
    public int Fame => _rewards.Fame;

    /// <summary>In the order in which the weapons first earned any.</summary>
    public IReadOnlyDictionary<WeaponIdentifier, int> WeaponsExperienceDifference => _rewards.WeaponsExperience;

    public void Initialize()
    {
        upgrades.OnWeaponExperienceAddedEvent += OnWeaponExperienceAdded;
        upgrades.OnWeaponUpgradedEvent += OnWeaponUpgraded;
        _rewards = SavesManager.TryLoad<Rewards>(MatchRewardsSaveKey) ?? new();
    }

    public void Dispose()
    {
        upgrades.OnWeaponExperienceAddedEvent -= OnWeaponExperienceAdded;
        upgrades.OnWeaponUpgradedEvent -= OnWeaponUpgraded;
    }

    public bool HasRewards() => Coins >= 1 || Fame >= 1 || _rewards.WeaponsExperience.Count > 0;

    public void AddEarnedCoins(int newEarnedCoins)
    {
        _rewards.Coins += newEarnedCoins;
        Save();
    }

    public void AddEarnedFame(int newEarnedFame)
    {
        _rewards.Fame += newEarnedFame;
        Save();
    }

    public void Reset()
    {
        _rewards = new();
        Save();
    }

    void OnWeaponExperienceAdded(WeaponIdentifier weaponId, WeaponLevel weaponLevel, int experienceAdded)
    {
        if (experienceAdded <= 0)
            return;

        _rewards.WeaponsExperience[weaponId] = _rewards.WeaponsExperience.GetValueOrDefault(weaponId) + experienceAdded;
        Save();
    }

    void OnWeaponUpgraded(WeaponIdentifier weaponId, WeaponLevel weaponLevel)
    {
        if (!_rewards.WeaponsExperience.ContainsKey(weaponId))
            return;

        // A dictionary would give the place of a removed entry to the next one added.
        _rewards.WeaponsExperience = _rewards.WeaponsExperience.Where(entry => entry.Key != weaponId).ToDictionary();
        Save();
    }

    void Save() => SavesManager.Save(_rewards, MatchRewardsSaveKey);

    /// <summary>The saved record.</summary>
    public sealed class Rewards
    {
        public Dictionary<WeaponIdentifier, int> WeaponsExperience = [];
        public int Coins;
        public int Fame;
    }
}
