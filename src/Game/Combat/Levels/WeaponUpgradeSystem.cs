namespace Zarvel.Game.Combat;

/// <summary>Gives the weapons and grenades that the player owns experience, and trades it, with coins, for levels.</summary>
public sealed class WeaponUpgradeSystem(WeaponLevelSettings settings, WeaponLevelDataService levels, UserDataService userData)
    : IInitialize, IDisposable
{
    const string Trace = "<color=yellow>WeaponUpgradeSystem </color>";
    const string Alert = "<color=red>WeaponUpgradeSystem </color>";

    public event Action<WeaponLevel>? OnWeaponAddedEvent;

    /// <summary>The weapon, its new record, and the experience that found room in its level.</summary>
    public event Action<WeaponIdentifier, WeaponLevel, int>? OnWeaponExperienceAddedEvent;

    public event Action<WeaponIdentifier, WeaponLevel>? OnWeaponUpgradedEvent;

    public void Initialize()
    {
        userData.OnChanged += EvaluateExistingWeapons;
        EvaluateExistingWeapons();
    }

    public void Dispose() => userData.OnChanged -= EvaluateExistingWeapons;

    /// <summary>Opens a record for whatever the player owns and has none for yet.</summary>
    public void EvaluateExistingWeapons()
    {
        var guns = (userData.UserData.UnlockedWeapons ?? []).Select(owned => new WeaponIdentifier(owned.Weapon));
        var grenades = (userData.UserData.UnlockedGrenades ?? []).Select(WeaponIdentifier.GetId);
        foreach (var id in guns.Concat(grenades).Where(id => !levels.DoesLevelExists(id)))
            AddWeapon(id);
    }

    public void AddWeapon(WeaponIdentifier id)
    {
        if (levels.DoesLevelExists(id))
        {
            Log.Error($"{Trace}-> record of {id} already exists");
            return;
        }

        var entry = Store(id, default);
        OnWeaponAddedEvent?.Invoke(entry);
        Log.Info($"{Trace} -> {id} Level Added ");
    }

    public void TryToAddKillsExperience(WeaponIdentifier id, int kills)
    {
        var exp = kills * settings.ExperienceForKill;
        Log.Info($"{Trace} -> TryToAddExperience : {id}; kills {kills}; exp {exp} ");
        UpdateWeaponExp(id, exp);
    }

    public void TryToAddExperience(WeaponIdentifier id, int experience)
    {
        Log.Info($"{Trace} -> TryToAddExperience : {id}; exp {experience} ");
        UpdateWeaponExp(id, experience);
    }

    /// <summary>Experience stops at the level's threshold; the surplus is lost.</summary>
    public void UpdateWeaponExp(WeaponIdentifier id, int exp)
    {
        if (!levels.Data.WeaponLevels.TryGetValue(id, out var old))
        {
            Log.Error($"There is no weapon {id} cannot add Experience");
            return;
        }

        if (IsReadyToUpgrade(old))
            return;

        var entry = Store(id, old with { CurrentExp = Math.Min(old.CurrentExp + exp, CostOf(old).Exp) });
        var added = entry.CurrentExp - old.CurrentExp;
        OnWeaponExperienceAddedEvent?.Invoke(id, entry, added);
        Log.Info($"{Trace} -> {id}: {added} Experience Added : CurrentExp {entry.CurrentExp}");
    }

    public bool IsReadyToUpgrade(WeaponLevel entry) =>
        settings.CostOfLeaving(entry.Level) is { } cost && entry.CurrentExp >= cost.Exp && userData.Coins >= cost.Coins;

    public int GetWeaponsReadyToUpgradeCount() => levels.Data.WeaponLevels.Values.Count(IsReadyToUpgrade);

    public void TryToUpgradeWeapon(WeaponIdentifier id)
    {
        if (!levels.Data.WeaponLevels.TryGetValue(id, out var entry))
            return;

        var cost = CostOf(entry);
        if (!IsReadyToUpgrade(entry))
            Log.Error($"{Trace} -> {id}:  is not ready to be upgraded yet :Current Exp {entry.CurrentExp} : Max Exp {cost.Exp}  ");
        else if (UpgradeWeapon(id))
            userData.SpendCoins(cost.Coins);
    }

    /// <summary>Asks for neither experience nor coins.</summary>
    public bool UpgradeWeapon(WeaponIdentifier id)
    {
        if (!levels.Data.WeaponLevels.TryGetValue(id, out var old))
        {
            Log.Info($"{Trace} -> {id}: Doesnt Exist ");
            return false;
        }

        var next = old.Level + 1;
        if (!settings.DoesLevelExist(next))
        {
            Log.Info($"{Alert} -> {id}:Cannot level up to {next}. Max level already reached");
            return false;
        }

        var entry = Store(id, new(next, CurrentExp: 0));
        OnWeaponUpgradedEvent?.Invoke(id, entry);
        Log.Info($"{Trace} -> {id}:  Upgraded from {old.Level} level to {next} level ");
        return true;
    }

    public void DebugWeapons()
    {
        var records = levels.Data.WeaponLevels;
        var lines = string.Concat(records.Select(record => $"<color=yellow>{record.Key}</color>: {record.Value.Getinfo()} \n"));
        if (records.Count == 0)
            Log.Info($"{Alert} -> No weapon levels exist");
        else
            Log.Info($"WeaponUpgradeSystem: Weapon Levels Tracked : {records.Count} \n{lines}");
    }

    WeaponLevelCost CostOf(WeaponLevel entry) => settings.GetLevel(entry.Level)!;

    WeaponLevel Store(WeaponIdentifier id, WeaponLevel entry)
    {
        levels.Modify(data => data.WeaponLevels[id] = entry);
        return entry;
    }
}
